namespace surface;

/// <summary>The pictures of a surface, read by name from an archive, and the pieces cut out of them.</summary>
sealed class PieceSheet(string[] files, int[] nominalWidths, Piece[] pieces)
{
    Image?[] images = new Image?[files.Length];

    /// <summary>Others cut out of the same pictures.</summary>
    public PieceSheet With(params Piece[] others) => new(files, nominalWidths, others) { images = images };

    public Piece this[int id] => pieces[id];

    /// <summary>A picture that is missing leaves its pieces out of the screen.</summary>
    public void Load(JarInflater archive)
    {
        for (int i = 0; i < files.Length; i++)
            if (archive.GetData(files[i]) is { } data) images[i] = Image.Load(data);
    }

    public int GetWidth(int image) => images[image]?.Width ?? 0;

    /// <summary>Pictures are painted in different sizes; the table counts on one.</summary>
    public void SetNominalWidth(int image, int width) => nominalWidths[image] = width;

    /// <summary>Picture pixels to one of the table.</summary>
    public float GetRatio(int image) => (float)GetWidth(image) / nominalWidths[image];

    /// <param name="x">Where the piece itself begins: its offset is the caller's.</param>
    public void Draw(Graphics g, float x, float y, float width, float height, int id)
    {
        var piece = pieces[id];
        float ratio = GetRatio(piece.Image);
        g.DrawScaledImage(images[piece.Image], x, y, width, height,
            Round(ratio * piece.U), Round(ratio * piece.V), Round(ratio * piece.W), Round(ratio * piece.H));
    }

    /// <summary>Any rectangle of a picture, in its pixels.</summary>
    public void Draw(Graphics g, float x, float y, float width, float height, int image, float sx, float sy, float swidth, float sheight) =>
        g.DrawScaledImage(images[image], x, y, width, height, sx, sy, swidth, sheight);

    static int Round(float value) => (int)(0.5f + value);

    /// <param name="scale">Units to one of the table.</param>
    public ButtonPicture? GetButtonPicture(int id, float scale)
    {
        var piece = pieces[id];
        float ratio = GetRatio(piece.Image);
        return images[piece.Image] is { } image
            ? new(image, scale * piece.W, scale * piece.H, ratio * piece.U, ratio * piece.V, ratio * piece.W, ratio * piece.H)
            : null;
    }
}
