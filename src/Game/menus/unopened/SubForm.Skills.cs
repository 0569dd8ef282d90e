namespace form;

// Skills in the slots of a shop: the slots, the skills that the player holds, and the change before it happens.
public partial class SubForm
{
    const int SlotsInColumn = 5, SlotColumns = 2, ShopPages = 3;

    /// <summary>What lies in the chosen slot, and what is to lie there.</summary>
    static Service? serviceSelect_equip, service_change;

    static void AddSkillPages()
    {
        pages_[TYPE_TENANT_INFO] = new(page => page.UpdateShopUnseen());
        pages_[TYPE_SKILL_EQUIP] = new(page => page.UpdateSlots(), (page, g) => page.DrawSlots(g)) { Keys = (AppData.SOFT_REMOVE, AppData.SOFT_MODORU) };
        pages_[TYPE_SKILL_ALL] = new(page => page.UpdateKnownSkills(), (page, g) => page.DrawKnownSkills(g), page => page.InitKnownSkills()) { Keys = (AppData.SOFT_EXPLAIN, AppData.SOFT_MODORU) };
        pages_[TYPE_SKILL_EQUIPCHANGE] = Card(page => page.UpdateSkillChange(), (page, g) => page.DrawSkillChange(g), page => page.InitSkillChange(), _ => new(NoJingle, 64, true, Back: false));
    }

    static Service? SkillIn(int slot) => slot < Shop.num_serviceEquip && Shop.service_id[slot] is >= 0 and var id ? AppData.GetInstance().service[id] : null;

    /// <summary>What a skill adds to quality, fame, stock and upkeep, or how that differs from what another one adds.</summary>
    public static int[] GetItemSub(Service select_item, Service? nowEquip_item) =>
    [
        select_item.quality_ - (nowEquip_item?.quality_ ?? 0), select_item.topic_ - (nowEquip_item?.topic_ ?? 0),
        select_item.stockMax_ - (nowEquip_item?.stockMax_ ?? 0), select_item.upkeep_ - (nowEquip_item?.upkeep_ ?? 0),
    ];

    /// <summary>Nothing of this page can be seen; it only leads to the slots.</summary>
    void UpdateShopUnseen()
    {
        page_ = (page_ + UpDown + ShopPages) % ShopPages;
        bool isLast = page_ == ShopPages - 1;
        SetSoftLabels(isLast ? AppData.SOFT_CHANGE : AppData.SOFT_NONE, AppData.SOFT_MODORU);
        if (!Confirmed) CloseOnBack();
        else if (!isLast) Push(Shop.num_serviceEquip != 0 ? new SubForm(TYPE_SKILL_EQUIP) : MakeDialog("装備できません"));
    }

    /// <summary>Slots stand in columns of five. Up and down stay in their column, sideways keys lead to the other one.</summary>
    internal static int MoveInSlots(int slot, int count, int upDown, int sideways)
    {
        int top = slot / SlotsInColumn * SlotsInColumn, height = Math.Min(SlotsInColumn, count - top);
        if (upDown != 0 && height > 0) slot = top + (slot - top + upDown + height) % height;
        if (sideways != 0 && count > SlotsInColumn) slot = Math.Min((slot + SlotsInColumn) % (SlotColumns * SlotsInColumn), count - 1);
        return slot;
    }

    void UpdateSlots()
    {
        // The list of skills has closed, and after it the card that shows the change.
        if (TakeAnswer() is >= 0 and var skill)
        {
            Shop.PutSkill(select_, skill);
            CountShop();
        }
        select_ = MoveInSlots(select_, Shop.num_serviceEquip, UpDown, Sideways);
        if (Confirmed)
        {
            serviceSelect_equip = SkillIn(select_);
            Push(dialog_ = new SubForm(TYPE_SKILL_ALL));
        }
        else if (apdat_.IsPushSoftLabel(AppData.SOFT_REMOVE))
        {
            Shop.TakeSkill(select_);
            CountShop();
        }
        else CloseOnBack();

        static void CountShop()
        {
            Shop.SetParamData();
            p_data.SetDapartData();
        }
    }

    void DrawSlots(Graphics g)
    {
        const int rowHeight = 16, columnWidth = 100;
        apdat_.DrawWindow(g, 222, 170, 0, "ｽｷﾙ装備");
        apdat_.DrawBox(g, 17, 74, 224, 168);
        DrawShopHeader(g, 59);
        for (int slot = 0; slot < Shop.num_serviceEquip; slot++)
        {
            var (left, top) = Corner(slot);
            var skill = SkillIn(slot);
            DrawSkillIcon(g, skill, 24 + left, top);
            if (slot == select_) g.FillRect(40 + left, top, 80, 17, SC_WINDOW_SELECT);
            TextLayout.Draw(g, skill?.name_ ?? "装備無し", 44 + left, top + 2, 76, 13, skill == null ? SC_WINDOW_GRAY : SC_WINDOW_BLACK, 0);
        }
        var (x, y) = Corner(select_);
        apdat_.resCom2_.seb[AppData.RESCOM2_SEB_FINGER_L]?.Draw(g, 122 + x, 8 + y, apdat_.resCom2_.img, -1);
        if (SkillIn(select_) is { } chosen) DrawSkillEffect(g, chosen, null);
        else DrawCentered(g, "決定ｷｰで装備を追加します。", 172);

        static (int X, int Y) Corner(int slot) => (columnWidth * (slot / SlotsInColumn), 81 + rowHeight * (slot % SlotsInColumn));
    }

    void DrawSkillIcon(Graphics g, Service? skill, int x, int y)
    {
        const int side = 16;
        g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_ICON_ITEM], x, y, skill == null ? 0 : side * (skill.kind_ + 1), 0, side, side);
    }

    /// <summary>Under a list: what the skill is, and what it would change.</summary>
    void DrawSkillEffect(Graphics g, Service skill, Service? before)
    {
        int[] gain = GetItemSub(skill, before);
        DrawCentered(g, skill.explain_, 172);
        for (int i = 0; i < 3; i++)
        {
            TextLayout.Draw(g, skillFigures_[i], 14 + 71 * i, 189, SkillFigureWidth, 13, SC_WINDOW_BLUE, 0);
            Draw_equipParam(g, i == 2 ? 227 : 73 + 71 * i, 190, gain[i]);
        }
    }

    /// <summary>Three Japanese letters; longer words are drawn narrower.</summary>
    const int SkillFigureWidth = 36;

    static readonly string[] skillFigures_ = ["品質", "話題", "在庫", "維持費"];

    /// <summary>A difference with its sign. None is not drawn.</summary>
    void Draw_equipParam(Graphics g, int x, int y, int param)
    {
        const int digitWidth = 8, plus = 10, minus = 11;
        if (param == 0) return;
        bool rises = param > 0;
        int digits = rises ? AppData.RESCOM2_SEB_NUMBER04 : AppData.RESCOM2_SEB_NUMBER05, amount = Math.Abs(param);
        apdat_.DrawNumImage(g, digits, amount, x, y, 0, TopRight);
        int signX = x - digitWidth * JInteger.ToString(amount).Length - 9;
        apdat_.DrawCommonSheet(g, signX, y, digits, rises ? AppData.RESCOM2_IMG_NUMBER04 : AppData.RESCOM2_IMG_NUMBER05, rises ? plus : minus);
    }

    void InitKnownSkills()
    {
        service_v.Clear();
        service_v.AddRange(apdat_.service.Where(skill => p_data.item_numFind[skill.id_]));
    }

    void UpdateKnownSkills()
    {
        var skill = MoveInSkills();
        if (Confirmed)
        {
            if (skill == null || p_data.item_numHave[skill.id_] < 1) return;
            Pop(skill.id_);
            service_change = skill;
            Push(new SubForm(TYPE_SKILL_EQUIPCHANGE));
        }
        else if (skill != null && apdat_.IsPushSoftLabel(AppData.SOFT_EXPLAIN)) formMan_.Push(MakeDialog(skill.explain_));
        else CloseOnBack();
    }

    void DrawKnownSkills(Graphics g)
    {
        const int rowHeight = 16;
        apdat_.DrawWindow(g, 222, 170, 0, "ｽｷﾙ一覧");
        apdat_.DrawBox(g, 17, 55, 224, 168);
        for (int i = scrollValue_; i < Math.Min(service_v.Count, scrollValue_ + SkillRows); i++)
        {
            var skill = service_v[i];
            int y = 66 + rowHeight * (i - scrollValue_), copies = p_data.item_numHave[skill.id_], color = copies > 0 ? SC_WINDOW_BLACK : SC_WINDOW_GRAY;
            g.DrawString($"No,{skill.id_ + 1}", 30, y, TopLeft, SC_WINDOW_GRAY);
            DrawSkillIcon(g, skill, 66, y - 3);
            if (i == select_) g.FillRect(82, y - 3, 137, rowHeight, SC_WINDOW_SELECT);
            string held = LT("<0>個", copies);
            TextLayout.Draw(g, skill.name_, 88, y - 1, 120 - g.StringWidth(held), 13, color, 0);
            g.DrawString(held, 212, y, TopRight, color);
        }
        if (select_ < service_v.Count) DrawSkillEffect(g, service_v[select_], serviceSelect_equip);
        apdat_.DrawVerticalScroll2(g, 225, 57, 4, 110, scrollValue_, service_v.Count - 1, SkillRows);
        apdat_.resCom2_.seb[AppData.RESCOM2_SEB_FINGER_L]?.Draw(g, 220, 71 + rowHeight * (select_ - scrollValue_), apdat_.resCom2_.img, -1);
    }

    void InitSkillChange()
    {
        StartHop();
        text_ = LT("<0>を装備した", service_change!.name_);
    }

    void UpdateSkillChange()
    {
        bool closed = UpdateCard();
        UpdateHop();
        if (closed) Pop();
    }

    void DrawSkillChange(Graphics g)
    {
        const int iconWidth = 19;
        apdat_.DrawWindow(g, 222, 145, 0, "装備変更");
        apdat_.DrawBox(g, 17, 68, 224, 189);
        g.SetColor(SC_WINDOW_BLACK);
        int left = (DesignSize - g.StringWidth(text_) - iconWidth) / 2;
        DrawSkillIcon(g, service_change, left, 73);
        g.DrawString(text_, left + iconWidth, 76);
        DrawModelIcon(g, Model, 88, 93);
        int[] gain = GetItemSub(service_change!, serviceSelect_equip);
        DrawChange(0, 35, 130, Shop.GetQuality(), Shop.quality);
        DrawChange(1, 35, 148, Shop.GetTopic(), Shop.topic);
        DrawChange(2, 136, 130, Shop.GetStock_max(), Shop.stock_max);
        DrawChange(3, 136, 148, Shop.GetUpkeep(), Shop.upkeep);
        DrawCardMark(g, 211, 181);
        GameView.AddTouch(GameView.ID_DLGCMD);

        void DrawChange(int figure, int x, int y, int shown, int full)
        {
            bool isLeft = x == 35;
            TextLayout.Draw(g, skillFigures_[figure], x - SkillFigureWidth / 2, y, SkillFigureWidth, 13, SC_WINDOW_BLUE, 0, TopCenter);
            DrawGrowth(g, isLeft ? 74 : 181, y, shown, Math.Min(full + gain[figure], FigureMax), isLeft ? 101 : 208, gain[figure]);
        }
    }
}
