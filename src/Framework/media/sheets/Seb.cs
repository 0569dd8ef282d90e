/*
 * Reads a sheet from a binary stream and keeps it as layers of keys, each key a frame number with
 * the cell that belongs to it. The constructors that take data go through _load, which clears the
 * sheet, reads the header and the keys in one of two layouts, measures each frame's outline, and
 * last reads optional sections. That order matters: an outline spans all layers, and the pixel
 * bounds start as a copy of the outlines.
 */
namespace ruvod.vavoz.ui;

/// <summary>
/// A sprite sheet: an animation of layers. It holds no pictures; its cells name numbers of a resource set, and callers
/// may hand in another set. Frame + 10000 asks for the mirrored frame.
/// </summary>
public partial class Seb : IDisposable
{
    /// <summary>
    /// Slots of the number array that Cell.From reads, Cell.CopyTo fills and Sprite names. SP_END
    /// is the count of slots, so the array needs at least 12.
    /// </summary>
    public const int SP_FRAME_NO = 0, SP_TEX_ID = 1, SP_U = 2, SP_V = 3, SP_W = 4, SP_H = 5, SP_TRANS_X = 6, SP_TRANS_Y = 7,
        SP_REVERS_U = 8, SP_REVERS_V = 9, SP_BLEND = 10, SP_COLOR = 11, SP_END = 12;
    public const int TEXID_NONE = -1, TEXID_FRECT = -2, TEXID_RECT = -3, TEXID_LINE = -4, TEXID_HIDELINE = -8, TEXID_HIDERECT = -9;

    const int Mirror = 10000;

    /// <summary>How a cell meets what is below it: by the alpha of its colour, or brighter, or darker.</summary>
    const int BlendMix = 1, BlendAdd = 2, BlendSubtract = 3;

    const int PixelBoundsMark = 'R' << 24 | 'E' << 16 | 'C' << 8 | 'T';

    /// <summary>What a layer shows in a frame: a piece of a picture, or a coloured shape.</summary>
    internal struct Cell
    {
        public int TexId, U, V, W, H, X, Y, Blend, Color;
        public bool ReverseU, ReverseV;

        /// <summary>Counts for the outline, even if nothing is painted.</summary>
        public readonly bool Shows => TexId is not (TEXID_NONE or TEXID_HIDELINE or TEXID_HIDERECT);
        /// <summary>
        /// Narrower than Shows: a number such as −5 widens the outline but paints nothing.
        /// </summary>
        public readonly bool Paints => TexId >= 0 || TexId is TEXID_FRECT or TEXID_RECT or TEXID_LINE;

        public static Cell From(int[] sp) => new()
        {
            TexId = sp[SP_TEX_ID], U = sp[SP_U], V = sp[SP_V], W = sp[SP_W], H = sp[SP_H], X = sp[SP_TRANS_X], Y = sp[SP_TRANS_Y],
            ReverseU = sp[SP_REVERS_U] != 0, ReverseV = sp[SP_REVERS_V] != 0, Blend = sp[SP_BLEND], Color = sp[SP_COLOR],
        };

        public readonly void CopyTo(int[] sprite, int frame)
        {
            (sprite[SP_FRAME_NO], sprite[SP_TEX_ID], sprite[SP_U], sprite[SP_V]) = (frame, TexId, U, V);
            (sprite[SP_W], sprite[SP_H], sprite[SP_TRANS_X], sprite[SP_TRANS_Y]) = (W, H, X, Y);
            (sprite[SP_REVERS_U], sprite[SP_REVERS_V]) = (ReverseU ? 1 : 0, ReverseV ? 1 : 0);
            (sprite[SP_BLEND], sprite[SP_COLOR]) = (Blend, Color);
        }
    }

    readonly record struct Key(int Frame, Cell Cell);

    /// <summary>
    /// By layer, then in the order of the stream. Sheets made by Seb(Seb) share these arrays, so a
    /// write into one would show in the others; _load and Dispose put new arrays in place instead.
    /// </summary>
    Key[][] layers_ = [];
    Rect[] bounds_ = [];
    Rect[] pixelBounds_ = [];
    internal int maxFrame_;
    int currentFrame_;

    /// <summary>Without a picture.</summary>
    public Seb() { }

    public Seb(byte[] data) => _load(data);
    public Seb(InputStream stream) => _load(stream);

    /// <summary>A second sheet over the same data, with a current frame and mirroring of its own.</summary>
    public Seb(Seb seb) =>
        (layers_, bounds_, pixelBounds_, maxFrame_, Name, Resource) = (seb.layers_, seb.bounds_, seb.pixelBounds_, seb.maxFrame_, seb.Name, seb.Resource);

    public string Name { get; set; } = "";
    public string GetName() => Name;
    public void SetName(string name) => Name = name;

    /// <summary>The set that the sheet belongs to, and that has its pictures.</summary>
    public ResourceManager? Resource { get; set; }
    public ResourceManager? GetManager() => Resource;
    public Image?[]? img => Resource?.img;
    public Image? GetImage(int texId) => Resource?.GetImage(texId);

    public int Length => maxFrame_;
    public int GetMaxFrame() => maxFrame_;
    public int GetLayersNum() => layers_.Length;
    public int GetCurFrame() => currentFrame_;
    public void SetCurFrame(int frame) => currentFrame_ = frame;

    public void _load(byte[] data) => _load(new ByteArrayInputStream(data));

    /// <summary>What the sheet held before is gone.</summary>
    public void _load(InputStream input)
    {
        Dispose();
        var stream = new DataInputStream(input);
        // A negative first byte is the version with its sign turned; otherwise it is the high byte
        // of the layer count. Bytes 0 and 5 mean 5 layers in the old layout, while −1 means
        // version 1, with the count in the next two bytes.
        int first = stream.ReadByte(), version = first < 0 ? -first : 0;
        if (version > 1) throw new IOException($"sheet of version {version}");
        int layers = version == 0 ? first << 8 | stream.ReadUnsignedByte() : stream.ReadShort();
        maxFrame_ = stream.ReadShort();
        if (layers < 0 || maxFrame_ < 0) throw new IOException("damaged sheet");
        layers_ = new Key[layers][];
        var cell = new Cell();    // what a record leaves out keeps its last value
        for (int l = 0; l < layers; l++)
        {
            int count = stream.ReadShort();
            // The old layout has one more number per layer, which is read only to get past it.
            if (version == 0) stream.ReadShort();
            var keys = new List<Key>();
            for (int i = 0; i < count; i++) keys.Add(version == 0 ? ReadOldKey(stream, ref cell) : ReadKey(stream, ref cell));
            layers_[l] = [.. keys];
        }
        bounds_ = new Rect[maxFrame_];
        for (int f = 0; f < maxFrame_; f++) bounds_[f] = Measure(f);
        while (stream.Available() > 0) ReadSection(stream);
    }

    static Key ReadOldKey(DataInputStream stream, ref Cell cell)
    {
        int frame = stream.ReadShort();
        cell.TexId = stream.ReadShort();
        (cell.U, cell.V, cell.W, cell.H) = (stream.ReadShort(), stream.ReadShort(), stream.ReadShort(), stream.ReadShort());
        (cell.X, cell.Y) = (stream.ReadShort(), stream.ReadShort());
        // For a picture these are mirror flags, for a shape a packed colour: u has the blend mode
        // in its high byte and red in its low one, v has green and blue. With u 0x40FF and v
        // 0x8000 the shape is added with the colour 0x80FF8000.
        int u = stream.ReadUnsignedShort(), v = stream.ReadUnsignedShort();
        (cell.ReverseU, cell.ReverseV, cell.Blend, cell.Color) = (u != 0, v != 0, 0, -1);
        if (cell.TexId < 0)
        {
            cell.Blend = (u >> 8) switch { 0x80 => BlendSubtract, 0x40 => BlendAdd, 0x20 => BlendMix, _ => 0 };
            cell.Color = (cell.Blend != 0 ? 0x80 : 0xFF) << 24 | (u & 0xFF) << 16 | v;
        }
        return new(frame, Plain(cell));
    }

    static Key ReadKey(DataInputStream stream, ref Cell cell)
    {
        int frame = stream.ReadShort();
        cell.TexId = stream.ReadShort();
        (cell.X, cell.Y) = (stream.ReadShort(), stream.ReadShort());
        cell.Blend = stream.ReadUnsignedByte();
        // Which fields follow depends on the TexId and Blend just read, so a wrong condition here
        // would shift everything after it. A colour comes with a picture that blends and with
        // numbers −6 to −2, a source place with pictures and TEXID_HIDELINE.
        if ((cell.TexId >= 0 && cell.Blend != 0) || cell.TexId is >= -6 and <= -2) cell.Color = stream.ReadInt();
        if (cell.TexId is >= 0 or TEXID_HIDELINE) (cell.U, cell.V) = (stream.ReadShort(), stream.ReadShort());
        (cell.W, cell.H) = (stream.ReadShort(), stream.ReadShort());
        int flags = cell.TexId >= 0 ? stream.ReadUnsignedByte() : 0;
        (cell.ReverseU, cell.ReverseV) = ((flags & 1) != 0, (flags & 2) != 0);
        return new(frame, Plain(cell));
    }

    /// <summary>Blending with an opaque colour is none.</summary>
    static Cell Plain(Cell cell)
    {
        // The shift keeps the sign, so alpha has to be masked before it is compared: −1 becomes
        // 255. Adding and subtracting still matter with an opaque colour and stay.
        if (cell.Blend == BlendMix && (cell.Color >> 24 & 0xFF) == 0xFF) cell.Blend = 0;
        return cell;
    }

    void ReadSection(InputStream stream)
    {
        // The section gets a stream of its own, so one that is too short or has another mark can
        // be dropped unread.
        using var section = new DataInputStream(new ByteArrayInputStream(StreamUtil.Read(stream, true) ?? []));
        if (section.Available() < 6) return;
        if (section.ReadInt() != PixelBoundsMark) return;
        int count = section.ReadShort();
        pixelBounds_ = [.. bounds_];    // for frames that the section leaves out
        for (int f = 0; f < Math.Min(count, maxFrame_); f++)
            pixelBounds_[f] = new Rect(section.ReadShort(), section.ReadShort(), section.ReadShort(), section.ReadShort());
    }

    /// <summary>
    /// The smallest rectangle around the cells that show: 10 by 10 at (0, 0) and 8 by 4 at (−5, 2)
    /// give 15 by 10 at (−5, 0). A left edge still at its start value means that no cell showed.
    /// </summary>
    Rect Measure(int frame)
    {
        int left = int.MaxValue, top = int.MaxValue, right = int.MinValue, bottom = int.MinValue;
        for (int l = 0; l < layers_.Length; l++)
        {
            if (!Find(frame, l, out var cell) || !cell.Shows) continue;
            (left, top) = (Math.Min(left, cell.X), Math.Min(top, cell.Y));
            (right, bottom) = (Math.Max(right, cell.X + cell.W), Math.Max(bottom, cell.Y + cell.H));
        }
        return left == int.MaxValue ? new(0, 0, 0, 0) : new(left, top, right - left, bottom - top);
    }

    /// <summary>
    /// Also the reset at the start of _load, so the sheet can be filled again afterwards. Name and
    /// Resource stay.
    /// </summary>
    public void Dispose()
    {
        (layers_, bounds_, pixelBounds_, maxFrame_, currentFrame_) = ([], [], [], 0, 0);
        (cells_, sprites_, cache_, depthInfoList_) = ([], [], null, []);
        GC.SuppressFinalize(this);
    }

    public override string ToString() => $"[{Name}] {base.ToString()}";
}
