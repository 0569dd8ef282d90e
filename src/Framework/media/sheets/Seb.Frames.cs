namespace ruvod.vavoz.ui;

/// <summary>
/// Bars out of three pieces and windows out of nine. The pieces are neighbouring frames, or neighbouring layers of one
/// frame. If the first one lies before the origin, the frame goes around the given area, else it fills it.
/// </summary>
public partial class Seb
{
    const int AllLayers = -1;

    public void DrawHorizontal(Graphics g, float x, float y, float width, int head) => DrawBar(g, x, y, width, null, false, head, AllLayers);
    public void DrawHorizontalRect(Graphics g, float x, float y, float width, float height, int head) => DrawBar(g, x, y, width, height, false, head, AllLayers);
    public void DrawHorizontalLayer(Graphics g, float x, float y, float width, int frame, int headLayer) => DrawBar(g, x, y, width, null, false, frame, headLayer);

    public void DrawHorizontalRectLayer(Graphics g, float x, float y, float width, float height, int frame, int headLayer) =>
        DrawBar(g, x, y, width, height, false, frame, headLayer);

    public void DrawVertical(Graphics g, float x, float y, float height, int head) => DrawBar(g, x, y, height, null, true, head, AllLayers);
    public void DrawVerticalRect(Graphics g, float x, float y, float width, float height, int head) => DrawBar(g, x, y, height, width, true, head, AllLayers);
    public void DrawVerticalLayer(Graphics g, float x, float y, float height, int frame, int headLayer) => DrawBar(g, x, y, height, null, true, frame, headLayer);

    public void DrawVerticalRectLayer(Graphics g, float x, float y, float width, float height, int frame, int headLayer) =>
        DrawBar(g, x, y, height, width, true, frame, headLayer);

    /// <summary>A piece as the bar runs: where it begins, how long it is, and how far it lies to the side.</summary>
    (int At, int Length, int Side) Along(int frame, int layer, int piece, bool upright)
    {
        var r = layer == AllLayers ? GetBRect(frame + piece) : GetBRect(frame, layer + piece);
        return upright ? (r.Y, r.Height, r.X) : (r.X, r.Width, r.Y);
    }

    /// <summary>A cap, a repeated middle, a cap; never shorter than the caps.</summary>
    /// <param name="breadth">Null is each piece's own; −1 the middle one's.</param>
    /// <param name="layer">The first cap's; without layers the pieces are frames.</param>
    void DrawBar(Graphics g, float x, float y, float length, float? breadth, bool upright, int frame, int layer)
    {
        var (first, middle, last) = (Along(frame, layer, 0, upright), Along(frame, layer, 1, upright), Along(frame, layer, 2, upright));
        bool layers = layer != AllLayers, around = first.At < 0;
        if (!around) length = Math.Max(length, first.Length + last.Length);
        float firstEnd = first.At + first.Length, inside = length - first.Length - last.Length;
        // Frames are drawn where they lie; of layers the own offsets are taken off, in upright bars only along the bar.
        var (firstAt, middleAt, lastAt, between) = (around, layers) switch
        {
            (true, false) => (0, firstEnd, length, last.At + length - firstEnd),
            (true, true) => (0, firstEnd, length - last.At, length),
            (false, false) => (0, first.Length, length - last.Length, inside),
            (false, true) => (-first.At, first.Length - middle.At, length - last.Length - last.At, inside),
        };
        bool straight = layers && (around || !upright);
        bool framed = g.BeginLocalCoordination(ref x, ref y);
        if (between > 0) Piece(1, middleAt, middle.Side, between);
        Piece(0, firstAt, first.Side, first.Length);
        Piece(2, lastAt, last.Side, last.Length);
        if (framed) g.EndLocalCoordination();

        void Piece(int piece, float at, float side, float pieceLength)
        {
            side = straight ? -side : 0;
            var (left, top) = upright ? (x + side, y + at) : (x + at, y + side);
            var (pieceFrame, pieceLayer) = layers ? (frame, layer + piece) : (frame + piece, 0);
            if (piece != 1 && breadth == null)
            {
                Draw(g, left, top, pieceFrame, layers ? pieceLayer : AllLayers);
                return;
            }
            float across = breadth ?? -1;
            if (across == -1 && piece != 1) across = BreadthOf(frame, layer, upright);
            var along = piece == 1 ? WrapModes.Repeat : WrapModes.Scale;
            if (upright) DrawRectLayer(g, left, top, across, pieceLength, pieceFrame, pieceLayer, WrapModes.Scale, along);
            else DrawRectLayer(g, left, top, pieceLength, across, pieceFrame, pieceLayer, along, WrapModes.Scale);
        }
    }

    int BreadthOf(int frame, int layer, bool upright) => Along(frame, layer, 1, !upright).Length;

    /// <summary>A window of nine frames: three rows from top left to bottom right.</summary>
    public void DrawRect(Graphics g, float x, float y, float width, float height, int head) => DrawWindow(g, x, y, width, height, head, AllLayers);

    /// <summary>A window of nine layers of one frame.</summary>
    public void DrawRectLayer(Graphics g, float x, float y, float width, float height, int frame, int headLayer) =>
        DrawWindow(g, x, y, width, height, frame, headLayer);

    void DrawWindow(Graphics g, float x, float y, float width, float height, int frame, int layer)
    {
        bool layers = layer != AllLayers;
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

        Rect Part(int piece) => layers ? GetBRect(frame, layer + piece) : GetBRect(frame + piece);

        void Tile(int piece, float left, float top, float tileWidth, float tileHeight) =>
            DrawRepeatLayer(g, left, top, tileWidth, tileHeight, layers ? frame : frame + piece, layers ? layer + piece : 0);

        void Row(int piece, float top) => DrawBar(g, x, top, width, null, false, layers ? frame : frame + piece, layers ? layer + piece : AllLayers);
    }
}
