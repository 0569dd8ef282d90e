using Brenquist.ContentBuilder.Art;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>A plain tile in place of a picture that nobody has painted yet.</summary>
static class StandIn
{
    static readonly Rgba[] Colours =
    [
        new(0x9A, 0xB5, 0xA0, 255), new(0xC9, 0xB8, 0x96, 255), new(0xA8, 0xB4, 0xC8, 255), new(0xC6, 0xA2, 0x9A, 255),
        new(0xB9, 0xAF, 0xC4, 255), new(0x9F, 0xBF, 0xC2, 255),
    ];

    public static Picture For(PictureEntry entry) =>
        new(entry.Set, entry.Number, entry.Name, entry.Width, entry.Height, () => Paint(entry)) { CountsAs = entry.CountsAs };

    static Bitmap Paint(PictureEntry entry)
    {
        var picture = new Bitmap(entry.Width, entry.Height);
        if (entry.IsClear) return picture;
        Rgba fill = Colours[entry.Number % Colours.Length];
        Rgba edge = new((byte)(fill.R * 3 / 4), (byte)(fill.G * 3 / 4), (byte)(fill.B * 3 / 4), 255);
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                bool atEdge = x == 0 || y == 0 || x == picture.Width - 1 || y == picture.Height - 1;
                picture[x, y] = atEdge ? edge : fill;
            }
        }
        return picture;
    }
}
