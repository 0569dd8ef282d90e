namespace Brenquist.Engine;

/// <summary>A message with its buttons. Long messages scroll.</summary>
sealed class MessagePanel(string title, string message, string[] captions) : Panel(new(title, message, captions))
{
    const int LeastWidth = 216, Margin = 10;

    readonly Buttons buttons = new(captions);
    List<string> lines = [];
    int top, visible = 1;

    public int Chosen => buttons.Chosen;

    bool Scrolls => lines.Count > visible;

    public override void React(InputState input)
    {
        int clicked = buttons.Clicked(input);
        if (clicked >= 0) Close(clicked);
        else if (Pressed(input, BackKeys)) Back();
        else if (Pressed(input, ConfirmKeys)) Close(buttons.Chosen);
        buttons.Move(Steps(input, LeftKeys, RightKeys));
        int down = Steps(input, UpKeys, DownKeys);
        if (Scrolls) top = Math.Clamp(top + down - input.Notches, 0, lines.Count - visible);
        else buttons.Move(down);
    }

    public override void Back() => Close(Request.Captions.Length - 1);

    public override void Paint(PanelPainter painter)
    {
        int width = painter.PanelWidth(buttons.WidthIn(painter, painter.RoomWidth - 2 * Margin) + 2 * Margin, LeastWidth);
        int inner = width - 2 * Margin, buttonHeight = buttons.HeightIn(painter, inner);
        lines = painter.Wrap(Request.Text, inner - 8);
        int head = Request.Title == "" ? 8 : 22;
        int room = painter.Height - head - buttonHeight - 30;
        visible = Math.Clamp(lines.Count, 1, Math.Max(1, room / PanelPainter.LineHeight));
        int boxHeight = visible * PanelPainter.LineHeight + 8;
        int height = head + boxHeight + buttonHeight + 14;
        int x = (painter.Width - width) / 2, y = (painter.Height - height) / 2;
        painter.Dim();
        painter.Frame(x, y, width, height, Request.Title);
        painter.Box(x + Margin - 2, y + head, inner + 4, boxHeight);
        for (int i = 0; i < visible && top + i < lines.Count; i++)
            painter.Write(lines[top + i], x + Margin + 4, y + head + 5 + i * PanelPainter.LineHeight, PanelPainter.Text);
        if (Scrolls) painter.ScrollBar(x + width - Margin - 4, y + head + 3, boxHeight - 6, top, visible, lines.Count);
        buttons.Paint(painter, x + Margin, y + height - buttonHeight - 7, inner);
    }
}
