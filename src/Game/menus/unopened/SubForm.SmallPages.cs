namespace form;

// Small pages of fixed words: a tall message, a way to the game's site, two menus, and news of the areas around the store.
public partial class SubForm
{
    static readonly (string Contest, string Goal)[] contests_ =
        [("売上対決", "10,000,000万"), ("来客数対決", "50人"), ("ﾊｰﾄ所持数", "50"), ("所持金対決", "5,000,000,000万"), ("特殊ｺﾏﾝﾄﾞ", "設定なし")];

    static void AddSmallPages()
    {
        pages_[TYPE_DIALOG_CHARA] = new(page => page.UpdateDialog(), (page, g) => page.DrawTallDialog(g));
        pages_[TYPE_NO_MYMENU] = new(page => page.UpdateSiteQuestion(), (page, g) => page.DrawDialog(g));
        var menu = pages_[TYPE_INFO_MENU]!;
        pages_[TYPE_LIST_MENU] = menu with { Init = page => page.menus_ = [MENU_STORE, MENU_CUSTOMER] };
        pages_[TYPE_SETTING_MENU] = menu with { Update = page => page.UpdateEmptyMenu(), Init = null };
        pages_[TYPE_AREA_TOP] = emptyPage_ with { Init = page => page.CountTown(), Stays = true };
        pages_[TYPE_AREA_INVEST_INFO] ??= emptyPage_ with { Stays = true };
        pages_[TYPE_ENDING] = pages_[TYPE_DEPART_POLICY_RANKUP] = pages_[TYPE_EVENT_DEPART_RANKUP] = emptyPage_ with { Keys = NoKeys };
        pages_[TYPE_AREA_ATTRACT] = Card(page => page.UpdateAreaCard(), (page, g) => page.DrawAttracted(g), page => page.Init_miniC(MC_INIT_PY2), _ => new(NoJingle, 60, false, Back: false));
        pages_[TYPE_AREA_INVEST_ADD] = new(page => page.CloseOnSelectOrBack(), (page, g) => page.DrawFurtherInvestment(g));
        pages_[TYPE_AREA_LVUP] = Card(page => page.UpdateAreaCard(), null, null, _ => new(NoJingle, 60, false, Back: false));
        pages_[TYPE_AREA_BATTLE] = new(page => page.CloseOnSelectOrBack(), (page, g) => page.DrawContests(g));
    }

    public void SetSelect(int no) => select_ = no;

    /// <summary>A question whose "yes" opens the game's site.</summary>
    public static SubForm MakeNoMymenu(string text)
    {
        var page = MakeDialog(text, BUTTONSTR_HAI_IIE);
        page.type_ = TYPE_NO_MYMENU;
        return page;
    }

    void UpdateSiteQuestion()
    {
        UpdateDialog();
        if (result_ == 0 && Config.URL_SITE != "") Canvas.OpenBrowser(Config.URL_SITE);
    }

    void DrawTallDialog(Graphics g)
    {
        apdat_.DrawWindow(g, 210, 128, 0, "メッセージ");
        apdat_.DrawBox(g, 26, 81, 213, 157);
        TextLayout.Draw(g, text_, 26, 81, 187, 76, SC_WINDOW_BLACK, 6, CenterMiddle);
        DrawButtons(g, step: 48, barY: 161);
    }

    /// <summary>There is nothing to choose from, only a question that may have been asked.</summary>
    void UpdateEmptyMenu()
    {
        if (TakeAnswer() == Yes) Pop();
        else CloseOnBack();
    }

    void UpdateAreaCard()
    {
        Update_miniC();
        if (UpdateCard()) Pop();
    }

    void DrawAttracted(Graphics g)
    {
        apdat_.DrawWindow(g, 222, 151, 0, "施設を誘致");
        apdat_.DrawBox(g, 17, 65, 224, 175);
        g.DrawImage(apdat_.resArea_.img[Pictures.Area.Street], 94, 70, 0, 8, 52, 67);
        PushUnrolled(g, 141, 28, end: 50);
        DrawCentered(g, apdat_.apart_area[value1_].name_, 141);
        DrawCentered(g, "を誘致しました。", 157);
        g.PopClip();
        if (frame_ >= CardCourse.End) DrawPlainButton(g, "閉じる", 176, 54);
        Draw_miniC(g);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    void DrawPlainButton(Graphics g, string text, int y, int width)
    {
        g.FillRect((DesignSize - width) / 2, y, width, 17, SC_WINDOW_SELECT);
        DrawCentered(g, text, y + 3);
    }

    void DrawFurtherInvestment(Graphics g)
    {
        apdat_.DrawWindow(g, 221, 99, 0, "追加投資");
        apdat_.DrawBox(g, 18, 90, 224, 149);
        DrawCentered(g, "500万追加で投資しました。", 114);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }

    void DrawContests(Graphics g)
    {
        apdat_.DrawWindow(g, 222, 156, 0, "対決前準備");
        apdat_.DrawBox(g, 17, 85, 224, 176);
        g.DrawString("rodovazora", 36, 66, TopLeft, SC_WINDOW_BLACK);
        for (int i = 0; i < contests_.Length; i++)
        {
            int y = 94 + 16 * i;
            g.DrawString($"{i + 1}R", 26, y, TopLeft, SC_WINDOW_BLACK);
            g.DrawString(contests_[i].Contest, 44, y, TopLeft, SC_WINDOW_BLUE);
            g.DrawString(contests_[i].Goal, 164, y, TopCenter, SC_WINDOW_BLACK);
        }
        DrawPlainButton(g, "準備完了", 179, 60);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }
}
