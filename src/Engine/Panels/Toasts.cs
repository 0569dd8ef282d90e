namespace Brenquist.Engine;

/// <summary>Short notices at the foot of the window.</summary>
sealed class Toasts(Clock clock)
{
    static readonly TimeSpan Shown = TimeSpan.FromSeconds(2.5);

    readonly Queue<(string Text, TimeSpan End)> notices = new();

    public bool IsEmpty => notices.Count == 0;

    public void Add(string text) => notices.Enqueue((text, clock.Elapsed + Shown));

    public void Paint(PanelPainter painter)
    {
        while (notices.TryPeek(out var oldest) && oldest.End <= clock.Elapsed) notices.Dequeue();
        int bottom = painter.Height - 12;
        foreach (var (text, _) in notices.Reverse())
        {
            var lines = painter.Wrap(text, painter.Width - 32);
            int width = lines.Max(line => painter.TextWidth(line)) + 16, height = lines.Count * PanelPainter.LineHeight + 4;
            int x = (painter.Width - width) / 2, y = bottom - height;
            painter.Round(x, y, width, height, PanelPainter.Ink, 2);
            painter.Round(x + 1, y + 1, width - 2, height - 2, PanelPainter.Navy);
            for (int i = 0; i < lines.Count; i++)
                painter.Write(lines[i], x + 8, y + 3 + i * PanelPainter.LineHeight, PanelPainter.White);
            bottom = y - 2;
        }
    }
}
