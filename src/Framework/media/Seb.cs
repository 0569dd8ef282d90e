namespace ruvod.vavoz.ui;

/// <summary>
/// A sprite sheet: an animation of layers. It holds no pictures; its cells name numbers of a resource set, and callers
/// may hand in another set. Frame + 10000 asks for the mirrored frame.
/// </summary>
public partial class Seb : IDisposable
{
    public const int SP_FRAME_NO = 0, SP_TEX_ID = 1, SP_U = 2, SP_V = 3, SP_W = 4, SP_H = 5, SP_TRANS_X = 6, SP_TRANS_Y = 7,
        SP_REVERS_U = 8, SP_REVERS_V = 9, SP_BLEND = 10, SP_COLOR = 11, SP_END = 12;
    public const int TEXID_NONE = -1, TEXID_FRECT = -2, TEXID_RECT = -3, TEXID_LINE = -4, TEXID_HIDELINE = -8, TEXID_HIDERECT = -9;

    const int Mirror = 10000;

    /// <summary>What a layer shows in a frame: a piece of a picture, or a coloured shape.</summary>
    internal struct Cell
    {
        public int TexId, U, V, W, H, X, Y, Blend, Color;
        public bool ReverseU, ReverseV;

        public readonly bool Shows => TexId is not (TEXID_NONE or TEXID_HIDELINE or TEXID_HIDERECT);

        public readonly void CopyTo(int[] sprite, int frame)
        {
            (sprite[SP_FRAME_NO], sprite[SP_TEX_ID], sprite[SP_U], sprite[SP_V]) = (frame, TexId, U, V);
            (sprite[SP_W], sprite[SP_H], sprite[SP_TRANS_X], sprite[SP_TRANS_Y]) = (W, H, X, Y);
            (sprite[SP_REVERS_U], sprite[SP_REVERS_V]) = (ReverseU ? 1 : 0, ReverseV ? 1 : 0);
            (sprite[SP_BLEND], sprite[SP_COLOR]) = (Blend, Color);
        }
    }

    readonly record struct Key(int Frame, Cell Cell);

    Key[][] layers_ = [];
    Rect[] bounds_ = [];
    Rect?[] pixelBounds_ = [];
    int[][] sprites_ = [];
    int[]?[] result_ = [];
    internal int maxFrame_;
    int currentFrame_;
    bool flipHorizontal_, flipVertical_;
    readonly int[] boundingRect_result = new int[4];

    /// <summary>Without a picture.</summary>
    public Seb() { }

    public Seb(byte[] data) : this(new ByteArrayInputStream(data)) { }
    public Seb(InputStream stream) => Load(new DataInputStream(stream));

    /// <summary>A second sheet over the same data, with a current frame and mirroring of its own.</summary>
    public Seb(Seb seb)
    {
        (layers_, bounds_, pixelBounds_, maxFrame_, Name, Resource) = (seb.layers_, seb.bounds_, seb.pixelBounds_, seb.maxFrame_, seb.Name, seb.Resource);
        MakeResults();
    }

    public string Name { get; set; } = "";
    public ResourceManager? Resource { get; set; }
    public int Length => maxFrame_;
    public int GetMaxFrame() => maxFrame_;
    public int GetLayersNum() => layers_.Length;
    public int GetCurFrame() => currentFrame_;
    public void SetCurFrame(int frame) => currentFrame_ = frame;
    public static bool IsFlipFrame(int frame) => frame >= Mirror;
    public static int GetRemoveFlipFrame(int frame) => frame % Mirror;
    public static int GetFlipFrame(int frame, bool flip) => frame % Mirror + (flip ? Mirror : 0);
    public void Reverse(bool u, bool v) => (flipHorizontal_, flipVertical_) = (u, v);

    /// <summary>The next frame; once an update for sheets that a screen animates.</summary>
    public void Frame()
    {
        if (IApplication.commonFramesUpdate_ && maxFrame_ > 0) currentFrame_ = (currentFrame_ + 1) % maxFrame_;
    }

    void Load(DataInputStream stream)
    {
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
            if (version == 0) stream.ReadShort();
            var keys = new List<Key>();
            for (int i = 0; i < count; i++) keys.Add(version == 0 ? ReadOldKey(stream, ref cell) : ReadKey(stream, ref cell));
            layers_[l] = [.. keys];
        }
        MakeResults();
        bounds_ = new Rect[maxFrame_];
        for (int f = 0; f < maxFrame_; f++) bounds_[f] = Measure(f);
        pixelBounds_ = new Rect?[maxFrame_];
        while (stream.Available() > 0) ReadSection(stream);
    }

    static Key ReadOldKey(DataInputStream stream, ref Cell cell)
    {
        int frame = stream.ReadShort();
        cell.TexId = stream.ReadShort();
        (cell.U, cell.V, cell.W, cell.H) = (stream.ReadShort(), stream.ReadShort(), stream.ReadShort(), stream.ReadShort());
        (cell.X, cell.Y) = (stream.ReadShort(), stream.ReadShort());
        int u = stream.ReadUnsignedShort(), v = stream.ReadUnsignedShort();
        (cell.ReverseU, cell.ReverseV, cell.Blend, cell.Color) = (u != 0, v != 0, 0, -1);
        if (cell.TexId < 0)
        {
            cell.Blend = (u >> 8) switch { 0x80 => 3, 0x40 => 2, 0x20 => 1, _ => 0 };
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
        if (cell.Blend == 1 && (cell.Color >> 24 & 0xFF) == 0xFF) cell.Blend = 0;
        return cell;
    }

    void ReadSection(InputStream stream)
    {
        using var section = new DataInputStream(new ByteArrayInputStream(StreamUtil.Read(stream, true) ?? []));
        if (section.Available() < 6) return;
        if (section.ReadInt() != 0x52454354) return;    // "RECT"
        int count = section.ReadShort();
        for (int f = 0; f < Math.Min(count, maxFrame_); f++)
            pixelBounds_[f] = new Rect(section.ReadShort(), section.ReadShort(), section.ReadShort(), section.ReadShort());
    }

    void MakeResults()
    {
        sprites_ = new int[layers_.Length][];
        for (int i = 0; i < sprites_.Length; i++) sprites_[i] = new int[SP_END];
        result_ = new int[layers_.Length][];
    }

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

    /// <summary>The cell of a layer, between two keys an intermediate one; false where the layer shows nothing.</summary>
    internal bool Find(int frameNo, int layer, out Cell cell)
    {
        cell = default;
        if ((uint)layer >= (uint)layers_.Length) return false;
        var keys = layers_[layer];
        int frame = frameNo % Mirror;
        if (keys.Length == 0 || frame < keys[0].Frame || frame > keys[^1].Frame) return false;
        int low = 0, high = keys.Length - 1;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (keys[middle].Frame < frame) low = middle + 1;
            else high = middle;
        }
        // Each key is mirrored about its own middle, so first mirror, then interpolate.
        bool flip = frameNo >= Mirror != flipHorizontal_;
        cell = Flipped(keys[low].Cell, flip);
        if (keys[low].Frame != frame)
            cell = Interpolate(Flipped(keys[low - 1].Cell, flip), cell, frame - keys[low - 1].Frame, keys[low].Frame - keys[low - 1].Frame);
        return true;
    }

    Cell Flipped(Cell cell, bool flip)
    {
        if (flip)
        {
            cell.ReverseU = !cell.ReverseU;
            if (cell.TexId == TEXID_HIDELINE) (cell.U, cell.X, cell.W) = (-cell.U, -cell.X, -cell.W);
            else cell.X = -2 * (cell.W / 2) - cell.X;    // an odd width counts as one narrower
        }
        if (flipVertical_)
        {
            cell.ReverseV = !cell.ReverseV;
            if (cell.TexId == TEXID_HIDELINE) (cell.V, cell.Y, cell.H) = (-cell.V, -cell.Y, -cell.H);
            else cell.Y = -2 * (cell.H / 2) - cell.Y;
        }
        return cell;
    }

    static Cell Interpolate(in Cell a, in Cell b, int t, int span)
    {
        var cell = a;
        (cell.X, cell.Y) = (Between(a.X, b.X), Between(a.Y, b.Y));
        if (cell.TexId >= 0) return cell;
        (cell.U, cell.V) = (Between(a.U, b.U), Between(a.V, b.V));
        (cell.W, cell.H) = (Between(a.W, b.W), Between(a.H, b.H));
        return cell;

        int Between(int from, int to) => from + (to - from) * 4096 / span * t / 4096;
    }

    /// <summary>The cell as numbers, in an array that the next call overwrites; null where there is none.</summary>
    public int[]? GetSprite(int frameNo, int lineNo)
    {
        if (!Find(frameNo, lineNo, out var cell)) return null;
        cell.CopyTo(sprites_[lineNo], frameNo % Mirror);
        return sprites_[lineNo];
    }

    public int[]?[] GetSprites(int frameNo)
    {
        for (int i = 0; i < result_.Length; i++) result_[i] = GetSprite(frameNo, i);
        return result_;
    }

    /// <summary>A frame's outline: x, y, width, height, in an array that the next call overwrites.</summary>
    public int[] GetBoundingRect(int frame)
    {
        var r = GetBRect(frame);
        (boundingRect_result[0], boundingRect_result[1], boundingRect_result[2], boundingRect_result[3]) = (r.X, r.Y, r.Width, r.Height);
        return boundingRect_result;
    }

    public Rect GetBRect(int frame) =>
        (uint)(frame % Mirror) < (uint)bounds_.Length ? Mirrored(bounds_[frame % Mirror], frame >= Mirror) : new(0, 0, 0, 0);

    Rect Mirrored(Rect r, bool flip)
    {
        if (flip != flipHorizontal_) r.X = -2 * (r.Width / 2) - r.X;
        if (flipVertical_) r.Y = -2 * (r.Height / 2) - r.Y;
        return r;
    }

    /// <summary>The outline of all frames together.</summary>
    public Rect GetBRect()
    {
        if (bounds_.Length == 0) return new(0, 0, 0, 0);
        int left = bounds_.Min(r => r.X), top = bounds_.Min(r => r.Y);
        return Mirrored(new(left, top, bounds_.Max(r => r.Right) - left, bounds_.Max(r => r.Bottom) - top), false);
    }

    public int[] GetBoundingRect()
    {
        var r = GetBRect();
        (boundingRect_result[0], boundingRect_result[1], boundingRect_result[2], boundingRect_result[3]) = (r.X, r.Y, r.Width, r.Height);
        return boundingRect_result;
    }

    public Rect GetBRect(int frame, int layer) => Find(frame, layer, out var c) ? new(c.X, c.Y, c.W, c.H) : new(0, 0, 0, 0);

    public Rect GetPixelRect(int frame) =>
        (uint)(frame % Mirror) < (uint)pixelBounds_.Length && pixelBounds_[frame % Mirror] is { } rect ? Mirrored(rect, frame >= Mirror) : GetBRect(frame);

    public void Dispose()
    {
        (layers_, bounds_, pixelBounds_, maxFrame_, currentFrame_) = ([], [], [], 0, 0);
        MakeResults();
        GC.SuppressFinalize(this);
    }

    public override string ToString() => $"[{Name}] {base.ToString()}";
}
