/*
 * Writes labelled sheets of painted pictures as enlarged PNG files, to be checked by eye. WriteAll
 * chooses families and scenes; Arrange sets a family's pictures in rows and has Lay blend each one
 * onto the ground; Save enlarges the result and encodes it. Scenes bring a finished bitmap, so
 * they go straight to Save.
 */
using System.Runtime.InteropServices;
using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>Pictures side by side, enlarged with hard edges, to be looked at.</summary>
public static class ContactSheet
{
    const int Margin = 4, LabelHeight = 9, RowWidth = 420;

    /// <summary>
    /// Writes a sheet a family, and whole scenes, into the folder. Wanted: names of families or scenes, or of pictures as "set"
    /// or "set/number"; none means all.
    /// </summary>
    public static void WriteAll(string folder, string[] wanted, int scale)
    {
        Directory.CreateDirectory(folder);
        foreach (Family family in Catalogue.Families)
        {
            string name = family.GetType().Name;
            // Words are compared whole and with case: "common2" takes a set, "common2/10" one
            // number of it. A word that matches nothing is passed over without a message.
            List<Picture> pictures = [.. family.Pictures.Where(picture => wanted.Length == 0
                || wanted.Any(word => word == name || word == picture.Set || word == $"{picture.Set}/{picture.Number}"))];
            if (pictures.Count == 0) continue;
            string file = Path.Combine(folder, name + ".png");
            Save(Arrange(pictures), scale, file);
            Console.WriteLine(file);
        }
        // Scenes match by their key alone. They are written after the families, so a scene of the
        // same name would replace that family's file.
        foreach ((string name, Func<Bitmap> paint) in Scenes.All.Where(scene => wanted.Length == 0 || wanted.Contains(scene.Key)))
        {
            string file = Path.Combine(folder, name + ".png");
            Save(paint(), scale, file);
            Console.WriteLine(file);
        }
    }

    /// <summary>
    /// Whole-number division repeats each pixel: at scale 3, columns 3 to 5 all read source column
    /// 1.
    /// </summary>
    public static void Save(Bitmap picture, int scale, string file)
    {
        var large = new Bitmap(picture.Width * scale, picture.Height * scale);
        for (int y = 0; y < large.Height; y++)
        {
            for (int x = 0; x < large.Width; x++) large[x, y] = picture[x / scale, y / scale];
        }
        File.WriteAllBytes(file, Png.Encode(large.Width, large.Height, MemoryMarshal.AsBytes<Rgba>(large.Pixels)));
    }

    /// <summary>
    /// Finds every place before it paints, since the size of the ground follows from the widest row
    /// and the last one.
    /// </summary>
    static Bitmap Arrange(List<Picture> pictures)
    {
        List<(Picture Picture, int X, int Y)> places = [];
        int x = Margin, y = Margin, rowHeight = 0, width = 0;
        foreach (Picture picture in pictures)
        {
            int wide = Math.Max(picture.Width, Lettering.Measure(Label(picture)).Width);
            // Of pictures 157 wide, two start at 4 and 165; a third at 326 would end at 483, so it
            // opens a new row. The first of a row stays however wide it is.
            if (x > Margin && x + wide > RowWidth)
            {
                x = Margin;
                y += rowHeight + LabelHeight + Margin;
                rowHeight = 0;
            }
            places.Add((picture, x, y));
            x += wide + Margin;
            width = Math.Max(width, x);
            rowHeight = Math.Max(rowHeight, picture.Height);
        }

        var ground = new Canvas(width, y + rowHeight + LabelHeight + Margin);
        ground.Fill(Slate3);
        foreach ((Picture picture, int left, int top) in places)
        {
            ground.Write(Label(picture), left, top, White);
            for (int i = 0; i < picture.Width * picture.Height; i++)
            {
                (int column, int row) = (i % picture.Width, i / picture.Width);
                // Squares of 4 pixels show where a picture is clear: column 5, row 2 gives 1 + 0,
                // which is odd, so Slate2.
                ground[left + column, top + LabelHeight + row] = (column / 4 + row / 4) % 2 == 0 ? Slate3 : Slate2;
            }
        }
        Bitmap sheet = ground.ToBitmap();
        foreach ((Picture picture, int left, int top) in places) Lay(picture.Paint(), sheet, left, top + LabelHeight);
        return sheet;
    }

    static string Label(Picture picture) => picture.Number.ToString();

    /// <summary>
    /// A bitmap does not check coordinates as a canvas does, so the picture has to fit; Arrange
    /// sizes the ground for that.
    /// </summary>
    static void Lay(Bitmap picture, Bitmap ground, int left, int top)
    {
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                Rgba above = picture[x, y];
                ref Rgba below = ref ground[left + x, top + y];
                below = new(Mix(above.R, below.R), Mix(above.G, below.G), Mix(above.B, below.B), 255);
                // Alpha 0 keeps the ground and 255 replaces it; 200 over 100 at alpha 128 gives
                // 38300 / 255, cut to 150.
                byte Mix(byte a, byte b) => (byte)((a * above.A + b * (255 - above.A)) / 255);
            }
        }
    }
}
