/*
 * Shows a request for a review over the game and records the player's decision. If FadeIn was
 * called, Update only counts the fade and ignores keys; after that it reads select and back.
 * Opening the shop's page or going back passes through End, which also tells ReviewManager to save
 * that the question is settled. Draw follows the same two fields: fadeFrame_ decides whether the
 * window is there, and result_ which texts and touch area it has.
 */
namespace ruvod.vavoz.form;

/// <summary>Asks the player to review the game in the shop. A first click opens the shop's page, a second one closes the window.</summary>
/// <param name="viewW">Width of the game's surface in units.</param>
/// <param name="viewH">Its height.</param>
/// <param name="touchDlgCmd">Number of the window's touch area.</param>
public class ReviewForm(int viewW, int viewH, int touchDlgCmd = LibraryFormBase.ID_DLGCMD) : LibraryFormBase(FORMID_REVIEW)
{
    public const int RESLUT_NONE = -1, RESLUT_CANCEL = 0, RESLUT_REVIEW = 1;

    /// <summary>
    /// FRAME_MAX times two things: the length of the fade and one round of the window's animation.
    /// </summary>
    const int FRAME_MAX = 20, ShadeUpdates = 10, ShadeAlpha = 128, GuardAfterFade = 100;
    const int NoFade = -1;
    const int Width = 200, Height = 130, Border = 16, TitleHeight = 20, IMG_WINDOW = 34;
    const int FirstPose = 12, Balloon = 14, Hand = 15;
    const int Centred = Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE;

    /// <summary>Three columns or rows: where they begin, how long they are, and where they lie in the picture.</summary>
    static readonly (int Place, int Length, int Source)[] Columns = Thirds(Width), Rows = Thirds(Height);

    /// <summary>
    /// Held untranslated, since drawing passes them through LT; the same goes for texts given to
    /// the setters.
    /// </summary>
    string titleMessage_ = "おねがい", fukidashiMessage_ = "よかったらストアでレビューしてね", thanksMessage_ = "レビューありがとう!!",
        writeMessage_ = "レビューする", endMessage_ = "戻る";
    int titleColor_ = Graphics.WHITE, fukidashiColor_ = Graphics.GetColorOfRGB(30, 30, 30),
        selectColor_ = Graphics.GetColorOfRGB(87, 248, 251), writeColor_ = Graphics.GetColorOfRGB(30, 30, 30);
    int fukidashiOffsetX_, fukidashiOffsetY_;
    bool fukidashiVisible_ = true;
    /// <summary>
    /// fadeFrame_ is NoFade or the number of fade updates done, so 0 already means that a fade is
    /// under way.
    /// </summary>
    int frame_, fadeFrame_ = NoFade;

    public int result_ { get; private set; } = RESLUT_NONE;

    /// <summary>
    /// Only the middle piece stretches: 200 gives (0, 16, 0), (16, 168, 16) and (184, 16, 32).
    /// </summary>
    static (int, int, int)[] Thirds(int length) => [(0, Border, 0), (Border, length - 2 * Border, Border), (length - Border, Border, 2 * Border)];

    public void SetTitleText(string text) => titleMessage_ = text;
    public void SetFukidashiText(string text) => fukidashiMessage_ = text;
    public void SetThankyouText(string text) => thanksMessage_ = text;
    public void SetWriteText(string text) => writeMessage_ = text;
    public void SetEndText(string text) => endMessage_ = text;
    public void SetTitleColor(int color) => titleColor_ = color;
    public void SetTitleColor(int r, int g, int b, int a) => titleColor_ = Graphics.GetColorOfRGB(r, g, b, a);
    public void SetFukidashiColor(int color) => fukidashiColor_ = color;
    public void SetFukidashiColor(int r, int g, int b, int a) => fukidashiColor_ = Graphics.GetColorOfRGB(r, g, b, a);
    public void SetSelectColor(int color) => selectColor_ = color;
    public void SetSelectColor(int r, int g, int b, int a) => selectColor_ = Graphics.GetColorOfRGB(r, g, b, a);
    public void SetWriteColor(int color) => writeColor_ = color;
    public void SetWriteColor(int r, int g, int b, int a) => writeColor_ = Graphics.GetColorOfRGB(r, g, b, a);
    public void SetFukidashiVisible(bool visible) => fukidashiVisible_ = visible;
    public void SetFukidashiOffset(int offsetX, int offsetY) => (fukidashiOffsetX_, fukidashiOffsetY_) = (offsetX, offsetY);

    /// <summary>The screen darkens slowly before the window is there.</summary>
    public void FadeIn() => fadeFrame_ = 0;

    public override bool Init()
    {
        base.Init();
        (result_, frame_) = (RESLUT_NONE, 0);
        // Back does nothing during the fade, so its label is held back until Fade ends. FadeIn
        // must therefore be called before Init.
        SetSoftLabel("", fadeFrame_ == NoFade ? BackLabel : "", null, null);
        return true;
    }

    public override bool Update()
    {
        base.Update();
        if (fadeFrame_ != NoFade)
        {
            Fade();
            return true;
        }
        frame_ = (frame_ + 1) % FRAME_MAX;
        if (canvas_.CheckKeyPulse(Canvas.KEY_SELECT))
        {
            // Leaves before the browser line, so the second click closes the window and doesn't
            // open the page again.
            if (result_ == RESLUT_REVIEW) return Pop();
            // If the page can't be opened, result_ stays as it was and the player can click again.
            if (Canvas.OpenBrowser(Config.URL_REVIEW)) End(RESLUT_REVIEW);
        }
        if (IsPushBack())
        {
            End(RESLUT_CANCEL);
            Pop();
        }
        return true;
    }

    void Fade()
    {
        // Counting comes first: after FadeIn the calls 1 to 19 return here, and the 20th brings
        // the window.
        if (++fadeFrame_ < FRAME_MAX) return;
        fadeFrame_ = NoFade;
        canvas_.SetInputGuard(GuardAfterFade);
        SetSoftLabel("", BackLabel, null, null);
    }

    /// <summary>The player has decided, and isn't asked again.</summary>
    void End(int result)
    {
        result_ = result;
        // ChangeState writes to the preferences at once, so the decision outlives a restart even
        // if the window is still open.
        ReviewManager.ChangeState(ReviewManager.STATE_FINISH, 0);
    }

    protected override bool KeepsTouches => true;

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        g.PushOrigin(0, 0, false);
        DrawShade(g, fadeFrame_ == NoFade ? ShadeAlpha : Graph.Easing(0, ShadeAlpha, ShadeUpdates, fadeFrame_, 0));
        // The touch area is registered inside DrawRequest, so during the fade there is no button
        // to touch either.
        if (fadeFrame_ == NoFade) DrawRequest(g, viewW / 2, viewH / 2);
        g.PopOrigin();
    }

    void DrawRequest(Graphics g, int cx, int cy)
    {
        int left = cx - Width / 2, top = cy - Height / 2;
        bool reviewed = result_ == RESLUT_REVIEW;
        DrawFrame(g, left, top);
        g.SetColor(titleColor_);
        g.DrawString(LT(titleMessage_), cx, cy - 61, Graphics.ANCHOR_CENTER);

        // Picture 12 shows for frames 0 to 9 and picture 13 for 10 to 19.
        Dovezudu.Review.Draw(g, cx - 90, cy - 43, 0, FirstPose + frame_ / (FRAME_MAX / 2));
        if (fukidashiVisible_)
        {
            int x = cx + fukidashiOffsetX_, y = cy + fukidashiOffsetY_;
            Dovezudu.Review.Draw(g, x - 90, y - 34, 0, Balloon);
            TextLayout.Draw(g, LT(reviewed ? thanksMessage_ : fukidashiMessage_), x - 84, y - 30, 168, 14, fukidashiColor_, 6, Centred);
        }
        g.FillRect(cx - 60, cy + 43, 120, 16, selectColor_);
        TextLayout.Draw(g, LT(reviewed ? endMessage_ : writeMessage_), cx - 60, cy + 43, 120, 16, writeColor_, 6, Centred);
        // The hand shifts by one unit every five updates: 0 for frames 0 to 4, 1 for 5 to 9, then
        // the same again.
        Dovezudu.Review.Draw(g, cx - 74 + frame_ / 5 % 2, cy + 46, 0, Hand);

        // After the review a touch anywhere on the game's surface presses select and so closes the
        // window; before it, only the window and 16 units below it do.
        if (reviewed) AddTouch(g, touchDlgCmd, 0, 0, viewW, viewH, Tv(VALUE_SELECT, 0));
        else AddTouch(g, touchDlgCmd, left, top, Width, 146, Tv(VALUE_SELECT, 0));
    }

    static void DrawFrame(Graphics g, int left, int top)
    {
        // Without the picture the frame is left out, while the texts and the button are still
        // drawn.
        if (Dovezudu.resource.img.ElementAtOrDefault(IMG_WINDOW) is not { } picture) return;
        foreach (var (x, width, u) in Columns)
        {
            foreach (var (y, height, v) in Rows) g.DrawScaledImage(picture, left + x, top + y, width, height, u, v, Border, Border);
            // Painted after the column's three pieces, because it covers their top with the title
            // strip, taken from 48 units down in the picture.
            g.DrawScaledImage(picture, left + x, top, width, TitleHeight, u, 3 * Border, Border, TitleHeight);
        }
    }
}
