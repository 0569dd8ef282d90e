namespace ruvod.vavoz.ui;

// Pictures put together from pieces: of themselves, or of other pictures of their set. A file beside the picture tells.
public partial class Image
{
    public const int OPT_REF = 0, OPT_X = 1, OPT_Y = 2, OPT_SRCX = 3, OPT_SRCY = 4, OPT_SRCW = 5, OPT_SRCH = 6, OPT_END = 7;
    public const int OPTSEB_U = 0, OPTSEB_V = 1, OPTSEB_W = 2, OPTSEB_H = 3, OPTSEB_END = 4;

    const int SpriteMark = 0xFF;

    /// <summary>The pieces of each cell, the lowest first. Cells are blocks of a grid, row by row, or sprites of any size.</summary>
    sealed record PieceTable(int[][][] Cells, int[][]? Sprites, int BlockWidth, int BlockHeight, int Columns, int Rows, Image?[]? Images);

    byte[]? optSrc_;
    PieceTable? optimize_;

    public bool HasOptimize => optimize_ != null;

    /// <summary>Drawn by the rectangles of its sprites, and by no others.</summary>
    internal bool HasSprites => optimize_?.Sprites != null;

    /// <summary>How large a block is, and how many there are.</summary>
    internal (int Width, int Height, int Columns, int Rows) Blocks =>
        optimize_ is { } table ? (table.BlockWidth, table.BlockHeight, table.Columns, table.Rows) : default;

    /// <summary>Pixels of a block in a unit that drawing reckons with.</summary>
    internal (float X, float Y) BlockScale =>
        (standardWidth_ > 0 ? (float)Blocks.Width * Blocks.Columns / standardWidth_ : 1, standardHeight_ > 0 ? (float)Blocks.Height * Blocks.Rows / standardHeight_ : 1);

    /// <summary>The name of the file that tells about the pieces.</summary>
    public static string? GetOptionFile(string? file) => file == null ? null : Path.ChangeExtension(file.Split(',')[0], ".opt");

    /// <param name="images">Where the pieces come from, by their numbers; without it only the picture itself has some.</param>
    public void LoadOptimize(byte[]? data, Image?[]? images)
    {
        if (data != null) LoadOptimize(new ByteArrayInputStream(data), images);
    }

    public void LoadOptimize(InputStream stream, Image?[]? images)
    {
        var data = new DataInputStream(stream);
        int width = data.ReadUnsignedByte();
        if (width == SpriteMark)
        {
            int count = Count(data);
            var (sprites, pieces) = (new int[count][], new int[count][][]);
            for (int i = 0; i < count; i++)
            {
                int parts = Count(data);
                sprites[i] = [data.ReadUnsignedByte(), data.ReadUnsignedByte(), data.ReadUnsignedByte(), data.ReadUnsignedByte()];
                pieces[i] = ReadPieces(data, parts);
            }
            optimize_ = new(pieces, sprites, -1, -1, 0, 0, images);
            return;
        }
        int height = data.ReadUnsignedByte(), columns = Count(data), rows = Count(data);
        if (width == 0 || height == 0) throw new IOException("blocks without a size");
        var blocks = new int[columns * rows][][];
        for (int i = 0; i < blocks.Length; i++) blocks[i] = ReadPieces(data, Count(data));
        optimize_ = new(blocks, null, width, height, columns, rows, images);
    }

    static int Count(DataInputStream data)
    {
        int count = data.ReadByte();
        return count >= 0 ? count : throw new IOException($"{count} pieces");
    }

    static int[][] ReadPieces(DataInputStream data, int count)
    {
        var pieces = new int[count][];
        for (int i = 0; i < count; i++)
        {
            pieces[i] = new int[OPT_END];
            for (int k = 0; k < OPT_END; k++) pieces[i][k] = data.ReadShort();
        }
        return pieces;
    }

    /// <summary>One piece of a block, or null; pass 0 is the lowest.</summary>
    public int[]? GetOptimize(int bx, int by, int pass) => Piece(GetPieces(bx, by), pass);

    /// <summary>One piece of a sprite, or null.</summary>
    public int[]? GetOptimize(int sprite, int pass) => Piece(GetPieces(sprite), pass);

    static int[]? Piece(int[][] pieces, int pass) => (uint)pass < (uint)pieces.Length ? pieces[pass] : null;

    /// <summary>A sprite's rectangle.</summary>
    public int[] GetOptimizeSeb(int sprite) => optimize_!.Sprites![sprite];

    internal int[][] GetPieces(int bx, int by) =>
        optimize_ is { } table && (uint)bx < (uint)table.Columns && (uint)by < (uint)table.Rows ? table.Cells[bx + by * table.Columns] : [];

    internal int[][] GetPieces(int sprite) => optimize_ is { } table && (uint)sprite < (uint)table.Cells.Length ? table.Cells[sprite] : [];

    /// <summary>The sprite with exactly this rectangle; −1 if there is none.</summary>
    internal int FindSprite(float u, float v, float width, float height) =>
        Array.FindIndex(optimize_?.Sprites ?? [], sprite => sprite[OPTSEB_U] == u && sprite[OPTSEB_V] == v && sprite[OPTSEB_W] == width && sprite[OPTSEB_H] == height);

    /// <summary>The picture that a piece is cut from.</summary>
    internal Image? GetPieceImage(int[] piece) =>
        piece[OPT_REF] == -1 ? this : optimize_?.Images is { } images && (uint)piece[OPT_REF] < (uint)images.Length ? images[piece[OPT_REF]] : null;
}
