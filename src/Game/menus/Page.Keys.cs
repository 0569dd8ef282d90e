namespace form;

// What the player wants: the answers that all pages read in their update, and the ways to move through lists and pages.
abstract partial class Page
{
    /// <summary>The device's back key, on pages whose soft keys don't say "back".</summary>
    protected bool BackKey => canvas_.CheckKeyPulse(Canvas.KEY_BACK);

    /// <summary>−1 for a key to one side, 1 for the other, else 0. A held key repeats.</summary>
    protected int Sideways => Step(Canvas.KEY_LEFT, Canvas.KEY_RIGHT);
    protected int UpDown => Step(Canvas.KEY_UP, Canvas.KEY_DOWN);

    int Step(int back, int on) => canvas_.CheckKeyRepeat(on) ? 1 : canvas_.CheckKeyRepeat(back) ? -1 : 0;

    /// <summary>The arrow key of this update is a turned wheel.</summary>
    protected static bool IsWheel => Keypad.InvalidKeyRepeat;

    /// <summary>The place after a step among <paramref name="count"/>. Keys go round at the ends; the wheel goes a step each notch, and stops there.</summary>
    protected static int Next(int place, int step, int count) =>
        IsWheel ? Math.Clamp(place + step * Math.Abs(KInput.Notches), 0, Math.Max(0, count - 1)) : (place + step + count) % count;

    /// <summary>Most pages end their update with it. A page that has closed itself must have returned before.</summary>
    protected void CloseOnBack()
    {
        if (apdat_.IsPushSoftLabel(AppData.SOFT_MODORU)) Pop();
    }

    protected void CloseOnSelectOrBack()
    {
        if (Confirmed) Pop();
        else CloseOnBack();
    }

    /// <summary>Moves the cursor of a list, <see cref="select_"/>, and its window, which begins at <see cref="scrollValue_"/>.</summary>
    /// <param name="rows">How many the window shows.</param>
    /// <param name="last">The last row that the cursor reaches. On short lists many pages let it run over empty rows.</param>
    /// <param name="paging">Left and right move by a whole window.</param>
    internal void MoveInList(int rows, int last, bool paging = false)
    {
        int step = UpDown;
        if (IsWheel && step != 0)
        {
            Scroll(step, rows, last + 1);
            return;
        }
        select_ += step;
        if (paging && Sideways is not 0 and var direction)
        {
            // At an end the window stops, and the cursor keeps its place in it.
            int row = select_ - scrollValue_;
            scrollValue_ = Math.Clamp(scrollValue_ + direction * rows, 0, Math.Max(0, last - rows + 1));
            select_ = scrollValue_ + row;
        }
        if (select_ < 0) select_ = last;
        else if (select_ > last) select_ = 0;
        scrollValue_ = Math.Clamp(scrollValue_, select_ - rows + 1, select_);
    }

    /// <summary>The wheel moves the window, and the cursor with it, as the bar beside the list does.</summary>
    /// <param name="count">How many rows there are, of <paramref name="columns"/> each.</param>
    protected void Scroll(int direction, int rows, int count, int columns = 1)
    {
        const int rowsOfNotch = 3;
        int before = scrollValue_;
        scrollValue_ = Math.Clamp(before + direction * rowsOfNotch * Math.Abs(KInput.Notches), 0, Math.Max(0, count - rows));
        select_ += columns * (scrollValue_ - before);
    }

    /// <summary>Moves in a list as above, by whole windows, too. Answers the chosen one; on a short list the cursor runs over empty rows.</summary>
    protected T? ChooseIn<T>(List<T> list, int rows) where T : class
    {
        MoveInList(rows, Math.Max(list.Count, rows) - 1, paging: true);
        return select_ < list.Count ? list[select_] : null;
    }

    /// <summary>Left and right turn <see cref="page_"/> around; true when it changed.</summary>
    protected bool TurnPages(int count)
    {
        int before = page_;
        page_ = Next(page_, Sideways, count);
        return page_ != before;
    }

    /// <summary>
    /// Two arrows that can be touched, swaying outwards by <see cref="frame_"/>. The shifts move them apart from their places at
    /// the sides of a window as wide as most.
    /// </summary>
    protected void DrawPageArrows(Graphics g, int y, int leftShift = 0, int rightShift = 0, bool left = true, bool right = true)
    {
        const int leftX = 30, rightX = 207, leftFrame = 3, rightFrame = 2, period = 20, slowness = 5;
        int sway = frame_ % period / slowness;
        var arrows = apdat_.resCom2_.seb[AppData.RESCOM2_SEB_ARROW]!;
        if (left) GameView.AddTouch(g, GameView.ID_DLGPAGE, leftX - leftShift - sway, y, arrows, leftFrame, GameView.KEYID_LEFT);
        if (right) GameView.AddTouch(g, GameView.ID_DLGPAGE, rightX + rightShift + sway, y, arrows, rightFrame, GameView.KEYID_RIGHT);
    }

    /// <summary>A word that can be chosen with the keys or a touch: number <paramref name="index"/> of its page.</summary>
    protected void DrawCommand(Graphics g, string text, int x, int y, int index = 0, int anchor = Graphics.ANCHOR_CENTER, int margin = 1)
    {
        int[] area = apdat_.DrawCommand(g, text, x, y, anchor, select_ == index, margin, true, form_, loopCounter_);
        // It ends just above the frame: some of them spend what is written there.
        GameView.AddTouch(g, GameView.ID_DLGCMD, area[0], area[1], area[2], area[3], Tv(GameView.VALUE_SELECT, index),
            TouchOption.Create(TouchOption.FLAG_MIN_PRIORITY).Margin(0, 0, -11, 0));
    }

    /// <summary>A touched arrow slides away to its side: −1 or 1.</summary>
    protected static int SlideAway(TouchComponent arrow)
    {
        bool left = (short)arrow.value == GameView.KEYID_LEFT;
        view_.SlideArrow(arrow, left);
        return left ? -1 : 1;
    }
}
