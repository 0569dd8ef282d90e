namespace ruvod.vavoz.ui;

/// <summary>What each layer shows in a frame, mirrored and between two keys, and the outlines of frames.</summary>
public partial class Seb
{
    const int NoFrame = int.MinValue;

    [ThreadStatic] static Dictionary<int, int[]?[]>? threadSprites_;
    [ThreadStatic] static int[][]? threadCells_;
    [ThreadStatic] static int[]? boundingRect_result;

    // Arrays that the lookups hand out again and again, a layer each.
    int[]?[] cells_ = [];
    int[]?[] sprites_ = [];
    Sprite[] named_ = [];
    (int Frame, int[] Cell)[][]? cache_;
    bool flipHorizontal_, flipVertical_;

    public bool IsFlipHorizontal() => flipHorizontal_;
    public bool IsFlipVertical() => flipVertical_;
    public static bool IsFlipFrame(int frame) => frame >= Mirror;
    public static int GetRemoveFlipFrame(int frame) => frame % Mirror;
    public static int GetFlipFrame(int frame, bool flip) => frame % Mirror + (flip ? Mirror : 0);

    public void Reverse(bool u, bool v)
    {
        if ((flipHorizontal_, flipVertical_) != (u, v)) depthInfoList_ = [];
        (flipHorizontal_, flipVertical_) = (u, v);
        if (cache_ is [var slots, ..]) SetCacheSize(slots.Length);
    }

    /// <summary>Keeps the cells of the frames looked up last, so many a layer.</summary>
    public void SetCacheSize(int size)
    {
        cache_ = size < 1 ? null : new (int, int[])[layers_.Length][];
        for (int l = 0; l < cache_?.Length; l++)
        {
            cache_[l] = new (int, int[])[size];
            for (int i = 0; i < size; i++) cache_[l][i] = (NoFrame, new int[SP_END]);
        }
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

    /// <summary>The cell as numbers, in an array of the sheet that later calls overwrite; null where there is none.</summary>
    public int[]? GetSprite(int frameNo, int lineNo)
    {
        if (cache_ != null) return Cached(frameNo, lineNo);
        if (!Find(frameNo, lineNo, out var cell)) return null;
        if (cells_.Length != layers_.Length) cells_ = new int[layers_.Length][];
        return Write(cell, frameNo, cells_[lineNo] ??= new int[SP_END]);
    }

    public int[]?[] GetSprites(int frameNo)
    {
        if (sprites_.Length != layers_.Length) sprites_ = new int[layers_.Length][];
        for (int i = 0; i < sprites_.Length; i++) sprites_[i] = GetSprite(frameNo, i);
        return sprites_;
    }

    /// <summary>As <see cref="GetSprite"/>, for any thread: the array is the calling thread's own, unless the sheet keeps its cells.</summary>
    public int[]? GetSpriteLocal(int frameNo, int lineNo)
    {
        if (cache_ != null) return Cached(frameNo, lineNo);
        if (!Find(frameNo, lineNo, out var cell)) return null;
        if (threadCells_ == null || threadCells_.Length <= lineNo)
        {
            int known = threadCells_?.Length ?? 0;
            Array.Resize(ref threadCells_, layers_.Length);
            for (int i = known; i < threadCells_.Length; i++) threadCells_[i] = new int[SP_END];
        }
        return Write(cell, frameNo, threadCells_[lineNo]);
    }

    public int[]?[] GetSpritesLocal(int frameNo)
    {
        threadSprites_ ??= [];
        if (!threadSprites_.TryGetValue(layers_.Length, out var sprites)) threadSprites_[layers_.Length] = sprites = new int[layers_.Length][];
        for (int i = 0; i < sprites.Length; i++) sprites[i] = GetSpriteLocal(frameNo, i);
        return sprites;
    }

    public int[]? Get(int frameNo, int lineNo) => GetSprite(frameNo, lineNo);
    public int[]? this[int frameNo, int lineNo] => GetSprite(frameNo, lineNo);

    /// <summary>All layers; empty where a layer shows nothing.</summary>
    public Sprite[] Get(int frameNo)
    {
        if (named_.Length != layers_.Length) named_ = new Sprite[layers_.Length];
        for (int i = 0; i < named_.Length; i++) named_[i] = GetSprite(frameNo, i);
        return named_;
    }

    public Sprite[] this[int frameNo] => Get(frameNo);

    static int[] Write(in Cell cell, int frameNo, int[] sprite)
    {
        cell.CopyTo(sprite, frameNo % Mirror);
        return sprite;
    }

    /// <summary>The cell asked for moves to the front, the one that nobody asked for longest makes room.</summary>
    int[]? Cached(int frameNo, int lineNo)
    {
        if ((uint)lineNo >= (uint)cache_!.Length) return null;
        var slots = cache_[lineNo];
        int found = 0;
        while (found < slots.Length && slots[found].Frame != frameNo) found++;
        if (found == slots.Length)
        {
            if (!Find(frameNo, lineNo, out var cell)) return null;
            found = slots.Length - 1;
            slots[found].Frame = frameNo;
            Write(cell, frameNo, slots[found].Cell);
        }
        var first = slots[found];
        Array.Copy(slots, 0, slots, 1, found);
        slots[0] = first;
        return first.Cell;
    }

    /// <summary>A frame's outline: x, y, width, height, in an array that the next call overwrites.</summary>
    public int[] GetBoundingRect(int frame) => Numbers(GetBRect(frame));

    static int[] Numbers(Rect r)
    {
        int[] numbers = boundingRect_result ??= new int[4];
        (numbers[0], numbers[1], numbers[2], numbers[3]) = (r.X, r.Y, r.Width, r.Height);
        return numbers;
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
    public Rect GetBRect() => Mirrored(Around(bounds_), false);

    static Rect Around(Rect[] rects)
    {
        if (rects.Length == 0) return new(0, 0, 0, 0);
        int left = rects.Min(r => r.X), top = rects.Min(r => r.Y);
        return new(left, top, rects.Max(r => r.Right) - left, rects.Max(r => r.Bottom) - top);
    }

    public int[] GetBoundingRect() => Numbers(GetBRect());

    public Rect GetBRect(int frame, int layer) => Find(frame, layer, out var c) ? new(c.X, c.Y, c.W, c.H) : new(0, 0, 0, 0);

    /// <summary>Where a frame has pixels, if the file tells; else its outline.</summary>
    public Rect GetPixelRect(int frame) =>
        (uint)(frame % Mirror) < (uint)pixelBounds_.Length ? Mirrored(pixelBounds_[frame % Mirror], frame >= Mirror) : GetBRect(frame);

    public Rect GetPixelRect() => pixelBounds_.Length == 0 ? GetBRect() : Mirrored(Around(pixelBounds_), false);
}
