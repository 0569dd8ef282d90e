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
        int y = painter.Height - 30;
        foreach (var (text, _) in notices.Reverse())
        {
            int width = painter.TextWidth(text) + 16, x = (painter.Width - width) / 2;
            painter.Round(x, y, width, 18, PanelPainter.Ink, 2);
            painter.Round(x + 1, y + 1, width - 2, 16, PanelPainter.Navy);
            painter.Write(text, x + 8, y + 3, PanelPainter.White);
            y -= 20;
        }
    }
}
