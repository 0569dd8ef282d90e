namespace Brenquist.Engine;

/// <summary>Rows to choose one from; the back key chooses none.</summary>
sealed class ListPanel(string title, string[] rows, int current) : Panel(new(title, string.Join('\n', rows), rows))
{
    const int PanelWidth = 180, RowHeight = 18, Head = 20;

    int chosen = Math.Clamp(current, 0, Math.Max(0, rows.Length - 1)), top, visible = 1, scale = 1, listX, listY, listWidth;

    public override void React(InputState input)
    {
        if (input.WentDown(KeyCode.Escape) || rows.Length == 0)
        {
            Back();
            return;
        }
        if (input.WentDown(KeyCode.Return) || input.WentDown(KeyCode.KeypadEnter) || input.WentDown(KeyCode.Space)) Close(chosen);
        if (input.WentDown(KeyCode.UpArrow)) chosen = (chosen + rows.Length - 1) % rows.Length;
        if (input.WentDown(KeyCode.DownArrow)) chosen = (chosen + 1) % rows.Length;
        if (input.Wheel != 0) chosen = Math.Clamp(chosen - Math.Sign(input.Wheel), 0, rows.Length - 1);
        if (!input.WentDown(KeyCode.MouseLeft)) return;
        int x = (int)(input.X / scale) - listX, y = (int)(input.Y / scale) - listY;
        int row = top + y / RowHeight;
        if (x >= 0 && x < listWidth && y >= 0 && y < visible * RowHeight && row < rows.Length) Close(row);
    }

    public override void Back() => Close(-1);

    public override void Paint(PanelPainter painter)
    {
        scale = painter.Scale;
        int width = Math.Min(PanelWidth, painter.Width - 8);
        visible = Math.Clamp(rows.Length, 1, Math.Max(1, (painter.Height - Head - 20) / RowHeight));
        top = Math.Clamp(top, Math.Max(0, chosen - visible + 1), Math.Min(chosen, Math.Max(0, rows.Length - visible)));
        int height = Head + visible * RowHeight + 8;
        int x = (painter.Width - width) / 2, y = (painter.Height - height) / 2;
        (listX, listY, listWidth) = (x + 6, y + Head, width - 12);
        painter.Dim();
        painter.Frame(x, y, width, height, title);
        for (int i = 0; i < visible && top + i < rows.Length; i++)
            painter.Button(listX, listY + i * RowHeight, listWidth, RowHeight - 1, rows[top + i], top + i == chosen);
    }
}
