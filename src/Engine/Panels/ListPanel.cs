namespace Brenquist.Engine;

/// <summary>Rows to choose one from; the back key and a click beside the panel choose none.</summary>
sealed class ListPanel(string title, string[] rows, int current) : Panel(new(title, string.Join('\n', rows), rows))
{
    const int LeastWidth = 180, RowHeight = 20, Head = 21, Margin = 8, AroundText = 30;

    int chosen = Math.Clamp(current, 0, Math.Max(0, rows.Length - 1));
    int top, visible = 1, left, firstRow, rowWidth;
    float scale = 1;
    (int X, int Y, int Width, int Height) frame;

    /// <summary>For so many pictures a click beside the panel may still be the second one on the button that opened it.</summary>
    const int DoubleClick = 8;
    int pictures;

    public override void React(InputState input)
    {
        if (Pressed(input, BackKeys) || rows.Length == 0)
        {
            Back();
            return;
        }
        if (Pressed(input, ConfirmKeys)) Close(chosen);
        chosen = (chosen + rows.Length + Steps(input, UpKeys, DownKeys)) % rows.Length;
        if (input.Notches != 0) chosen = Math.Clamp(chosen - input.Notches, 0, rows.Length - 1);
        if (!input.WentDown(KeyCode.MouseLeft)) return;
        float x = input.X / scale, y = input.Y / scale;
        if (IsWithin(left, firstRow, rowWidth, visible * RowHeight)) Close(top + (int)(y - firstRow) / RowHeight);
        else if (pictures > DoubleClick && !IsWithin(frame.X, frame.Y, frame.Width, frame.Height)) Back();

        bool IsWithin(int left, int top, int width, int height) => x >= left && x < left + width && y >= top && y < top + height;
    }

    public override void Back() => Close(-1);

    public override void Paint(PanelPainter painter)
    {
        int width = painter.PanelWidth(rows.Append(title).Max(row => painter.TextWidth(row)) + AroundText, LeastWidth);
        visible = Math.Clamp((painter.Height - Head - 20) / RowHeight, 1, Math.Max(1, rows.Length));
        top = Math.Clamp(top, Math.Max(0, chosen - visible + 1), Math.Min(chosen, Math.Max(0, rows.Length - visible)));
        int height = Head + visible * RowHeight + 6;
        int x = (painter.Width - width) / 2, y = (painter.Height - height) / 2;
        frame = (x, y, width, height);
        pictures++;
        bool scrolls = rows.Length > visible;
        (scale, left, firstRow, rowWidth) = (painter.Scale, x + Margin, y + Head, width - 2 * Margin - (scrolls ? 6 : 0));
        painter.Dim();
        painter.Frame(x, y, width, height, title);
        for (int i = 0; i < visible && top + i < rows.Length; i++)
            painter.Button(left, firstRow + i * RowHeight, rowWidth, RowHeight - 2, rows[top + i], top + i == chosen);
        if (scrolls) painter.ScrollBar(x + width - Margin - 3, firstRow, visible * RowHeight - 2, top, visible, rows.Length);
    }
}
