/*
 * Draws the rows to choose from in STATE_MAIN, and otherwise the progress of a transfer. Draw
 * sizes the window from commands_, DrawFrame answers the box inside it, and DrawRows or
 * DrawProgress fills that box. Nothing is decided here: state_, select_ and the rows are set
 * elsewhere in the class, and a touch on a row comes back through SetTouchValue.
 */
namespace form;

// The drawing, on a page of 240 × 240 in the middle of the view.
public partial class SpForm
{
    const int Middle = PageSize / 2, RowHeight = 18, SlotHeight = 31, DotFrames = 4, DotCourse = 16;

    static readonly int ink_ = Graphics.GetColorOfRGB(30, 30, 30), pale_ = Graphics.GetColorOfRGB(128, 128, 128);
    static readonly int chosen_ = Graphics.GetColorOfRGB(200, 200, 255), line_ = Graphics.GetColorOfRGB(206, 187, 153), hint_ = Graphics.GetColorOfRGB(60, 100, 200);

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        if (!apdat_.IsTopForm(this)) return;
        Boxes.Page(g, 0, () =>
        {
            // The 48 is what surrounds the rows: the plain frame takes 15 + 6 + 21 = 42 off the
            // height, and the rows begin 6 below the box's top. Four slots and one other row make
            // 48 + 4 × 31 + 18 = 190, whatever the state, so the window keeps its size during a
            // transfer.
            var (left, right, top, bottom) = DrawFrame(g, 48 + commands_.Sum(command => command.IsSlot ? SlotHeight : RowHeight));
            if (state_ == STATE_MAIN) DrawRows(g, left, right, top + 6, bottom);
            else DrawProgress(g, top + (bottom - top - 28) / 2);
        });
    }

    /// <summary>The standard window; a plain one while the game has no pictures. Answers the box in it.</summary>
    (int Left, int Right, int Top, int Bottom) DrawFrame(Graphics g, int height)
    {
        const int width = 220, space = 6, below = 21;
        if (HasPictures)
        {
            int[] edges = DrawWindow(g, width, height, "セーブデータの送信", space, space, below, 80, WNDFLAG_BOX);
            return (edges[WNDRET_BOX_LEFT], edges[WNDRET_BOX_RIGHT], edges[WNDRET_BOX_TOP], edges[WNDRET_BOX_BOTTOM]);
        }
        // A height of 190 gives top 40 and bottom 215, and a box from 46 to 194.
        int left = (PageSize - width) / 2, top = Middle + 15 - height / 2, bottom = top + height - 15;
        g.FillRect(left, top, width, bottom - top, Graphics.WHITE);
        return (left + space, left + width - space, top + space, bottom - below);
    }

    void DrawRows(Graphics g, int left, int right, int y, int bottom)
    {
        for (int i = 0; i < commands_.Count; i++)
        {
            var command = commands_[i];
            // Three less than the row takes up, to leave room for the line; the step at the end of
            // the loop adds them again, so the rows fill what Draw has summed.
            int height = (command.IsSlot ? SlotHeight : RowHeight) - 3;
            if (i == select_) g.FillRect(left + 4, y - 2, right - left - 8, height, chosen_);
            GameView.AddTouch(g, GameView.ID_DLGSEL, left + 4, y - 2, right - left - 8, 16, Tv(GameView.VALUE_SELECT, i), TouchOption.Create().Margin(0, 0, 10, height - 6));
            DrawRow(g, command, left, right, y);
            if (i < commands_.Count - 1) g.DrawLine(left + 2, y + height - 1, right - 3, y + height - 1, 1, line_);
            y += height + 3;
        }
        g.DrawString("送る内容を選んでください", Middle, bottom + 4, TopCenter, hint_);
    }

    void DrawRow(Graphics g, Command command, int left, int right, int y)
    {
        if (command.IsEmpty)
        {
            g.DrawString(command.Label, left + 30, y + 8, TopLeft, pale_);
            return;
        }
        g.DrawString(command.Label, left + (command.IsSlot ? 30 : 10), y, TopLeft, ink_);
        // Rounded up: 1 byte shows as 1k, and 1025 bytes as 2k.
        string size = command.Size == NoSize ? "" : $"{(command.Size + 1023) / 1024}k";
        g.DrawString(size, right - 10, y, TopRight, ink_);
        if (command.Game is not { } game) return;
        int nameLeft = left + 34 + g.StringWidth(command.Label), nameRight = right - 14 - g.StringWidth(size);
        TextLayout.Draw(g, game.Name, nameLeft, y, nameRight - nameLeft, 12, ink_, 0, TopCenter);
        g.SetColor(ink_);
        g.DrawString(LF("10,,+2"), game.Date, left + 28, y + 14);
        g.DrawString(YEN("万円", game.Money), right - 10, y + 14, TopRight);
    }

    void DrawProgress(Graphics g, int y)
    {
        string label = LT(state_ == STATE_SEND ? "データの送信中" : "データの受信中");
        int half = g.StringWidth(label) / 2;
        // Of every 16 frames, 0 to 4 show no dot, 5 to 8 one, 9 to 12 two and 13 to 15 three. The
        // label is placed by its own width, so the dots don't shift it.
        g.DrawString(label + new string('.', Math.Max(0, frame_ % DotCourse - 1) / DotFrames), 105 - half, y, TopLeft, ink_);
        g.DrawString($"{Percent}%", 124 + half, y, TopLeft, ink_);
        g.DrawString("電源キーを押さないでください。", Middle, y + 16, TopCenter, ink_);
    }
}
