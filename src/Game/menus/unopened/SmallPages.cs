namespace form;

// Small pages of fixed words, and some without any.

/// <summary>There is nothing to see, but it can be closed.</summary>
class EmptyPage(int right = AppData.SOFT_MODORU, bool stays = false) : Page(right: right, stays: stays)
{
    public override void Draw(Graphics g) => GameView.AddTouch(GameView.ID_DLGCMD);
}

/// <summary>Nothing to see, either: it counts the customers of the districts.</summary>
sealed class CountingPage() : EmptyPage(stays: true)
{
    public override void Init() => TownPage.CountTown();
}

/// <summary>A message of more lines.</summary>
sealed class TallDialog(string text, string buttons = "") : DialogPage(text, buttons)
{
    public override void Draw(Graphics g)
    {
        DrawWindow(g, 210, 128, "メッセージ", 26, 81, 213, 157);
        TextLayout.Draw(g, text_, 26, 81, 187, 76, SC_WINDOW_BLACK, 6, CenterMiddle);
        DrawButtons(g, step: 48, barY: 161);
    }
}

/// <summary>A question whose "yes" opens the game's site.</summary>
sealed class SiteQuestion(string text) : DialogPage(text, SubForm.BUTTONSTR_HAI_IIE)
{
    public override void Update()
    {
        base.Update();
        if (form_.result_ == 0 && Config.URL_SITE != "") Canvas.OpenBrowser(Config.URL_SITE);
    }
}

/// <summary>There is nothing to choose from, only a question that may have been asked.</summary>
sealed class EmptyMenu : MenuPage
{
    public override void Update()
    {
        if (TakeAnswer() == Yes) Pop();
        else CloseOnBack();
    }
}

/// <summary>Something happened to a district.</summary>
class AreaCard() : CardPage(NoJingle, 60, back: false);

/// <summary>A district got a new building.</summary>
sealed class AttractedCard : AreaCard
{
    public override void Init() => Init_miniC(MC_INIT_PY2);

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 151, "施設を誘致", 17, 65, 224, 175);
        g.DrawImage(apdat_.resArea_.img[Pictures.Area.Street], 94, 70, 0, 8, 52, 67);
        PushUnrolled(g, 141, 28, unrolled: 50);
        DrawCentered(g, apdat_.apart_area[value1_].name_, 141);
        DrawCentered(g, "を誘致しました。", 157);
        g.PopClip();
        if (frame_ >= End) DrawPlainButton(g, "閉じる", 176, 54);
        Draw_miniC(g);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }
}

/// <summary>More money for a district.</summary>
sealed class InvestmentPage : Page
{
    public override void Draw(Graphics g)
    {
        DrawWindow(g, 221, 99, "追加投資", 18, 90, 224, 149);
        DrawCentered(g, "500万追加で投資しました。", 114);
        GameView.AddTouch(GameView.ID_DLGCMD);
    }
}

/// <summary>Contests with another store.</summary>
sealed class ContestsPage : Page
{
    static readonly (string Contest, string Goal)[] contests_ =
        [("売上対決", "10,000,000万"), ("来客数対決", "50人"), ("ﾊｰﾄ所持数", "50"), ("所持金対決", "5,000,000,000万"), ("特殊ｺﾏﾝﾄﾞ", "設定なし")];

    public override void Draw(Graphics g)
    {
        DrawWindow(g, 222, 156, "対決前準備", 17, 85, 224, 176);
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
