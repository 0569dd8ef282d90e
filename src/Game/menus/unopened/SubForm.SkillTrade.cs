namespace form;

// The merchant's trade in skills: services that the player holds as goods. No menu leads here yet.
public partial class SubForm
{
    const int SkillRows = 6, MostOfASkill = 99;

    readonly string[] SKILLBUYTOP_ELEMENTNAME = ["スキル購入", "スキル売却", "秘密の設計図", "帰る"];

    /// <summary>Given together, one of each.</summary>
    static readonly string[] givenSkills_ = ["J_POP有線放送", "店員の名札表示", "ｽﾎﾟｰﾂ根性教育", "夢見がちの心"];

    internal readonly List<Service> service_v = [];

    static void AddSkillTradePages()
    {
        pages_[TYPE_SKILL_BUY_TOP] = new(page => page.UpdateTrade(), (page, g) => page.DrawTrade(g)) { Keys = NoKeys };
        pages_[TYPE_SKILL_BUY] = new(page => page.UpdateSkillsForSale(), (page, g) => page.DrawGoods(g, SkillRows, "価格"), page => page.InitSkillsForSale()) { Stays = true };
        pages_[TYPE_SKILL_SELL] = new(page => page.UpdateOwnSkills(), (page, g) => page.DrawGoods(g, SkillRows, "所持"), page => page.InitOwnSkills()) { Keys = (AppData.SOFT_EXPLAIN, AppData.SOFT_MODORU), Stays = true };
        pages_[TYPE_SKILL_GET] = new(page => page.CloseOnSelectOrBack(), (page, g) => page.DrawGivenSkills(g));
    }

    void UpdateTrade()
    {
        const int buy = 0, sell = 1, plans = 2;
        if (TakeAnswer() == Yes)
        {
            Pop();
            return;
        }
        int count = SKILLBUYTOP_ELEMENTNAME.Length;
        select_ = (select_ + UpDown + count) % count;
        if (!Confirmed) return;
        if (select_ is buy or sell or plans) Push(new SubForm(select_ switch { buy => TYPE_SKILL_BUY, sell => TYPE_SKILL_SELL, _ => TYPE_SKILL_BUY_SECRET }));
        else Push("取引を終了しますか", BUTTONSTR_HAI_IIE);
    }

    void DrawTrade(Graphics g)
    {
        const int rowHeight = 24;
        apdat_.DrawWindow(g, 210, 151, 0, "月見商会");
        apdat_.DrawBox(g, 20, 84, 222, 193);
        DrawCentered(g, "zuderuv", 68);
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_CHARA_HISHO], 48, 65, 16, 0, 16, 19);
        for (int i = 0; i < SKILLBUYTOP_ELEMENTNAME.Length; i++)
        {
            int y = 102 + rowHeight * i;
            g.DrawRect(34, y - 11, 176, 22, Graphics.GetColorOfRGB(215, 205, 227));
            g.FillRect(35, y - 10, 175, 21, Graphics.GetColorOfRGB(239, 232, 248));
            if (i == select_) g.FillRect(70, y - 8, 100, 17, SC_WINDOW_SELECT);
            DrawCentered(g, SKILLBUYTOP_ELEMENTNAME[i], y - 5, i == select_ ? SC_WINDOW_BLACK : SC_WINDOW_BLUE);
        }
        apdat_.resCom2_.seb[Sheets.Common2.HandLeft]?.Draw(g, 175, 102 + rowHeight * select_, apdat_.resCom2_.img, -1);
    }

    void InitSkillsForSale()
    {
        service_v.Clear();
        service_v.AddRange(apdat_.service.Where(skill => p_data.item_store[skill.id_]));
        ListGoods(service_v, skill => (skill.name_, YEN("万", skill.buy_price_)));
        if (service_v.Count == 0) Refuse("販売できるものがありません");
    }

    void InitOwnSkills()
    {
        service_v.Clear();
        service_v.AddRange(apdat_.service.Where(skill => p_data.item_numHave[skill.id_] > 0));
        ListGoods(service_v, skill => (skill.name_, LT("<0>個", p_data.item_numHave[skill.id_])));
        if (service_v.Count == 0) Refuse("所持ｽｷﾙがありません");
    }

    void Refuse(string reason)
    {
        Push(reason);
        Pop();
    }

    Service? MoveInSkills()
    {
        MoveInList(SkillRows, Math.Max(service_v.Count, SkillRows) - 1, paging: true);
        return select_ < service_v.Count ? service_v[select_] : null;
    }

    void UpdateSkillsForSale()
    {
        var skill = MoveInSkills();
        if (!Confirmed) CloseOnBack();
        else if (skill != null) BuySkill(skill);
    }

    void BuySkill(Service skill)
    {
        if (Money < skill.buy_price_) Push("お金が足りません");
        else if (p_data.item_numHave[skill.id_] >= MostOfASkill) Push("それ以上は購入できません");
        else
        {
            Push(LT("<0>を購入しました!", skill.name_));
            p_data.item_numHave[skill.id_]++;
            p_data.item_numFind[skill.id_] = true;
            p_data.Spend(skill.buy_price_, PlayerData.REPORT_ELSE);
        }
    }

    void UpdateOwnSkills()
    {
        var skill = MoveInSkills();
        if (Confirmed)
        {
            if (skill != null) SellSkill(skill);
        }
        else if (skill != null && apdat_.IsPushSoftLabel(AppData.SOFT_EXPLAIN)) formMan_.Push(MakeDialog(skill.explain_));
        else CloseOnBack();
    }

    /// <summary>The merchant takes it and pays nothing.</summary>
    void SellSkill(Service skill)
    {
        Push(LT("<0>を売却しました", skill.name_));
        p_data.item_numHave[skill.id_]--;
        InitOwnSkills();
    }

    void DrawGivenSkills(Graphics g)
    {
        apdat_.DrawWindow(g, 222, 128, 0, "ｽｷﾙ入手");
        apdat_.DrawBox(g, 17, 76, 224, 181);
        for (int i = 0; i < givenSkills_.Length; i++)
        {
            int y = 84 + 16 * i;
            g.FillRect(51, y, 15, 15, Graphics.GetColorOfRGB(51, 255, 112));
            g.DrawRect(51, y, 15, 15, Graphics.GetColorOfRGB(0, 82, 112));
            TextLayout.Draw(g, givenSkills_[i], 74, y + 2, 90, 13, SC_WINDOW_BLACK, 0);
            g.DrawString(LT("<0>個", 1), 187, y + 2, TopRight, SC_WINDOW_BLACK);
        }
        DrawCentered(g, "を手にいれました。", 164);
    }
}
