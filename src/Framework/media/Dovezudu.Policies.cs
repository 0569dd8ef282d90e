namespace ruvod.vavoz.ui;

// Buttons that open the maker's pages for players, and the mark that tells that the game is being saved.
public static partial class Dovezudu
{
    const int UsualTouchId = 3, PrivacyValue = 310, CurrencyValue = 561, TouchMargin = 10;
    const int SavingFrames = 12, SavingSize = 61, SavingRingY = 37, HalfBlack = 128;

    static int autosaveFrame_, autosaveX_, autosaveY_;

    public static void DrawPrivacyPolicy(Graphics g, int x, int y, int anchor) => DrawPrivacyPolicy(g, x, y, UsualTouchId, anchor);

    public static void DrawPrivacyPolicy(Graphics g, int x, int y, int touchId, int anchor) =>
        DrawLink(g, PrivacyPolicy, 0, PrivacyPolicy.GetBRect(), x, y, touchId, PrivacyValue, anchor, $"/priv.html?pid={Config.PID}");

    public static void DrawCurrencyPolicy(Graphics g, int x, int y, int style, int anchor) => DrawCurrencyPolicy(g, x, y, style, UsualTouchId, anchor);

    /// <summary>What Japanese law asks of programs that sell points. Style 0 writes it in one line.</summary>
    public static void DrawCurrencyPolicy(Graphics g, int x, int y, int style, int touchId, int anchor)
    {
        if (!Config.VAVOZ_EDITOR && !Config.DEBUG && !(Config.APPLI_TYPE == Config.APPLITYPE_IPHONE && Language.Japanese())) return;
        int frame = style * 2;
        var size = CurrencyPolicy.GetBRect(frame);
        var (left, top) = DrawLink(g, CurrencyPolicy, frame, size, x, y, touchId, CurrencyValue, anchor, $"/iphone/settlement/app_gm{Config.PID}_settlement.html");
        int middle = top + size.Height / 2;
        g.SetColor(0, 0, 0);
        g.PushFont(style == 0 ? 8 : 5);
        if (style == 0) g.DrawString("資金決済法に基づく表示", left + size.Width / 2, middle + 1, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
        else
        {
            g.DrawString("資金決済法に", left + 4, middle - 3, Graphics.ANCHOR_MIDDLE);
            g.DrawString("基づく表示", left + 4, middle + 5, Graphics.ANCHOR_MIDDLE);
        }
        g.PopFont();
    }

    /// <summary>The frame behind the plain one is the pressed one.</summary>
    static (int Left, int Top) DrawLink(Graphics g, Seb sheet, int frame, Rect size, int x, int y, int touchId, int value, int anchor, string page)
    {
        int[] place = Graphics.GetAnchorPosition(x, y, size.Width, size.Height, anchor);
        (int left, int top) = (place[0], place[1]);
        var surface = SurfaceManagerBase.currentSurface_;
        sheet.Draw(g, left, top, surface?.CheckTouch(touchId, value) == true ? frame + 1 : frame, -1);
        var option = TouchOption.Create(TouchOption.FLAG_SAME_ID);
        option.onTouchEvent = e =>
        {
            if (e.type == TouchEvent.TYPE_UP) Canvas.OpenBrowser(Config.Address(Config.HOST_SITE, page));
        };
        surface?.AddTouchComponent(touchId, g.GetOriginX() + left - TouchMargin, g.GetOriginY() + top - TouchMargin,
            size.Width + 2 * TouchMargin, size.Height + 2 * TouchMargin, value, option);
        return (left, top);
    }

    public static void SetAutoSavePosition(int x, int y) => (autosaveX_, autosaveY_) = (x, y);

    /// <summary>A disk inside the turning ring; each call turns it a little.</summary>
    /// <param name="scaling">As large as the game is shown, else in pixels.</param>
    public static void DrawAutoSaveAnim(Graphics g, bool bg, bool scaling)
    {
        float scale = scaling ? IApplication.GetCurrentApp().GetScaleRatio(false) / 100 : 1, x = scale * autosaveX_, y = scale * autosaveY_;
        autosaveFrame_ = (autosaveFrame_ + 1) % SavingFrames;
        g.PushMatrix(Matrix.ScaleTemporary(scale, scale, 0, 0));
        if (bg)
        {
            g.SetColor(0, 0, 0, HalfBlack);
            g.FillRect(x - scale * (SavingSize / 2), y, SavingSize, SavingSize);
        }
        g.PushMatrix(Matrix.ScaleTemporary(0.5f, 0.5f, 0, 0));
        g.PushMatrix(Matrix.RotateTemporary(autosaveFrame_ * ConnectingStepAngle % 360, 0, 0));
        ConnectingAnim.Draw(g, x, y + scale * SavingRingY, 0, -1);
        g.PopMatrix();
        g.PopMatrix();
        AutoSave.Draw(g, x, y, 0, -1);
        g.PopMatrix();
    }
}
