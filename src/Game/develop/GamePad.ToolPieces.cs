namespace surface;

// What only developers see of the pad's pictures. Other screens draw the arrows and the bars, too.
public partial class GamePad
{
    public const int
        TEX_ARROW_UP = 0, TEX_ARROW_DOWN = 1, TEX_ARROW_LEFT = 2, TEX_ARROW_RIGHT = 3,
        TEX_BAR_UP = 4, TEX_BAR_DOWN = 5, TEX_BAR_LEFT = 6, TEX_BAR_RIGHT = 7;

    const int TEX_BG_HIDE2_TOP = 8, TEX_TOOL = 9, TEX_TOOL_L = 10;

    static PieceSheet toolPieces_ => ToolPieces.Sheet;

    /// <summary>Cut when they are first needed: players never need them.</summary>
    static class ToolPieces
    {
        public static readonly PieceSheet Sheet = pieces_.With(
            new(BandImage, 0, 0, 356, 97, 21, 24),
            new(BandImage, 0, 0, 356, 156, 20, 24),
            new(BandImage, 0, 0, 325, 128, 24, 21),
            new(BandImage, 0, 0, 384, 128, 24, 21),
            new(BandImage, 0, 0, 0, 212, 240, 12),
            new(BandImage, 0, 0, 0, 224, 240, 12),
            new(BandImage, 0, 0, 488, 6, 12, 240),
            new(BandImage, 0, 0, 500, 6, 12, 240),
            new(BandImage, 0, 0, 0, 67, 320, 50),
            new(KeypadImage, 0, 0, 440, 100, 41, 20),
            new(KeypadImage, -2, -1, 440, 128, 45, 22));
    }

    public static void debugDrawImage(Graphics g, float x, float y, int id) =>
        debugDrawScaledImage(g, x, y, toolPieces_[id].W, toolPieces_[id].H, id);

    public static void debugDrawScaledImage(Graphics g, float x, float y, float w, float h, int id)
    {
        if (Config.DEBUG) toolPieces_.Draw(g, x + toolPieces_[id].X, y + toolPieces_[id].Y, w, h, id);
    }
}
