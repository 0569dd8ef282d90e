namespace ruvod.vavoz.ui;

/// <summary>Neighbouring layers of a sheet's frame that lie at one depth. An invisible cell before them says which.</summary>
public class DepthInfo(Seb seb)
{
    public const int DLINE_X1 = 0, DLINE_Y1 = 1, DLINE_X2 = 2, DLINE_Y2 = 3, DLINE_SIZE = 4;

    public readonly Seb seb_ = seb;

    /// <summary>Already multiplied by the scale.</summary>
    public int depth;

    /// <summary>The place whose depth may be asked for instead, from the sheet's origin.</summary>
    public int x, y;
    public int scale = 1, start, length;
    public bool isDefaultDepth;
    public int[]? depthLines;

    readonly int[]? marker_;
    Rect bound_;

    internal DepthInfo(Seb seb, int[] marker, int start) : this(seb)
    {
        (marker_, this.start) = (marker, start);
        if (marker[Seb.SP_TEX_ID] == Seb.TEXID_HIDERECT)
            (x, y) = (marker[Seb.SP_TRANS_X] + marker[Seb.SP_W] / 2, marker[Seb.SP_TRANS_Y] + marker[Seb.SP_H] - 1);
    }

    public int GetLast() => start + length - 1;
    public void SetBoundingRect(int x, int y, int width, int height) => bound_ = new(x, y, width, height);

    /// <summary>Around the painted cells of a sheet at (x, y): x, y, width, height.</summary>
    public int[] GetBoundingRect(int x, int y) => [x + bound_.X, y + bound_.Y, bound_.Width, bound_.Height];

    /// <summary>From the marker's place along each of its two vectors: x, y, x, y a line.</summary>
    public void CreateDepthLines(int[] sp, int scale)
    {
        int left = sp[Seb.SP_TRANS_X], top = sp[Seb.SP_TRANS_Y];
        int[] first = Line(sp[Seb.SP_U], sp[Seb.SP_V]), second = Line(sp[Seb.SP_W], sp[Seb.SP_H]);
        depthLines = [.. first, .. second];

        int[] Line(int x, int y) => (x, y) == (0, 0) ? [] : [left, top * scale, left + x, (top + y) * scale];
    }

    /// <summary>A marker that says <paramref name="ignoreDepth"/> takes the default, as layers without a marker do.</summary>
    internal void SetScale(int scale, int defaultDepth, int ignoreDepth)
    {
        if (marker_?[Seb.SP_TEX_ID] == Seb.TEXID_HIDELINE && (depthLines == null || scale != this.scale)) CreateDepthLines(marker_, scale);
        this.scale = scale;
        int? written = marker_?[Seb.SP_TEX_ID] == Seb.TEXID_HIDERECT ? marker_[Seb.SP_H] == 1 ? marker_[Seb.SP_TRANS_Y] : marker_[Seb.SP_H] : null;
        isDefaultDepth = written == null || written == ignoreDepth;
        depth = scale * (isDefaultDepth ? defaultDepth : written!.Value);
        for (int i = DLINE_Y1; i < depthLines?.Length; i += 2) depth = i == DLINE_Y1 ? depthLines[i] : Math.Min(depth, depthLines[i]);
    }
}
