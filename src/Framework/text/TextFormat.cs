namespace ruvod.vavoz.ui;

/// <summary>
/// How a translated text is drawn differently from the Japanese one that the screen was made for: "size,x,y,anchor",
/// each part optional. x and y are moved with + and −, scaled with * and /, or set.
/// </summary>
public class TextFormat
{
    const int Set = 0, Add = 1, Subtract = 2, Multiply = 3, Divide = 4;
    const int Horizontal = 7, Vertical = 112;

    /// <summary>The formats stand in the code, so there are few.</summary>
    static readonly Dictionary<string, TextFormat> known_ = [];

    internal int font_ = -1, anchor_ = -1;
    int[]? x_, y_;

    public TextFormat() { }
    public TextFormat(string? format) => Init(format);

    /// <summary>The same object for the same format.</summary>
    public static TextFormat Create(string? format)
    {
        format ??= "";
        if (!known_.TryGetValue(format, out var known)) known_[format] = known = new(format);
        return known;
    }

    void Init(string? format)
    {
        (font_, x_, y_, anchor_) = (-1, null, null, -1);
        if (string.IsNullOrEmpty(format)) return;
        var parts = format.Split(',', StringSplitOptions.TrimEntries);
        for (int i = 0; i < parts.Length; i++)
        {
            if (parts[i] == "") continue;
            if (i == 0) font_ = JInteger.ParseInt(parts[i]);
            else if (i == 1) x_ = Adjustment(parts[i]);
            else if (i == 2) y_ = Adjustment(parts[i]);
            else if (i == 3) anchor_ = JInteger.ParseInt(parts[i]);
        }
    }

    /// <summary>The operation, and its operand in tenths.</summary>
    static int[] Adjustment(string part)
    {
        int operation = part[0] switch { '+' => Add, '-' => Subtract, '*' => Multiply, '/' => Divide, _ => Set };
        return [operation, (int)(JFloat.ParseFloat(operation == Set ? part : part[1..]) * 10)];
    }

    public int GetFont() => font_;
    public float GetX(float x) => GetXY(x, x_);
    public float GetY(float y) => GetXY(y, y_);

    static float GetXY(float basis, int[]? elem)
    {
        if (elem == null) return basis;
        float v = elem[1] / 10f;
        return elem[0] switch { Set => v, Add => basis + v, Subtract => basis - v, Multiply => v * basis, _ => basis / v };
    }

    public int GetAnchor(int anchor)
    {
        if (anchor_ == -1) return anchor;
        if ((anchor_ & Horizontal) != 0) anchor &= ~Horizontal;
        if ((anchor_ & Vertical) != 0) anchor &= ~Vertical;
        return anchor | anchor_;
    }
}
