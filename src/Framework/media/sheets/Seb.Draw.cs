namespace ruvod.vavoz.ui;

/// <summary>Drawing of frames, layers and cells.</summary>
public partial class Seb
{
    (float X, float Y) offset_;

    public void SetOffset(float x, float y) => offset_ = (x, y);
    public void ClearOffset() => offset_ = (0, 0);

    /// <summary>Beyond the last frame it starts again at the first; a mirrored frame stays mirrored.</summary>
    int Wrap(int frame) => maxFrame_ == 0 ? 0 : frame / Mirror * Mirror + frame % Mirror % maxFrame_;

    public Image? GetImage(Image?[]? imgs, int texId)
    {
        if (imgs == null || texId < 0) return null;
        if (texId < imgs.Length) return imgs[texId];
        Log.Info($"{Name} のテクスチャIDが画像配列の範囲外を指しています。{texId}/{imgs.Length}");
        return null;
    }

    /// <summary>The current frame, with the pictures of the sheet's own set.</summary>
    public void Draw(Graphics g, float x, float y)
    {
        PushThisFrameRender();
        _draw(g, x, y, Resource?.img, Resource?.CustomImages, currentFrame_, -1);
    }

    /// <summary>A frame beyond the last starts again at the first. Layer −1 is all.</summary>
    public void Draw(Graphics g, float x, float y, int frame, int layer) => _draw(g, x, y, Resource?.img, Resource?.CustomImages, Wrap(frame), layer);

    public void Draw(Graphics g, float x, float y, Image?[]? img, int lineNo) => Draw(g, x, y, img, null, lineNo);

    /// <summary>Custom images stand in for those of the array.</summary>
    public void Draw(Graphics g, float x, float y, Image?[]? img, Dictionary<int, Image>? customImages, int lineNo)
    {
        PushThisFrameRender();
        _draw(g, x, y, img, customImages, currentFrame_, lineNo);
    }

    /// <summary>The frame as it is: beyond its last key a layer shows nothing.</summary>
    public void DrawFrame(Graphics g, float x, float y, Image?[]? img, int frame, int lineNo) => _draw(g, x, y, img, null, frame, lineNo);

    public void DrawFrame(Graphics g, float x, float y, Image?[]? img, Dictionary<int, Image>? customImages, int frame, int lineNo) =>
        _draw(g, x, y, img, customImages, frame, lineNo);

    void _draw(Graphics g, float x, float y, Image?[]? img, Dictionary<int, Image>? customImages, int frame, int layer)
    {
        if (maxFrame_ == 0) return;
        int first = layer < 0 ? 0 : layer, last = layer < 0 ? layers_.Length - 1 : layer;
        for (int l = first; l <= last; l++)
            if (Find(frame, l, out var cell)) DrawCell(g, x, y, img, customImages, cell);
    }

    /// <summary>One cell as numbers, with pictures of the caller's choice.</summary>
    public void Draw(Graphics g, float x, float y, Image?[]? img, int[]? sp) => Draw(g, x, y, img, null, sp);

    public void Draw(Graphics g, float x, float y, Image?[]? img, Dictionary<int, Image>? customImages, int[]? sp)
    {
        if (sp != null) DrawCell(g, x, y, img, customImages, Cell.From(sp));
    }

    void DrawCell(Graphics g, float x, float y, Image?[]? img, Dictionary<int, Image>? customImages, in Cell cell)
    {
        var image = customImages is { Count: > 0 } && customImages.TryGetValue(cell.TexId, out var custom) ? custom : GetImage(img, cell.TexId);
        float tx = offset_.X + cell.X, ty = offset_.Y + cell.Y;
        bool turned = g.CheckLocalMatrix();
        if (turned) g.PushMatrix(Matrix.TranslateTemporary(tx, ty));
        else (x, y) = (x + tx, y + ty);
        bool blended = cell.Blend is BlendMix or BlendAdd or BlendSubtract;
        if (blended) PushBlend(g, cell);
        try
        {
            if (cell.TexId < 0) DrawShape(g, x, y, cell);
            else if (image != null)
            {
                g.flipmode_ = (cell.ReverseU ? Graphics.FLIP_HORIZONTAL : 0) | (cell.ReverseV ? Graphics.FLIP_VERTICAL : 0);
                g.DrawScaledImage(image, x, y, cell.W, cell.H, cell.U, cell.V, cell.W, cell.H);
                g.flipmode_ = Graphics.FLIP_NONE;
            }
        }
        finally
        {
            if (blended) g.PopRenderMode();
            if (turned) g.PopMatrix();
        }
    }

    static void PushBlend(Graphics g, in Cell cell)
    {
        int ratio = cell.Color >> 24 & 0xFF;
        if (g.GetRenderModeOperator() == Graphics.OP_REPL) ratio = ratio * g.GetRenderModeSrcRatio() / 255;
        g.PushRenderMode(cell.Blend == BlendSubtract ? Graphics.OP_SUB : Graphics.OP_ADD, ratio, cell.Blend == BlendMix ? 255 - ratio : 255);
    }

    /// <summary>The context's colour stays changed afterwards.</summary>
    static void DrawShape(Graphics g, float x, float y, in Cell cell)
    {
        if (cell.TexId is not (TEXID_FRECT or TEXID_RECT or TEXID_LINE)) return;
        g.SetColor(cell.Color | Graphics.BLACK);
        if (cell.TexId == TEXID_FRECT) g.FillRect(x, y, cell.W, cell.H);
        else if (cell.TexId == TEXID_RECT) g.DrawRect(x, y, cell.W, cell.H);
        else g.DrawLine(x, y, x + cell.W, y + cell.H, 1);
    }

    /// <summary>Where the origin must lie so that the frame's outline sits at (x, y) by the anchor.</summary>
    public (float X, float Y) GetAnchorPosition(float x, float y, int frame, int anchor)
    {
        var r = GetBRect(frame);
        const int horizontal = Graphics.ANCHOR_LEFT | Graphics.ANCHOR_CENTER | Graphics.ANCHOR_RIGHT;
        const int vertical = Graphics.ANCHOR_TOP | Graphics.ANCHOR_MIDDLE | Graphics.ANCHOR_BOTTOM;
        if ((anchor & horizontal) != 0) x -= r.X;
        if ((anchor & vertical) != 0) y -= r.Y;
        return Graphics.GetAnchorPositionF(x, y, r.Width, r.Height, anchor);
    }

    public (float X, float Y) GetAnchorPositionF(float x, float y, int frame, int anchor) => GetAnchorPosition(x, y, frame, anchor);

    public void DrawAnchor(Graphics g, float x, float y, int anchor)
    {
        PushThisFrameRender();
        DrawAnchor(g, x, y, currentFrame_, -1, anchor);
    }

    public void DrawAnchor(Graphics g, float x, float y, int frame, int anchor) => DrawAnchor(g, x, y, frame, -1, anchor);

    public void DrawAnchor(Graphics g, float x, float y, int frame, int layer, int anchor)
    {
        if (maxFrame_ == 0) return;
        frame = Wrap(frame);
        offset_ = GetAnchorPosition(0, 0, frame, anchor);
        try
        {
            _draw(g, x, y, Resource?.img, Resource?.CustomImages, frame, layer);
        }
        finally
        {
            ClearOffset();
        }
    }

    /// <summary>A point of the picture that a layer shows, from the cell's upper left corner.</summary>
    public int GetPixel(int frame, int layer, int x, int y) =>
        Find(frame, layer, out var cell) && GetImage(cell.TexId) is { } image ? image.GetARGBPixel(x + cell.U, y + cell.V) : 0;

    /// <summary>The colour of a cell that shows a single one.</summary>
    public int GetTextureColor(int frame, int layer) =>
        Find(frame, layer, out var cell) && cell.TexId >= 0 ? GetPixel(frame, layer, 0, 0) : Graphics.GetColorOfRGB(0, 0, 0);

    /// <summary>True when nothing of the frame is painted.</summary>
    public bool CheckEmpty(int frame)
    {
        for (int l = 0; l < layers_.Length; l++)
            if (Find(frame % Mirror, l, out var cell) && cell.Paints && (cell.W, cell.H) != (0, 0)) return false;
        return true;
    }
}
