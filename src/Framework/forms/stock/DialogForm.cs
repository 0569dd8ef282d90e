/*
 * Shows a message with its buttons and keeps the answer in two places: result_ for whoever holds
 * the form, and the static dialogResult_ for callers of Start, who don't. The constructor derives
 * the size of buttons and window from the captions and the number of lines. Keys reach Decide or
 * Back in Update, and both end in Close, which stores the answer and sets end_; the next Update
 * pops the form.
 */
namespace ruvod.vavoz.form;

/// <summary>A question drawn by ourselves, for builds that want no panel of the device: a window with one button or more.</summary>
public partial class DialogForm : LibraryFormBase
{
    const int NoResult = -99, Left = -1;
    const int DefaultWidth = 200, TitleHeight = 31, ButtonHeight = 21, ButtonGap = 6;
    const int LineHeight = 12, AroundMessage = 58, AroundButtons = 37, MaxButtonWidth = 100;

    /// <summary>What stays free above and below the window: in a wide window, and in a high one.</summary>
    const int WideMargin = 20, HighMargin = 60;

    /// <summary>
    /// Reset by the constructor, so GetResult gives −99 from the creation of a dialog until it is
    /// answered. A second dialog overwrites the answer of the first.
    /// </summary>
    static int dialogResult_ = NoResult;

    readonly string title_;
    readonly Dialog.Buttons buttons_;
    readonly bool cmdsVertical_;
    readonly int buttonWidth_;
    string message_;
    int width_, height_;
    TextLayout textLay_ = null!;
    bool end_, bgDraw_ = true;

    /// <summary>Value of the chosen button, or −1 when the player went back.</summary>
    public int result_ = NoResult;

    /// <param name="type">A kind of <see cref="Dialog"/>; of any other kind the result is the button's number.</param>
    /// <param name="cmds">Labels between commas; without them those of the kind.</param>
    public DialogForm(int type, string title, string message, string? cmds, bool cmdsVertical = false) : base(FORMID_DIALOG)
    {
        dialogResult_ = NoResult;
        (title_, message_, cmdsVertical_) = (title, message, cmdsVertical);
        // Must come before the size is worked out: AroundText counts these captions, and Lines
        // needs message_.
        buttons_ = Dialog.Buttons.Of(type, cmds);
        int count = buttons_.Captions.Length, lines = Lines;
        // Side by side the buttons share the width: two get (200 − 2 − 12) / 2 = 93 units, three
        // get 60, and a single one 100.
        buttonWidth_ = cmdsVertical ? DefaultWidth - WindowBorder
            : count == 1 ? MaxButtonWidth : Math.Min(MaxButtonWidth, (DefaultWidth - 2 - ButtonGap * count) / count);
        // Three lines with buttons side by side make 58 + 3 · (6 + 12) = 112 units, unless the
        // screen less its margin is lower.
        ResizeWindow(DefaultWidth, Math.Min(AroundText + lines * (LineSpace(lines) + LineHeight), LargestHeight()));
    }

    /// <summary>
    /// Both kinds of break count. An empty message still has one line, so LineSpace doesn't divide
    /// by zero.
    /// </summary>
    int Lines => message_.Replace("<br>", "\n").Split('\n').Length;
    int AroundText => cmdsVertical_ ? ButtonHeight * buttons_.Captions.Length + AroundButtons : AroundMessage;
    /// <summary>
    /// The more lines, the closer they stand: 6 units up to four lines, 4 for five or six, and 1
    /// from thirteen on.
    /// </summary>
    static int LineSpace(int lines) => Math.Clamp(24 / lines, 1, 6);

    static int LargestHeight() => GetScreenSize().Height - (IApplication.GetCurrentApp().IsSide() ? WideMargin : HighMargin);

    /// <param name="lineSpace">−1: as much as the number of lines allows.</param>
    public void ResizeWindow(int windowW, int windowH, int lineSpace = -1)
    {
        (width_, height_) = (windowW, windowH);
        // Reads message_ afresh, so CountToRemoval calls this with an unchanged size to show its
        // new text.
        textLay_ = new(true, true);
        textLay_.SetSize(windowW - 2 * WindowBorder, windowH - AroundText);
        textLay_.SetLineSpace(lineSpace == -1 ? LineSpace(Lines) : lineSpace);
        textLay_.SetColor(TextColor);
        textLay_.SetText(message_);
        textLay_.Flush();
    }

    /// <summary>Whether the screen behind the window is dimmed.</summary>
    public void SetDrawBG(bool draw) => bgDraw_ = draw;

    public static void Start(int type, string title, string message, string? cmds) =>
        FormManagerBase.GetInstance().Push(new DialogForm(type, title, message, cmds));

    /// <summary>Of the newest dialog.</summary>
    public static int GetResult() => dialogResult_;

    /// <summary>Is no dialog on top?</summary>
    public static bool IsEnd() => FormManagerBase.GetInstance().GetTopForm() is not DialogForm;

    public override bool CheckMainWindow() => false;
    public override bool IsShowLowerForm => true;

    public override bool Init()
    {
        base.Init();
        select_ = 0;
        SetSoftLabel("", BackLabel, null, null);
        return true;
    }

    public override bool Update()
    {
        base.Update();
        if (end_) return Pop();
        int count = buttons_.Captions.Length;
        // Adding count − 1 is one step back without going below 0: from button 0 of three it leads
        // to (0 + 2) % 3 = 2.
        if (canvas_.CheckKeyRepeat(cmdsVertical_ ? Canvas.KEY_UP : Canvas.KEY_LEFT)) select_ = (select_ + count - 1) % count;
        if (canvas_.CheckKeyRepeat(cmdsVertical_ ? Canvas.KEY_DOWN : Canvas.KEY_RIGHT)) select_ = (select_ + 1) % count;
        // Select goes first: if Back is pressed in the same update, the chosen button counts.
        if (canvas_.CheckKeyPulse(Canvas.KEY_SELECT)) Decide(select_);
        else
        {
            CountToRemoval();
            if (IsPushBack()) Back();
        }
        return true;
    }

    public void Decide() => Decide(select_);
    public void Decide(int select) => Close(buttons_.Answer(select));
    public void Back() => Close(Left);

    /// <summary>It disappears in the next update.</summary>
    void Close(int result) => (result_, dialogResult_, end_) = (result, result, true);

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        if (end_ || SurfaceManagerBase.currentSurface_ is not { } surface) return;
        int screenWidth = surface.GetGameWidth(), screenHeight = surface.GetGameHeight(), x = (screenWidth - width_) / 2, y = (screenHeight - height_) / 2;
        g.PushOrigin(0, 0, false);
        if (bgDraw_)
        {
            g.SetColor(0, 0, 0, 192);
            g.FillRect(0, 0, screenWidth, screenHeight);
        }
        DrawWindow(g, title_, x, y, width_, height_);
        textLay_.Draw(g, x + WindowBorder, y + TitleHeight);
        DrawButtons(g, x + (width_ - buttonWidth_) / 2, y + height_);
        // A single button leaves nothing to choose, so the whole screen answers; DrawButtons then
        // adds no area of its own.
        if (buttons_.Captions.Length == 1) AddTouch(g, ID_DLGCMD, 0, 0, screenWidth, screenHeight);
        g.PopOrigin();
    }

    void DrawButtons(Graphics g, int left, int bottom)
    {
        int count = buttons_.Captions.Length, step = buttonWidth_ + ButtonGap;
        for (int i = 0; i < count; i++)
        {
            // In a column the last button stands at bottom − 20, like those in a row, and the
            // others 21 units apart above it. In a row, left is the middle place, from which the
            // group moves left by half its steps.
            int x = cmdsVertical_ ? left : left - step * (count - 1) / 2 + i * step, y = cmdsVertical_ ? bottom + 1 - ButtonHeight * (count - i) : bottom - 20;
            DrawButton(g, buttons_.Captions[i], x, y, buttonWidth_, i == select_);
            if (count == 1) continue;    // clicked anywhere
            const int reach = 12;
            // Areas reach 12 units beyond the buttons, but in a column only above the first and
            // below the last; between them they would overlap.
            int above = !cmdsVertical_ || i == 0 ? reach : 0, below = !cmdsVertical_ || i == count - 1 ? reach : 0;
            if (cmdsVertical_) AddTouch(g, ID_DLGCMD, x, y - 2 - above, buttonWidth_, ButtonHeight + above + below, Tv(VALUE_SELECT, i));
            else AddTouch(g, ID_DLGCMD, x, y - above, buttonWidth_, ButtonTextHeight + above + below, Tv(VALUE_SELECT, i));
        }
    }

    public override bool Finish()
    {
        base.Finish();
        Dialog.Current?.Finish();
        return true;
    }
}
