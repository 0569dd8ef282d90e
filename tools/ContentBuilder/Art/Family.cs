namespace Brenquist.ContentBuilder.Art;

/// <summary>
/// Pictures that belong together. Every class that derives from this one is in the <see cref="Catalogue"/> by itself: a
/// new family is a new file, and nothing else needs a change.
/// </summary>
public abstract class Family
{
    public abstract IEnumerable<Picture> Pictures { get; }
    public virtual IEnumerable<Sheet> Sheets => [];

    protected static Picture Paint(string set, int number, string name, int width, int height, Action<Canvas> paint) =>
        new(set, number, name, width, height, () =>
        {
            var canvas = new Canvas(width, height);
            paint(canvas);
            return canvas.ToBitmap();
        });

    /// <summary>
    /// A picture that holds a word, or several between commas: the plain file is Japanese, a second one English. In all other
    /// languages the program writes the words itself, over a third one that leaves them out.
    /// </summary>
    /// <param name="others">What the third one holds all the same, where the program writes nothing.</param>
    /// <param name="wider">How much more room the third one has, for longer words.</param>
    protected static IEnumerable<Picture> PaintWord(
        string set, int number, string name, int width, int height, string japanese, string english, Action<Canvas, string> paint, string? others = null, int wider = 0)
    {
        others ??= new string(',', english.Count(letter => letter == ','));
        yield return Paint(set, number, name, width, height, canvas => paint(canvas, japanese));
        yield return Paint(set, number, name, width, height, canvas => paint(canvas, english)) with { Folder = "English.lproj" };
        yield return Paint(set, number, name, width + wider, height, canvas => paint(canvas, others)) with { Folder = "Pack.lproj" };
    }

    /// <summary>
    /// Replaces palette colours by others, where a picture meets a surface that the program fills itself in a colour of its own.
    /// </summary>
    protected static Picture WithColours(Picture picture, params (Colour Colour, int Rgb)[] exchange) => picture with
    {
        Paint = () =>
        {
            Bitmap bitmap = picture.Paint();
            var colours = exchange.ToDictionary(pair => Palette.Rgba(pair.Colour), pair => Rgba.FromArgb(pair.Rgb | 0xFF << 24));
            foreach (ref Rgba pixel in bitmap.Pixels.AsSpan()) pixel = colours.GetValueOrDefault(pixel, pixel);
            return bitmap;
        },
    };

    /// <summary>Frames of one cell each, side by side in a picture, all with the same offset from the drawing point.</summary>
    protected static Cell[][] Strip(int picture, int count, int width, int height, int offsetX, int offsetY, int x = 0, int y = 0) =>
        [.. Enumerable.Range(0, count).Select(i => (Cell[])[new(picture, x + i * width, y, width, height, offsetX, offsetY)])];
}
