using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>Shadow, light and contours: steps along the palette, with hard edges.</summary>
public sealed partial class Canvas
{
    public void Darken(int x, int y) => this[x, y] = Palette.Darker(this[x, y]);
    public void Lighten(int x, int y) => this[x, y] = Palette.Lighter(this[x, y]);

    public void Darken(int x, int y, int width, int height)
    {
        for (int row = 0; row < height; row++) for (int column = 0; column < width; column++) Darken(x + column, y + row);
    }

    public void Lighten(int x, int y, int width, int height)
    {
        for (int row = 0; row < height; row++) for (int column = 0; column < width; column++) Lighten(x + column, y + row);
    }

    /// <summary>Lamp light on a wall, a bell below the lamp. Once, and before the furniture.</summary>
    public void LampPool(int centre, int y, int radius, int height = 20)
    {
        const int Foot = 4;
        for (int row = 0; row < height; row++)
        {
            int reach = (int)Math.Round(radius * Math.Sqrt(Math.Min(1, (row + 2) / (double)height * 1.25)));
            int below = row - (height - Foot);
            if (below > 0) reach -= below * below;
            for (int x = -reach; x < reach; x++) Lighten(centre + x, y + row);
        }
    }

    /// <summary>
    /// The picture with a contour: a clear pixel beside the shape takes the outline colour of what it touches, of several
    /// the darkest. Leave a clear pixel round the shape for it.
    /// </summary>
    public Canvas Outlined(bool above = true, Colour? colour = null)
    {
        var result = Cut(0, 0, Width, Height);
        for (int y = 0; y < Height; y++)
        {
            for (int x = 0; x < Width; x++)
            {
                if (this[x, y] == None) result[x, y] = Contour(x, y, above, colour);
            }
        }
        return result;
    }

    /// <summary>The whole picture with a contour, one pixel larger on every side.</summary>
    public Canvas Framed(Colour? colour = null) => Padded().Outlined(colour: colour);

    /// <summary>The picture with one clear pixel round it.</summary>
    public Canvas Padded()
    {
        var padded = new Canvas(Width + 2, Height + 2);
        padded.Put(this, 1, 1);
        return padded;
    }

    Colour Contour(int x, int y, bool above, Colour? colour)
    {
        Colour darkest = None;
        foreach ((int dx, int dy) in ((int, int)[])[(-1, 0), (1, 0), (0, -1), (0, 1)])
        {
            Colour beside = dy > 0 && !above ? None : this[x + dx, y + dy];
            if (beside == None) continue;
            Colour outline = colour ?? Palette.Outline(beside);
            if (darkest == None || Palette.Brightness(outline) < Palette.Brightness(darkest)) darkest = outline;
        }
        return darkest;
    }

    /// <summary>Darkens what already lies under a shape, one pixel to the right and down.</summary>
    public void Shadow(Canvas shape, int x, int y)
    {
        for (int row = 0; row < shape.Height; row++)
        {
            for (int column = 0; column < shape.Width; column++)
            {
                if (shape[column, row] != None) Darken(x + column + 1, y + row + 1);
            }
        }
    }

    /// <summary>Paints a thing that stands free: form, contour and shadow in one call. The contour lies outside the size.</summary>
    public void Thing(int x, int y, int width, int height, Action<Canvas> paint, bool outline = true, bool shadow = true)
    {
        var form = new Canvas(width, height);
        paint(form);
        Canvas framed = outline ? form.Framed() : form.Padded();
        if (shadow) Shadow(framed, x - 1, y - 1);
        Put(framed, x - 1, y - 1);
    }
}
