namespace Brenquist.Engine;

/// <summary>The buttons of a panel: side by side, or one below the other where they wouldn't fit.</summary>
sealed class Buttons(string[] captions)
{
    const int Height = 20, Gap = 6, Padding = 14, Least = 60, Most = 90;

    (int X, int Y, int Width)[] places = [];
    float scale = 1;

    public int Chosen { get; private set; }

    public void Move(int by) => Chosen = Math.Clamp(Chosen + by, 0, captions.Length - 1);

    /// <summary>The button that was clicked, or −1.</summary>
    public int Clicked(InputState input)
    {
        if (!input.WentDown(KeyCode.MouseLeft)) return -1;
        int x = (int)(input.X / scale), y = (int)(input.Y / scale);
        return Array.FindIndex(places, place => x >= place.X && x < place.X + place.Width && y >= place.Y && y < place.Y + Height);
    }

    int Widest(PanelPainter painter) => Math.Max(Least, captions.Max(caption => painter.TextWidth(caption)) + Padding);

    int SideBySide(PanelPainter painter) => captions.Length * (Widest(painter) + Gap) - Gap;

    /// <summary>The width they need, where there is so much room.</summary>
    public int WidthIn(PanelPainter painter, int room) =>
        SideBySide(painter) <= room ? SideBySide(painter) : Widest(painter);

    public int HeightIn(PanelPainter painter, int width) =>
        SideBySide(painter) <= width ? Height : captions.Length * (Height + 2) - 2;

    public void Paint(PanelPainter painter, int x, int y, int width)
    {
        scale = painter.Scale;
        if (places.Length == 0) places = new (int, int, int)[captions.Length];
        bool stacked = SideBySide(painter) > width;
        int each = stacked ? width : Math.Max(Widest(painter), Math.Min(Most, (width + Gap) / captions.Length - Gap));
        int left = stacked ? x : x + (width - captions.Length * (each + Gap) + Gap) / 2;
        for (int i = 0; i < captions.Length; i++)
        {
            places[i] = stacked ? (left, y + i * (Height + 2), each) : (left + i * (each + Gap), y, each);
            painter.Button(places[i].X, places[i].Y, each, Height, captions[i], i == Chosen);
        }
    }
}
