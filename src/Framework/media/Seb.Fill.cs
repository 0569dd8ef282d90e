namespace ruvod.vavoz.ui;

/// <summary>Areas of any size from cells: tiles, bars of three pieces, windows of nine.</summary>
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
        if (width >= 0 && horizontalWrap == WrapModes.Ratio) width = c.W * width / 100;
        if (height >= 0 && verticalWrap == WrapModes.Ratio) height = c.H * height / 100;
        if (width == -1) width = c.W;
        if (height == -1) height = c.H;
        bool framed = g.BeginLocalCoordination(ref x, ref y);
        foreach (var row in Pieces(height, c.H, verticalWrap))
            foreach (var column in Pieces(width, c.W, horizontalWrap))
                Piece(g, c, x + c.X + column.At, y + c.Y + row.At, column.Length, row.Length, column.Source, row.Source, column.Taken, row.Taken);
        if (framed) g.EndLocalCoordination();
    }

    /// <summary>The pieces along one direction: where each lies, how long it is, and which part of the cell it shows.</summary>
    static IEnumerable<(float At, float Length, int Source, int Taken)> Pieces(float length, int size, WrapModes wrap)
    {
        if (length <= 0) yield break;
        switch (wrap)
        {
            case WrapModes.Repeat:
                for (float at = 0; at < length; at += size)
                    yield return (at, Math.Min(size, length - at), 0, (int)(Math.Min(size, length - at) + 0.001f));
                break;
            case WrapModes.Clamp:
                yield return (0, Math.Min(size, length), 0, (int)(Math.Min(size, length) + 0.001f));
                if (length > size) yield return (size, length - size, size - 1, 1);
                break;
            default:
                yield return (0, length, 0, wrap == WrapModes.Scale ? size : (int)(Math.Min(size, length) + 0.001f));
                break;
        }
    }

    void Piece(Graphics g, in Cell c, float x, float y, float width, float height, int u, int v, int uWidth, int vHeight)
    {
        if (c.TexId == TEXID_FRECT)
        {
            g.SetColor(c.Color | unchecked((int)0xFF000000));
            g.FillRect(x, y, width, height);
        }
        else if (c.TexId >= 0)
            g.DrawScaledImage(GetImage(Resource?.img, c.TexId), x, y, width, height, c.U + u, c.V + v, uWidth, vHeight);
    }

    public void DrawRepeat(Graphics g, float x, float y, int width, int height, int frame) => DrawRepeatLayer(g, x, y, width, height, frame, 0);

    public void DrawRepeatLayer(Graphics g, float x, float y, float width, float height, int frame, int layer) =>
        DrawRectLayer(g, x, y, width, height, frame, layer, WrapModes.Repeat, WrapModes.Repeat);

    /// <summary>A left end, a repeated middle and a right end: three layers of one frame, never shorter than the ends.</summary>
    public void DrawHorizontalLayer(Graphics g, float x, float y, float width, int frame, int headLayer)
    {
        bool framed = g.BeginLocalCoordination(ref x, ref y);
        Rect l = GetBRect(frame, headLayer), m = GetBRect(frame, headLayer + 1), r = GetBRect(frame, headLayer + 2);
        if (l.X < 0)
        {
            DrawRepeatLayer(g, x + l.Right, y - m.Y, width, -1, frame, headLayer + 1);
            Draw(g, x, y - l.Y, frame, headLayer);
            Draw(g, x + width - r.X, y - r.Y, frame, headLayer + 2);
        }
        else
        {
            width = Math.Max(width, l.Width + r.Width);
            DrawRepeatLayer(g, x + l.Width - m.X, y - m.Y, width - l.Width - r.Width, -1, frame, headLayer + 1);
            Draw(g, x - l.X, y - l.Y, frame, headLayer);
            Draw(g, x + width - r.X - r.Width, y - r.Y, frame, headLayer + 2);
        }
        if (framed) g.EndLocalCoordination();
    }

    /// <summary>A window of nine layers of one frame: three rows from top left to bottom right.</summary>
    public void DrawRectLayer(Graphics g, float x, float y, float width, float height, int frame, int headLayer)
    {
        Rect tl = GetBRect(frame, headLayer), tr = GetBRect(frame, headLayer + 2), e = GetBRect(frame, headLayer + 5), bl = GetBRect(frame, headLayer + 6);
        bool framed = g.BeginLocalCoordination(ref x, ref y), around = tl.X < 0;
        if (!around) (width, height) = (Math.Max(width, tl.Width + tr.Width), Math.Max(height, tl.Height + bl.Height));
        float innerWidth = around ? width : width - tl.Width - tr.Width, innerHeight = around ? height : height - tl.Height - bl.Height;
        if (innerHeight >= 1 && innerWidth >= 1)
        {
            DrawRepeatLayer(g, x, around ? y + tl.Bottom : y, -1, innerHeight, frame, headLayer + 3);
            DrawRepeatLayer(g, x, y, innerWidth, innerHeight, frame, headLayer + 4);
            DrawRepeatLayer(g, around ? x + width - tr.X : x + width - e.X - tr.Width, around ? y + tr.Bottom : y, -1, innerHeight, frame, headLayer + 5);
        }
        DrawHorizontalLayer(g, x, around ? y + tl.Y : y, width, frame, headLayer);
        DrawHorizontalLayer(g, x, around ? y + height : y + height - bl.Height, width, frame, headLayer + 6);
        if (framed) g.EndLocalCoordination();
    }
}
