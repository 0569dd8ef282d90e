namespace ruvod.vavoz.ui;

/// <summary>
/// Bars out of three pieces and windows out of nine. The pieces are neighbouring frames, or neighbouring layers of one
/// frame. If the first one lies before the origin, the frame goes around the given area, else it fills it.
/// </summary>
public partial class Seb
{
    const int AllLayers = -1;

    /// <summary>Where a bar's or window's pieces begin: at a frame, or at a layer of one.</summary>
    /// <param name="Layer">−1: the pieces are whole frames.</param>
    readonly record struct Pieces(int Frame, int Layer = AllLayers)
    {
        public bool AreLayers => Layer != AllLayers;

        /// <summary>The only layer of a piece that is a frame is its first.</summary>
        public int OwnLayer => AreLayers ? Layer : 0;

        public Pieces From(int piece) => AreLayers ? new(Frame, Layer + piece) : new(Frame + piece);
    }

    Rect AreaOf(Pieces piece) => piece.AreLayers ? GetBRect(piece.Frame, piece.Layer) : GetBRect(piece.Frame);

    public void DrawHorizontal(Graphics g, float x, float y, float width, int head) => DrawBar(g, x, y, width, null, false, new(head));
    public void DrawHorizontalRect(Graphics g, float x, float y, float width, float height, int head) => DrawBar(g, x, y, width, height, false, new(head));
    public void DrawHorizontalLayer(Graphics g, float x, float y, float width, int frame, int headLayer) => DrawBar(g, x, y, width, null, false, new(frame, headLayer));

    public void DrawHorizontalRectLayer(Graphics g, float x, float y, float width, float height, int frame, int headLayer) =>
        DrawBar(g, x, y, width, height, false, new(frame, headLayer));

    public void DrawVertical(Graphics g, float x, float y, float height, int head) => DrawBar(g, x, y, height, null, true, new(head));
    public void DrawVerticalRect(Graphics g, float x, float y, float width, float height, int head) => DrawBar(g, x, y, height, width, true, new(head));
    public void DrawVerticalLayer(Graphics g, float x, float y, float height, int frame, int headLayer) => DrawBar(g, x, y, height, null, true, new(frame, headLayer));

    public void DrawVerticalRectLayer(Graphics g, float x, float y, float width, float height, int frame, int headLayer) =>
        DrawBar(g, x, y, height, width, true, new(frame, headLayer));

    /// <summary>A piece as the bar runs: where it begins, how long it is, and how far it lies to the side.</summary>
    (int At, int Length, int Side) Along(Pieces piece, bool upright)
    {
        var r = AreaOf(piece);
        return upright ? (r.Y, r.Height, r.X) : (r.X, r.Width, r.Y);
    }

    /// <summary>A cap, a repeated middle, a cap; never shorter than the caps.</summary>
    /// <param name="breadth">Null is each piece's own; −1 the middle one's.</param>
    void DrawBar(Graphics g, float x, float y, float length, float? breadth, bool upright, Pieces pieces)
    {
        var (first, middle, last) = (Along(pieces, upright), Along(pieces.From(1), upright), Along(pieces.From(2), upright));
        bool around = first.At < 0;
        if (!around) length = Math.Max(length, first.Length + last.Length);
        float firstEnd = first.At + first.Length, inside = length - first.Length - last.Length;
        // Frames are drawn where they lie; of layers the own offsets are taken off, in upright bars only along the bar.
        var (firstAt, middleAt, lastAt, between) = (around, pieces.AreLayers) switch
        {
            (true, false) => (0, firstEnd, length, last.At + length - firstEnd),
            (true, true) => (0, firstEnd, length - last.At, length),
            (false, false) => (0, first.Length, length - last.Length, inside),
            (false, true) => (-first.At, first.Length - middle.At, length - last.Length - last.At, inside),
        };
        bool straight = pieces.AreLayers && (around || !upright);
        bool framed = g.BeginLocalCoordination(ref x, ref y);
        if (between > 0)
        {
            var (left, top) = Place(middleAt, middle.Side);
            Fill(pieces.From(1), left, top, between, breadth ?? -1, WrapModes.Repeat);
        }
        Cap(pieces, firstAt, first);
        Cap(pieces.From(2), lastAt, last);
        if (framed) g.EndLocalCoordination();

        (float Left, float Top) Place(float at, float side)
        {
            side = straight ? -side : 0;
            return upright ? (x + side, y + at) : (x + at, y + side);
        }

        void Cap(Pieces cap, float at, (int At, int Length, int Side) own)
        {
            var (left, top) = Place(at, own.Side);
            if (breadth is not { } across) Draw(g, left, top, cap.Frame, cap.Layer);
            else Fill(cap, left, top, own.Length, across == -1 ? Along(pieces.From(1), !upright).Length : across, WrapModes.Scale);
        }

        void Fill(Pieces piece, float left, float top, float along, float across, WrapModes mode)
        {
            if (upright) DrawRectLayer(g, left, top, across, along, piece.Frame, piece.OwnLayer, WrapModes.Scale, mode);
            else DrawRectLayer(g, left, top, along, across, piece.Frame, piece.OwnLayer, mode, WrapModes.Scale);
        }
    }

    /// <summary>A window of nine frames: three rows from top left to bottom right.</summary>
    public void DrawRect(Graphics g, float x, float y, float width, float height, int head) => DrawWindow(g, x, y, width, height, new(head));

    /// <summary>A window of nine layers of one frame.</summary>
    public void DrawRectLayer(Graphics g, float x, float y, float width, float height, int frame, int headLayer) =>
        DrawWindow(g, x, y, width, height, new(frame, headLayer));

    void DrawWindow(Graphics g, float x, float y, float width, float height, Pieces pieces)
    {
        bool layers = pieces.AreLayers;
        Rect topLeft = Part(0), topRight = Part(2), right = Part(5), bottomLeft = Part(6);
        bool framed = g.BeginLocalCoordination(ref x, ref y), around = topLeft.X < 0;
        if (around)
        {
            float sides = layers ? height : bottomLeft.Y - topLeft.Bottom + height;
            if (sides >= 1)
            {
                Tile(3, x, y + topLeft.Bottom, -1, sides);
                Tile(4, x, y, width, height);
                Tile(5, layers ? x + width - topRight.X : x + width, y + topRight.Bottom, -1, sides);
            }
            Row(0, layers ? y + topLeft.Y : y);
            Row(6, y + height);
        }
        else
        {
            (width, height) = (Math.Max(width, topLeft.Width + topRight.Width), Math.Max(height, topLeft.Height + bottomLeft.Height));
            float innerWidth = width - topLeft.Width - topRight.Width, innerHeight = height - topLeft.Height - bottomLeft.Height;
            if (innerHeight >= 1 && innerWidth >= 1)
            {
                // Layers bring their places inside the window along.
                var (left, top) = layers ? (x, y) : (x + topLeft.Width, y + topLeft.Height);
                Tile(3, x, top, -1, innerHeight);
                Tile(4, left, top, innerWidth, innerHeight);
                Tile(5, x + width - topRight.Width - (layers ? right.X : 0), layers ? y : y + topRight.Height, -1, innerHeight);
            }
            Row(0, y);
            Row(6, y + height - bottomLeft.Height);
        }
        if (framed) g.EndLocalCoordination();

        Rect Part(int piece) => AreaOf(pieces.From(piece));

        void Tile(int piece, float left, float top, float tileWidth, float tileHeight) =>
            DrawRepeatLayer(g, left, top, tileWidth, tileHeight, pieces.From(piece).Frame, pieces.From(piece).OwnLayer);

        void Row(int piece, float top) => DrawBar(g, x, top, width, null, false, pieces.From(piece));
    }
}
