/*
 * Paints one cell of a sheet over an area of any width and height. DrawRectLayer does the work for
 * DrawRect, DrawRepeat and DrawRatio: it looks up the cell, settles the size, and has CountPieces
 * and Piece split width and height independently of each other. DrawPiece then paints each
 * crossing of a column and a row.
 */
namespace ruvod.vavoz.ui;

/// <summary>An area of any size out of one cell.</summary>
public partial class Seb
{
    /// <summary>How a cell fills a length.</summary>
    public enum WrapModes { Repeat, Magnify, Scale, Ratio, Clamp }

    /// <summary>A width or height of −1 is the cell's own.</summary>
    public void DrawRect(Graphics g, float x, float y, float width, float height, int frame, WrapModes horizontalWrap, WrapModes verticalWrap) =>
        DrawRectLayer(g, x, y, width, height, frame, 0, horizontalWrap, verticalWrap);

    public void DrawRectLayer(Graphics g, float x, float y, float width, float height, int frame, int layer, WrapModes horizontalWrap, WrapModes verticalWrap)
    {
        if (!Find(frame, layer, out var c) || c.W <= 0 || c.H <= 0) return;
        // Ratio takes the length as percent of the cell: 50 on a cell 40 wide gives 20. A negative
        // length is left alone, so −1 still becomes the cell's own size below.
        if (width >= 0 && horizontalWrap == WrapModes.Ratio) width = c.W * width / 100;
        if (height >= 0 && verticalWrap == WrapModes.Ratio) height = c.H * height / 100;
        if (width == -1) width = c.W;
        if (height == -1) height = c.H;
        bool framed = g.BeginLocalCoordination(ref x, ref y);
        int rows = CountPieces(height, c.H, verticalWrap), columns = CountPieces(width, c.W, horizontalWrap);
        for (int i = 0; i < rows; i++)
            for (int k = 0; k < columns; k++)
                DrawPiece(g, c, x + c.X, y + c.Y, Piece(k, width, c.W, horizontalWrap), Piece(i, height, c.H, verticalWrap));
        if (framed) g.EndLocalCoordination();
    }

    /// <summary>Along one direction: where a piece lies, how long it is, and which part of the cell it shows.</summary>
    readonly record struct Stretch(float At, float Length, int Source, int Taken);

    /// <summary>
    /// Repeat rounds up so that a cut piece covers the rest: 100 over a cell of 32 makes 4. Clamp
    /// needs a second piece only beyond the cell's end.
    /// </summary>
    static int CountPieces(float length, int size, WrapModes wrap) => length <= 0 ? 0 : wrap switch
    {
        WrapModes.Repeat => (int)MathF.Ceiling(length / size),
        WrapModes.Clamp when length > size => 2,
        _ => 1,
    };

    /// <summary>
    /// For a length below the cell's size, Scale squeezes the whole cell in, while Magnify and
    /// Ratio show only its beginning, unscaled. Above that size all three stretch the cell.
    /// </summary>
    static Stretch Piece(int index, float length, int size, WrapModes wrap)
    {
        // The last repeated piece is cut: index 3 of length 100 and size 32 starts at 96 and keeps
        // 4. Clamp instead stretches the cell's last pixel over the remaining 68.
        float at = wrap == WrapModes.Repeat ? index * size : 0, inside = Math.Min(size, length - at);
        // The small addition keeps a length such as 3.9995, just short of whole through rounding,
        // from losing a source pixel.
        int taken = (int)(inside + 0.001f);
        return wrap switch
        {
            WrapModes.Repeat => new(at, inside, 0, taken),
            WrapModes.Clamp => index == 0 ? new(0, inside, 0, taken) : new(size, length - size, size - 1, 1),
            _ => new(0, length, 0, wrap == WrapModes.Scale ? size : taken),
        };
    }

    void DrawPiece(Graphics g, in Cell c, float x, float y, in Stretch column, in Stretch row)
    {
        (x, y) = (x + column.At, y + row.At);
        if (c.TexId == TEXID_FRECT)
        {
            g.SetColor(c.Color | Graphics.BLACK);
            g.FillRect(x, y, column.Length, row.Length);
        }
        else if (c.TexId >= 0)
            g.DrawScaledImage(GetImage(Resource?.img, c.TexId), x, y, column.Length, row.Length, c.U + column.Source, c.V + row.Source, column.Taken, row.Taken);
    }

    public void DrawRepeat(Graphics g, float x, float y, int width, int height, int frame) => DrawRepeatLayer(g, x, y, width, height, frame, 0);

    public void DrawRepeatLayer(Graphics g, float x, float y, float width, float height, int frame, int layer) =>
        DrawRectLayer(g, x, y, width, height, frame, layer, WrapModes.Repeat, WrapModes.Repeat);

    /// <summary>Tiles over so many percent of the cell's own size.</summary>
    public void DrawRatio(Graphics g, float x, float y, int widthRatio, int heightRatio, int frame)
    {
        for (int layer = 0; layer < layers_.Length; layer++) DrawRatioLayer(g, x, y, widthRatio, heightRatio, frame, layer);
    }

    public void DrawRatioLayer(Graphics g, float x, float y, int widthRatio, int heightRatio, int frame, int layer)
    {
        if (widthRatio <= 0 || heightRatio <= 0 || !Find(frame, layer, out var c)) return;
        // Integer division drops fractions: 50 percent of 15 gives 7, and a result of 0 draws
        // nothing.
        DrawRepeatLayer(g, x, y, c.W * widthRatio / 100, c.H * heightRatio / 100, frame, layer);
    }
}
