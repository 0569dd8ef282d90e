namespace Brenquist.Engine;

/// <summary>A message with one to three buttons. Long messages scroll.</summary>
sealed class MessagePanel(string title, string message, string[] captions) : Panel(new(title, message, captions))
{
    const int PanelWidth = 216, Margin = 10, ButtonHeight = 20;

    readonly List<(int X, int Y, int Width)> buttons = [];
    List<string> lines = [];
    int chosen, top, visible = 1, scale = 1;

    public override void React(InputState input)
    {
        if (input.WentDown(KeyCode.Escape)) Back();
        else if (input.WentDown(KeyCode.Return) || input.WentDown(KeyCode.KeypadEnter) || input.WentDown(KeyCode.Space)) Close(chosen);
        if (input.WentDown(KeyCode.LeftArrow)) chosen = Math.Max(0, chosen - 1);
        if (input.WentDown(KeyCode.RightArrow)) chosen = Math.Min(Request.Captions.Length - 1, chosen + 1);
        if (input.WentDown(KeyCode.UpArrow) || input.Wheel > 0) top--;
        if (input.WentDown(KeyCode.DownArrow) || input.Wheel < 0) top++;
        top = Math.Clamp(top, 0, Math.Max(0, lines.Count - visible));
        int under = ButtonAt((int)(input.X / scale), (int)(input.Y / scale));
        if (under >= 0 && input.WentDown(KeyCode.MouseLeft)) Close(under);
    }

    int ButtonAt(int x, int y) =>
        buttons.FindIndex(b => x >= b.X && x < b.X + b.Width && y >= b.Y && y < b.Y + ButtonHeight);

    public override void Back() => Close(Math.Max(0, Request.Captions.Length - 1));

    public override void Paint(PanelPainter painter)
    {
        scale = painter.Scale;
        int width = Math.Min(PanelWidth, painter.Width - 8);
        lines = painter.Wrap(Request.Text, width - 2 * Margin - 8);
        int head = Request.Title == "" ? 6 : 22;
        int room = painter.Height - head - ButtonHeight - 30;
        visible = Math.Clamp(lines.Count, 1, Math.Max(1, room / PanelPainter.LineHeight));
        int boxHeight = visible * PanelPainter.LineHeight + 8;
        int height = head + boxHeight + ButtonHeight + 14;
        int x = (painter.Width - width) / 2, y = (painter.Height - height) / 2;
        painter.Dim();
        painter.Frame(x, y, width, height, Request.Title);
        painter.Box(x + Margin - 2, y + head, width - 2 * Margin + 4, boxHeight);
        for (int i = 0; i < visible && top + i < lines.Count; i++)
            painter.Write(lines[top + i], x + Margin + 4, y + head + 5 + i * PanelPainter.LineHeight, PanelPainter.Text);
        if (lines.Count > visible) PaintScrollBar(painter, x + width - Margin - 4, y + head + 3, boxHeight - 6);
        PaintButtons(painter, x, y + height - ButtonHeight - 7, width);
    }

    void PaintScrollBar(PanelPainter painter, int x, int y, int height)
    {
        int size = Math.Max(6, height * visible / lines.Count);
        painter.Fill(x, y, 3, height, PanelPainter.Sky1);
        painter.Fill(x, y + (height - size) * top / Math.Max(1, lines.Count - visible), 3, size, PanelPainter.Sky3);
    }

    void PaintButtons(PanelPainter painter, int x, int y, int width)
    {
        buttons.Clear();
        int count = Request.Captions.Length, gap = 6;
        if (count == 0) return;
        int each = Math.Min(90, (width - 2 * Margin - gap * (count - 1)) / count);
        int left = x + (width - each * count - gap * (count - 1)) / 2;
        for (int i = 0; i < count; i++)
        {
            buttons.Add((left + i * (each + gap), y, each));
            painter.Button(left + i * (each + gap), y, each, ButtonHeight, Request.Captions[i], i == chosen);
        }
    }
}
