namespace ruvod.vavoz.ui;

/// <summary>
/// From drawing units to target pixels. A pushed matrix acts about the position of each draw, not about the origin;
/// local frames exist for this alone.
/// </summary>
public partial class Graphics
{
    readonly Matrix worldMatrix_ = new();
    readonly Stack<(float, float)> originStack_ = new();

    /// <summary>The innermost matrix last; it is the first to act on a point.</summary>
    readonly List<Matrix> localMatrixStack_ = [];
    readonly Stack<Matrix> spareMatrices_ = new();

    /// <summary>Open local frames: where the next one inserts its translation, and where this one did.</summary>
    readonly Stack<(int Begin, int Index)> localCoordinates_ = new();

    float originX_, originY_, worldScale_ = 1, worldX_, worldY_;

    /// <summary>The way to the target isn't only a scale and an offset.</summary>
    bool worldIsSet_;

    bool IsUpright => localMatrixStack_.Count == 0 && !worldIsSet_;

    void ResetMatrices()
    {
        while (localMatrixStack_.Count > 0) DropMatrix(localMatrixStack_.Count - 1);
        localCoordinates_.Clear();
        (originX_, originY_) = (0, 0);
    }

    void UpdateWorldMatrix()
    {
        worldScale_ = scale_ / 100;
        worldX_ = renderRect_[0] + worldScale_ * originX_;
        worldY_ = renderRect_[1] + worldScale_ * originY_;
        worldMatrix_.Reset().PreTranslate(worldX_, worldY_).PreScale(worldScale_, worldScale_, 0, 0);
        worldIsSet_ = false;
    }

    public void SetOrigin(float x, float y)
    {
        (originX_, originY_) = (x, y);
        UpdateWorldMatrix();
    }

    public void PushOrigin() => originStack_.Push((originX_, originY_));

    public void PushOrigin(float x, float y, bool concat)
    {
        PushOrigin();
        SetOrigin(concat ? originX_ + x : x, concat ? originY_ + y : y);
    }

    public void PopOrigin()
    {
        if (originStack_.TryPop(out var saved)) SetOrigin(saved.Item1, saved.Item2);
    }

    public int GetOriginX() => (int)originX_;
    public int GetOriginY() => (int)originY_;
    public float GetOriginFX() => originX_;
    public float GetOriginFY() => originY_;

    public void PushMatrix(Matrix? matrix) => InsertMatrix(localMatrixStack_.Count, matrix);

    public void PopMatrix()
    {
        if (localMatrixStack_.Count > 0) DropMatrix(localMatrixStack_.Count - 1);
        else if (Config.PRINT) Log.Info("PopMatrix の呼び出し回数が PushMatrix を超えています");
    }

    public void ClearLocalMatrix()
    {
        while (localMatrixStack_.Count > 0) PopMatrix();
    }

    /// <summary>Instead of the innermost matrix or, without one, of scale, origin and render rectangle.</summary>
    public void SetMatrix(Matrix? m)
    {
        bool isWorld = localMatrixStack_.Count == 0;
        var matrix = isWorld ? worldMatrix_ : localMatrixStack_[^1];
        if (m == null) matrix.Reset();
        else matrix.Set(m);
        worldIsSet_ |= isWorld;
    }

    public Matrix GetMatrix(Matrix? dst) => (dst ?? new()).Set(localMatrixStack_.Count == 0 ? worldMatrix_ : localMatrixStack_[^1]);

    public void RemoveMatrix(int index) => DropMatrix(index);

    public void InsertMatrix(int index, Matrix? matrix)
    {
        var copy = spareMatrices_.TryPop(out var spare) ? spare : new Matrix();
        if (matrix == null) copy.Reset();
        else copy.Set(matrix);
        localMatrixStack_.Insert(index, copy);
    }

    void DropMatrix(int index)
    {
        spareMatrices_.Push(localMatrixStack_[index]);
        localMatrixStack_.RemoveAt(index);
    }

    public Matrix GetLocalMatrix(Matrix? dst)
    {
        dst = (dst ?? new()).Reset();
        foreach (var matrix in localMatrixStack_) dst.PreConcat(matrix);
        return dst;
    }

    /// <summary>From drawing units to target pixels.</summary>
    public Matrix GetScreenMatrix(Matrix? dst)
    {
        dst = (dst ?? new()).Set(worldMatrix_);
        foreach (var matrix in localMatrixStack_) dst.PreConcat(matrix);
        return dst;
    }

    /// <summary>How high a square is drawn for its width.</summary>
    public float GetProportion() => GetScreenMatrix(transform_).Proportion;

    public bool CheckLocalMatrix() => localMatrixStack_.Count > 0;
    public bool CheckLocalCoordinate() => localCoordinates_.Count > 0;

    /// <summary>A point in target pixels. Unlike a thing drawn there, all matrices turn it about the origin.</summary>
    public float[] GetTransPoint(float x, float y, float[]? output)
    {
        output ??= new float[2];
        GetScreenMatrix(transform_).MapPoints(ref x, ref y);
        (output[0], output[1]) = (x, y);
        return output;
    }

    /// <summary>Two corners are taken along.</summary>
    public RectangleF GetTransRect(float x, float y, float width, float height, RectangleF? dst)
    {
        dst ??= new();
        var (right, bottom) = (x + width, y + height);
        GetScreenMatrix(transform_).MapPoints(ref x, ref y);
        transform_.MapPoints(ref right, ref bottom);
        dst.Set(x, y, right, bottom);
        return dst;
    }

    public RectangleF GetTransRect(RectangleF rect, RectangleF? output) => GetTransRect(rect.left, rect.top, rect.Width(), rect.Height(), output);

    readonly Matrix transform_ = new();

    /// <summary>Matrices pushed since the enclosing frame act about this position.</summary>
    public void BeginLocalCoordination(float x, float y)
    {
        int index = localCoordinates_.TryPeek(out var outer) ? outer.Begin : 0;
        InsertMatrix(index, Matrix.TranslateTemporary(x, y));
        localCoordinates_.Push((localMatrixStack_.Count, index));
    }

    public void BeginLocalCoordination() => BeginLocalCoordination(0, 0);

    /// <summary>While a matrix is pushed, moves the position into a frame; the draw then happens at (0, 0).</summary>
    public bool BeginLocalCoordination(ref float x, ref float y)
    {
        if (!CheckLocalMatrix()) return false;
        BeginLocalCoordination(x, y);
        (x, y) = (0, 0);
        return true;
    }

    public bool BeginLocalCoordination(ref int x, ref int y)
    {
        if (!CheckLocalMatrix()) return false;
        BeginLocalCoordination(x, y);
        (x, y) = (0, 0);
        return true;
    }

    public bool BeginLocalCoordination(ref float x)
    {
        float y = 0;
        return BeginLocalCoordination(ref x, ref y);
    }

    public bool BeginLocalCoordination(ref int x)
    {
        int y = 0;
        return BeginLocalCoordination(ref x, ref y);
    }

    public void EndLocalCoordination()
    {
        if (localCoordinates_.TryPop(out var frame)) DropMatrix(frame.Index);
    }

    /// <summary>A point, with every pushed matrix acting about (x, y) when the point is offset from there.</summary>
    (float X, float Y) Map(float x, float y, float dx, float dy)
    {
        if (IsUpright) return (worldX_ + worldScale_ * (x + dx), worldY_ + worldScale_ * (y + dy));
        float px = dx, py = dy;
        int inner = localCoordinates_.TryPeek(out var frame) ? frame.Begin : 0;
        // The draw's own position lies between the frame's matrices and those pushed inside it.
        for (int i = localMatrixStack_.Count - 1; i >= inner; i--) localMatrixStack_[i].MapPoints(ref px, ref py);
        (px, py) = (px + x, py + y);
        for (int i = inner - 1; i >= 0; i--) localMatrixStack_[i].MapPoints(ref px, ref py);
        worldMatrix_.MapPoints(ref px, ref py);
        return (px, py);
    }

    /// <summary>Only two corners are taken along: under a rotation the result is what lies between them.</summary>
    (float Left, float Top, float Right, float Bottom) Transform(float x, float y, float width, float height)
    {
        var (left, top) = Map(x, y, 0, 0);
        var (right, bottom) = Map(x, y, width, height);
        return (left, top, right, bottom);
    }

    static readonly int[] getAnchorPosition_tmp = new int[2];

    /// <summary>The top left of something anchored at (x, y); the next call overwrites the array.</summary>
    public static int[] GetAnchorPosition(int x, int y, int width, int height, int anchor)
    {
        getAnchorPosition_tmp[0] = x - ((anchor & ANCHOR_CENTER) != 0 ? width / 2 : (anchor & ANCHOR_RIGHT) != 0 ? width : 0);
        getAnchorPosition_tmp[1] = y - ((anchor & ANCHOR_MIDDLE) != 0 ? height / 2 : (anchor & ANCHOR_BOTTOM) != 0 ? height : 0);
        return getAnchorPosition_tmp;
    }

    /// <summary>The same for fractions; centres are cut to whole units.</summary>
    public static (float X, float Y) GetAnchorPositionF(float x, float y, float width, float height, int anchor) =>
        (x - ((anchor & ANCHOR_CENTER) != 0 ? (int)(width * 0.5f) : (anchor & ANCHOR_RIGHT) != 0 ? width : 0),
         y - ((anchor & ANCHOR_MIDDLE) != 0 ? (int)(height * 0.5f) : (anchor & ANCHOR_BOTTOM) != 0 ? height : 0));
}
