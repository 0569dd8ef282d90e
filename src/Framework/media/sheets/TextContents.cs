/*
 * Holds a text with its look and draws it at a point. The shorter constructors hand on to fuller
 * ones and then mark what the caller left out, so the Default flags tell given values from assumed
 * ones; setting the size, colour or style clears its flag. Draw has Fit choose a size for
 * WidthMax, then lays down the shadow, if there is one, and last the text itself.
 */
namespace ruvod.vavoz.ui;

/// <summary>A text with its size, colour and style. It shrinks until it fits.</summary>
public struct TextContents
{
    [Flags]
    public enum Flags { Bold = 1, Shadow = 2, SizeDefault = 4, ColorDefault = 8, StyleDefault = 16 }

    public enum Styles { Plain, Bold, Shadow }

    const int UsualSize = 12, ShadowAlpha = 64;

    Flags flag_;
    int fontSize_, color_;

    /// <summary>Black, 12 high, without a style: what isn't given is remembered as such.</summary>
    public TextContents(string? text) : this(text, Graphics.GetColorOfRGB(0, 0, 0)) => flag_ |= Flags.ColorDefault;

    /// <summary>
    /// The flag is added after the inner constructor has run, because that one assigns flag_ as a
    /// whole.
    /// </summary>
    public TextContents(string? text, int color) : this(text, color, UsualSize) => flag_ |= Flags.SizeDefault;

    public TextContents(string? text, int color, int size) =>
        (Text, color_, fontSize_, flag_) = (text, color, size, Flags.StyleDefault);

    public TextContents(string? text, int color, Styles style, int color2) : this(text, color, style, color2, UsualSize) => flag_ |= Flags.SizeDefault;

    /// <summary>A second colour of 0 is the style's own.</summary>
    public TextContents(string? text, int color, Styles style, int color2, int size) : this(text, color, size)
    {
        Style = style;
        // Has to follow Style, whose setter puts its own colour into Color2.
        if (color2 != 0) Color2 = color2;
    }

    /// <summary>With the font and the colour that the context has.</summary>
    public TextContents(Graphics g, string? label) : this(label, g.GetColor(), g.GetFont(null).GetSize()) { }

    public TextContents(Graphics g, string? label, Styles style, int color2 = 0) : this(label, g.GetColor(), style, color2, g.GetFont(null).GetSize()) { }

    /// <summary>
    /// A bare string ends up with all three Default flags set.
    /// </summary>
    public static implicit operator TextContents(string? text) => new(text);

    public string? Text { get; set; }

    /// <summary>Of the outline.</summary>
    public int Color2 { get; set; }

    /// <summary>In pixels; 0 is no limit.</summary>
    public int WidthMax { get; set; }

    public int FontSize
    {
        readonly get => fontSize_;
        set => (fontSize_, IsSizeDefault) = (value, false);
    }

    public int Color
    {
        readonly get => color_;
        set => (color_, IsColorDefault) = (value, false);
    }

    public Styles Style
    {
        // Bold wins if both flags were set one by one, though Draw then paints the shadow as well.
        readonly get => IsBold ? Styles.Bold : IsShadow ? Styles.Shadow : Styles.Plain;
        set
        {
            IsStyleDefault = false;
            // A value outside the enum leaves the look as it was, but the style counts as given
            // from here on.
            if (value is not (Styles.Plain or Styles.Bold or Styles.Shadow)) return;
            (IsBold, IsShadow) = (value == Styles.Bold, value == Styles.Shadow);
            Color2 = value == Styles.Plain ? 0 : Graphics.GetColorOfRGB(0, 0, 0, value == Styles.Bold ? 255 : ShadowAlpha);
        }
    }

    public bool IsBold { readonly get => Has(Flags.Bold); set => Set(Flags.Bold, value); }
    public bool IsShadow { readonly get => Has(Flags.Shadow); set => Set(Flags.Shadow, value); }
    public bool IsSizeDefault { readonly get => Has(Flags.SizeDefault); set => Set(Flags.SizeDefault, value); }
    public bool IsColorDefault { readonly get => Has(Flags.ColorDefault); set => Set(Flags.ColorDefault, value); }
    public bool IsStyleDefault { readonly get => Has(Flags.StyleDefault); set => Set(Flags.StyleDefault, value); }

    readonly bool Has(Flags flag) => (flag_ & flag) != 0;
    void Set(Flags flag, bool on) => flag_ = on ? flag_ | flag : flag_ & ~flag;

    public readonly void Draw(Graphics g, float x, float y, int anchor)
    {
        if (Text == null) return;
        // Runs before PushFont, since it decides the size. It may also move y, which is Draw's own
        // copy, so shadow and text sink together.
        int size = Fit(g, anchor, ref y);
        g.PushFont(size);
        if (IsShadow)
        {
            // Three faint copies, to the right, below and across, go first so that the text covers
            // them.
            g.SetColor(0, 0, 0, ShadowAlpha);
            g.DrawString(Text, x + 1, y, anchor);
            g.DrawString(Text, x + 1, y + 1, anchor);
            g.DrawString(Text, x, y + 1, anchor);
        }
        g.SetColor(color_);
        if (IsBold) g.DrawStringBold(Text, x, y, Color2, anchor);
        else g.DrawString(Text, x, y, anchor);
        g.PopFont();
    }

    /// <summary>A text that hangs from its top sinks a little with each step, so that it stays in its line.</summary>
    readonly int Fit(Graphics g, int anchor, ref float y)
    {
        int size = fontSize_;
        if (WidthMax < 1) return size;
        var font = g.GetFont(null);
        // The font takes each new size before the text is measured again. A text too wide at 12
        // and 11 but not at 10 gives 10, and y grows by 1 if it hangs from its top. At size 1 the
        // loop ends, even if the text is still too wide.
        for (font.SetSize(size, true); size > 1 && font.StringWidth(Text) > WidthMax; font.SetSize(size, true))
        {
            size--;
            if ((anchor & (Graphics.ANCHOR_MIDDLE | Graphics.ANCHOR_BOTTOM)) == 0) y += 0.5f;
        }
        return size;
    }

    public override readonly string ToString() => Text ?? "";
    /// <summary>
    /// Size, colour and style don't count, so a text equals a plain string with the same letters,
    /// and GetHashCode agrees with the string's own.
    /// </summary>
    public override readonly bool Equals(object? obj) => obj is string text ? Text == text : obj is TextContents other && Text == other.Text;
    public override readonly int GetHashCode() => Text?.GetHashCode() ?? 0;
    public static bool operator ==(TextContents contents, string? text) => contents.Text == text;
    public static bool operator !=(TextContents contents, string? text) => contents.Text != text;
}
