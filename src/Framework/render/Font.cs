namespace ruvod.vavoz.ui;

/// <summary>A size and a style of the language's typeface, and what texts measure in it. Plain values.</summary>
public class Font
{
    public const int SIZE_SMALL = 0, SIZE_MEDIUM = 1, SIZE_LARGE = 2;
    public const int STYLE_PLAIN = 0, STYLE_BOLD = 1, STYLE_ITALIC = 2;
    public const int FACE_SYSTEM = 0, FACE_MONOSPACE = 1, FACE_PROPORTIONAL = 2;

    /// <summary>Higher than the screen. A translator's table may ask for any size.</summary>
    const int Largest = 500;

    static readonly int[] HEIGHT = [12, 24, 30];
    static readonly Stack<bool> localizeSettingStack_ = new();
    static Typeface? typeface;
    static string? defaultGUIFontLanguage_;
    static bool localizeSettingLock_;
    static int requestFontScale_ = 100;
    static float requestFontOffset_;

    /// <summary>Texts are measured as they are, without their translation.</summary>
    internal static bool LT_DISABLE_TEXTLAYOUT;

    internal int size_, fontScale_;
    internal bool usePreset_;

    /// <summary>Texts are drawn as pictures of themselves.</summary>
    internal bool useFontTexture_;

    int style_, face_, usedSize_;
    bool isDisposed_;

    public Font()
    {
        fontScale_ = requestFontScale_;
        Init();
    }

    public Font(Font font) => Copy(font);

    public void Init()
    {
        face_ = FACE_PROPORTIONAL;
        SetSize(SIZE_SMALL, true);
        SetStyle(STYLE_PLAIN);
        isDisposed_ = false;
    }

    /// <summary>Size, style and kind of drawing; the scale stays its own.</summary>
    public void Set(Font font)
    {
        useFontTexture_ = font.useFontTexture_;
        SetSize(font.size_, font.usePreset_);
        SetStyle(font.style_);
    }

    public void Copy(Font font) =>
        (size_, usePreset_, style_, face_, usedSize_, fontScale_, useFontTexture_) =
        (font.size_, font.usePreset_, font.style_, font.face_, font.usedSize_, font.fontScale_, font.useFontTexture_);

    public bool Equals(Font? font) => font != null && (font.face_, font.size_, font.style_) == (face_, size_, style_);

    /// <summary>From now on every text measures nothing, until <see cref="Init"/>.</summary>
    public void Dispose() => isDisposed_ = true;

    /// <summary>With presets 0 to 2 are small, medium and large; everything else is pixels.</summary>
    public void SetSize(int size, bool usePreset)
    {
        (size_, usePreset_) = (size, usePreset);
        long pixels = usePreset && size >= 0 && size < HEIGHT.Length ? HEIGHT[size] : size;
        usedSize_ = (int)Math.Clamp(pixels * fontScale_ / 100, 1, Largest);
    }

    /// <summary>So many pixels, whatever the scale of the language's pack.</summary>
    internal void SetHeight(int pixels) => (size_, usePreset_, usedSize_) = (pixels, false, pixels);

    /// <summary>So many pixels by way of a size that the scale of the language's pack brings there.</summary>
    internal void SetPixels(int pixels) => SetSize((pixels * 100 + fontScale_ - 1) / fontScale_, false);

    /// <summary>As large as without the scale of the language's pack.</summary>
    internal void RemoveScale()
    {
        if (requestFontScale_ != 100) SetSize(usedSize_ * 100 / requestFontScale_ * 100 / requestFontScale_, false);
    }

    public void SetStyle(int style) => style_ = style;
    public void SetFace(int face) => face_ = face;
    public int GetSize() => size_;
    public int GetStyle() => style_;
    public int GetFace() => face_;
    public int GetHeight() => usedSize_;
    public float GetWidth() => usedSize_ * 0.5f;
    public float GetOffset() => requestFontOffset_ * usedSize_ / 12;

    internal TextStyle GetFontStyle() => style_ switch { STYLE_BOLD => TextStyle.Bold, STYLE_ITALIC => TextStyle.Italic, _ => TextStyle.Plain };

    public static void SetScale(int scale) => requestFontScale_ = scale;
    public static void SetOffset(float offset) => requestFontOffset_ = offset;

    /// <param name="scaleRatio">Of no account: texts are measured as large as they appear.</param>
    public void AdjustFontSize(float scaleRatio) => UpdateFontScale();

    public void UpdateFontScale()
    {
        if (fontScale_ == requestFontScale_) return;
        fontScale_ = requestFontScale_;
        SetSize(size_, true);
    }

    /// <summary>Of the current language.</summary>
    internal static Typeface? Face
    {
        get
        {
            string code = Language.GetLanguageCode();
            if (ReferenceEquals(code, defaultGUIFontLanguage_)) return typeface;
            if (code != defaultGUIFontLanguage_) typeface = FaceFor(code);
            defaultGUIFontLanguage_ = code;
            return typeface;
        }
    }

    public Typeface? GetFont() => Face;

    /// <summary>A new machine in the same process may speak another language, with other letters.</summary>
    internal static void InitStaticFields() => (typeface, defaultGUIFontLanguage_, requestFontScale_, requestFontOffset_) = (null, null, 100, 0);

    internal static Typeface? FaceFor(string code) => FaceNames(code).Select(Typeface.Find).FirstOrDefault(face => face != null);

    /// <summary>Of language and region, of the language, of all.</summary>
    static IEnumerable<string> FaceNames(string code)
    {
        string[] parts = code.Trim().ToLowerInvariant().Split('-');
        if (parts.Length > 1) yield return $"default-{parts[0]}-{parts[1]}";
        if (parts[0] != "") yield return $"default-{parts[0]}";
        yield return "default";
    }

    /// <summary>Measured at the size in which it appears on the screen.</summary>
    internal float RawWidth(ReadOnlySpan<char> text)
    {
        if (isDisposed_ || Face is not { } face) return 0;
        float ratio = IApplication.GetCurrentApp().GetScaleRatio(false);
        int pixels = Math.Max(1, (int)(ratio * usedSize_ / 100 + 0.001f));
        return face.Width(text, pixels) * 100 / ratio;
    }

    public float StringWidthF(string? text) => StringWidthF(null, text);

    public float StringWidthF(TextFormat? lf, string? text)
    {
        if (text == null) return 0;
        if (!LT_DISABLE_TEXTLAYOUT) text = Language.TranslateText(text, true) ?? "";
        if (Graphics.PeekAutoTextLayout() && text.Contains('<')) return StringWidthF2(lf, text);
        var (size, preset) = (size_, usePreset_);
        SetSizeFor(lf);
        float width = RawWidth(Language.UnicodeToChanakya(text));
        if (size_ != size) SetSize(size, preset);
        return width;
    }

    public int StringWidth(string? text) => StringWidth(null, text);
    public int StringWidth(TextFormat? lf, string? text) => (int)(StringWidthF(lf, text) + 0.01f);

    /// <summary>With markup.</summary>
    public float StringWidthF2(TextFormat? lf, string? text) => text == null ? 0 : TextLayout.StringWidthF(lf, this, text);
    public int StringWidth2(TextFormat? lf, string? text) => (int)(StringWidthF2(lf, text) + 0.01f);
    public float StringWidthF2(string? text) => StringWidthF2(null, text);
    public int StringWidth2(string? text) => StringWidth2(null, text);

    public void Draw(Graphics g, string? text, float x, float y)
    {
        g.PushFont(this);
        g.DrawString(text, x, y);
        g.PopFont();
    }

    /// <summary>Translated texts are drawn a little smaller, so that they fit where Japanese stood.</summary>
    public bool IsNeedLocalizeScale() =>
        !localizeSettingLock_ && (localizeSettingStack_.TryPeek(out bool set) ? set : Config.LOCALIZE_FONT_SCALE)
        && usedSize_ > 5 && !Language.Japanese();

    /// <summary>How large a text is in the player's language: as its format says, or else a little smaller where that is needed.</summary>
    internal int GetSizeFor(TextFormat? lf, out bool isSmaller)
    {
        bool hasOwn = lf != null && lf.font_ != -1;
        isSmaller = !hasOwn && IsNeedLocalizeScale();
        return isSmaller ? GetLocalizeScale() : hasOwn && !Language.Japanese() ? lf!.font_ : size_;
    }

    /// <summary>Answers whether it became smaller than asked for, and so must not once more.</summary>
    internal bool SetSizeFor(TextFormat? lf)
    {
        int size = GetSizeFor(lf, out bool isSmaller);
        if (size != size_) SetSize(size, true);
        return isSmaller;
    }

    public int GetLocalizeScale()
    {
        string code = Language.GetLanguageCode();
        bool asian = Config.ASIA_FONT_SCALE && (code.StartsWith("ko", StringComparison.OrdinalIgnoreCase) || code.StartsWith("zh", StringComparison.OrdinalIgnoreCase));
        int smaller = (int)(0.1f + (asian ? 0.98f : 0.83f) * usedSize_);
        return usedSize_ < 10 ? Math.Max(smaller, usedSize_ - 1) : smaller;
    }

    public static void LockLocalizeSetting() => localizeSettingLock_ = true;
    public static void UnlockLocalizeSetting() => localizeSettingLock_ = false;
    public static void PushLocalizeSetting(bool scale) => localizeSettingStack_.Push(scale);
    public static void PopLocalizeSetting() => localizeSettingStack_.TryPop(out _);
    public static void ClearLocalizeSettings() => localizeSettingStack_.Clear();
}
