using System.Text.RegularExpressions;

namespace ruvod.vavoz.ui;

/// <summary>
/// A text with markup, laid out in a box and typed out letter by letter. The owner sets size, colour and speed before
/// the text, calls <see cref="Frame"/> in each update and <see cref="Draw(Graphics, float, float, int)"/> in each painting.
/// Texts drawn in one call come from a store of finished layouts.
/// </summary>
public partial class TextLayout
{
    const int TopLeft = Graphics.ANCHOR_LEFT | Graphics.ANCHOR_TOP;

    static readonly Dictionary<string, string> replaceTable_ = [];

    public TextBlock[] textBlocks_ = [];
    public int color_ = Graphics.BLACK, length_, pos_, speed_ = Letter, lineSpace_ = Graphics.GetLineSpace(), anchor_ = TopLeft;
    public float width_ = -1, height_ = -1, textWidth_;
    public string text_ = "";

    /// <summary>The text shrinks until it fits the box; lines are broken at its edge.</summary>
    public bool autoScale_, multiLine_ = true;

    readonly Font font_ = new();
    bool localizeFontEnable_, format_, keepsWhole_, overArea_, adjustFontSize_;
    int draw_, requestFontSize_ = -1;
    float scaleRatio_, askedHeight_;
    bool showsButtons_;

    public TextLayout() : this(!Language.Japanese(), true) { }

    public TextLayout(bool autoScale, bool localizeFontEnable) => (autoScale_, localizeFontEnable_) = (autoScale, localizeFontEnable);

    /// <summary>As it was when it was made; what is laid out stays until the next text.</summary>
    public void Init()
    {
        font_.Copy(new());
        Reset();
        SetSize(-1, -1);
        (color_, text_, speed_, textWidth_) = (Graphics.BLACK, "", Letter, 0);
        (multiLine_, format_, lineSpace_, anchor_, scaleRatio_) = (true, false, Graphics.GetLineSpace(), TopLeft, CurrentScale);
    }

    /// <summary>It isn't drawn again.</summary>
    public void Dispose()
    {
        foreach (var block in textBlocks_) block.font_.Dispose();
        font_.Dispose();
        (textBlocks_, text_) = ([], "");
    }

    public void SetSize(float w, float h) => (width_, height_, askedHeight_) = (w, h, h);
    public void SetColor(int color) => color_ = color;
    public int GetColor() => color_;

    public void SetFontSize(int size)
    {
        font_.SetSize(size, true);
        adjustFontSize_ = false;
    }

    public void SetFont(Font font)
    {
        font_.Copy(font);
        adjustFontSize_ = false;
    }

    public Font GetFont() => font_;
    public void SetAnchor(int anchor) => anchor_ = anchor;
    public int GetAnchor() => anchor_;
    public void SetLineSpace(int lineSpace) => lineSpace_ = lineSpace;
    public int GetLineSpace() => lineSpace_;

    /// <summary>For which size of the screen it was laid out: if that isn't the present one, the next drawing lays it out again.</summary>
    public void SetGraphicsScale(float scaleRatio) => scaleRatio_ = scaleRatio;

    public void SetLocalizeFontEnable(bool enable) => localizeFontEnable_ = enable;
    public string GetText() => text_;

    /// <summary>"、" and "。" may hang over the right edge.</summary>
    public void SetTextFormat(bool enable) => format_ = enable;

    /// <summary>Where lines break between any two letters, names in Latin letters and numbers stay whole all the same, no line ends with an opening bracket, and none begins with a blank.</summary>
    public void SetKeepWhole(bool enable) => keepsWhole_ = enable;

    /// <summary>Thousandths of a letter per 50 ms. Other languages need more letters for the same, so they come faster.</summary>
    public void SetSpeed(int speed) => speed_ = Language.Japanese() ? speed : speed * 3 / 2;
    public int GetSpeed() => speed_;

    public void SetText(string? text)
    {
        text_ = SeparatePages(Replace(text ?? ""));
        Reset();
        if (!adjustFontSize_ && multiLine_) font_.RemoveScale();
        adjustFontSize_ |= multiLine_;
        askedHeight_ = height_;
        Lay();
    }

    void Lay()
    {
        requestFontSize_ = -1;
        (scaleRatio_, showsButtons_) = (CurrentScale, Joystick.IsShown());
        MakeTextBlocks();
        if (autoScale_ && height_ > 0) Fit();
        length_ = 0;
        foreach (var block in textBlocks_) length_ += block.Length;
    }

    /// <summary>In a window of another size letters have other widths, and for a controller some texts have other words.</summary>
    void LayAgain()
    {
        bool ended = IsEnd();
        height_ = askedHeight_;    // fitting may have made the box higher
        Lay();
        if (ended) Flush();
    }

    public static void SetReplaceWord(string from, string to)
    {
        replaceTable_[from] = to;
        ClearCache();
    }

    /// <summary>Puts in what <see cref="SetReplaceWord"/> has named.</summary>
    /// <param name="args">Between tabs, for the places "&lt;0>", "&lt;1>" …</param>
    public static string Replace(string text, string? args = null)
    {
        text = StringUtil.Replace(text, args)!;
        foreach (var (from, to) in replaceTable_) text = text.Replace(from, to);
        return text;
    }

    /// <summary>A page ends its line and begins a new one.</summary>
    static string SeparatePages(string text)
    {
        const string page = "<ff>", line = "<br>";
        if (!text.Contains(page, StringComparison.OrdinalIgnoreCase)) return text;
        var pages = text.Split([page, "<FF>"], StringSplitOptions.RemoveEmptyEntries);
        for (int i = 0; i < pages.Length; i++)
        {
            if (i > 0 && !pages[i].StartsWith(line) && !pages[i].StartsWith('\n')) pages[i] = line + pages[i];
            if (i < pages.Length - 1 && !pages[i].EndsWith(line) && !pages[i].EndsWith('\n')) pages[i] += line;
        }
        return string.Join(page, pages);
    }

    /// <summary>The box grows when not even the smallest letters fit.</summary>
    void Fit()
    {
        var (size, preset) = (font_.size_, font_.usePreset_);
        int used = font_.GetHeight();
        while (used > 1 && (multiLine_ ? height_ + 1 < GetHeight() : width_ > 0 && width_ < textWidth_))
        {
            font_.SetPixels(--used);
            MakeTextBlocks();
        }
        if (multiLine_) height_ = Math.Max(height_, GetHeight());
        font_.SetSize(size, preset);
    }

    public int GetHeight()
    {
        int height = 0;
        foreach (var block in textBlocks_)
            if (block.text_ != "") height = Math.Max(height, block.Bottom);
        return height;
    }

    public int GetTextWidth() => (int)(textWidth_ + 0.9f);
    public float GetTextWidthF() => textWidth_;
    public int GetRenderingFontSize() => textBlocks_.Length == 0 ? -1 : textBlocks_[0].font_.GetHeight();
    public int GetRenderingRequestFontSize() => textBlocks_.Length == 0 ? -1 : requestFontSize_;
    public int GetRenderingWidth() => (int)width_;
    public int GetRenderingHeight() => (int)height_;
    public float GetRenderingWidthF() => width_;
    public float GetRenderingHeightF() => height_;

    public int GetLineHeight()
    {
        if (textBlocks_.Length > 0) return textBlocks_[0].font_.GetHeight();
        var font = new Font(font_);
        if (!adjustFontSize_ && multiLine_) font.RemoveScale();
        if (localizeFontEnable_ && font.IsNeedLocalizeScale()) font.SetSize(font.GetLocalizeScale(), true);
        return font.GetHeight();
    }

    public int GetLineStep() => GetLineHeight() + lineSpace_;

    /// <summary>Cuts the box down to whole lines.</summary>
    public void AdjustSize()
    {
        int step = GetLineStep();
        height_ = askedHeight_ = step * (int)((height_ + lineSpace_) / step) - lineSpace_;
    }

    public void Draw(Graphics g, float dx, float dy) => Draw(g, dx, dy, 0);

    /// <param name="scrollV">Moves the text up; whole lines that touch the box are shown.</param>
    public void Draw(Graphics g, float dx, float dy, int scrollV)
    {
        if (scaleRatio_ != CurrentScale || showsButtons_ != Joystick.IsShown()) LayAgain();
        int color = g.GetColor(), left = pos_ / Letter;
        float proportion = g.CheckLocalMatrix() ? g.GetProportion() : 1;
        if (proportion < 1) g.PushMatrix(Matrix.ScaleTemporary(proportion, 1, 0, 0));    // letters aren't stretched sideways, so neither are their distances
        bool framed = g.BeginLocalCoordination(ref dx, ref dy);    // a matrix moves the pieces apart as it makes them larger
        Font.PushLocalizeSetting(false);
        DrawChecks(g, dx, dy);
        if (overArea_) g.ClipRect(dx, dy, width_, height_ < 0 ? GetHeight() : height_ + (Language.Japanese() ? 0 : 2), push: true);
        try
        {
            foreach (var block in textBlocks_)
            {
                if (left < 1) break;
                left -= block.Draw(g, dx, dy - scrollV, dy, height_, left, draw_);
            }
        }
        finally
        {
            if (overArea_) g.PopClip();
            Font.PopLocalizeSetting();
            if (framed) g.EndLocalCoordination();
            if (proportion < 1) g.PopMatrix();
            g.SetColor(color);
        }
        draw_++;
    }

    /// <summary>Letters are measured as large as the screen shows them.</summary>
    static float CurrentScale => IApplication.GetCurrentApp().GetScaleRatio(false);

    public static string RemoveTag(string text) => AnyTag().Replace(text, "");
    public static string RemovePositionTag(string text) => PositionTag().Replace(text, "");
    public static string RemoveColorTag(string text) => text.Contains('<') ? ColorTag().Replace(text, "") : text;

    [GeneratedRegex(@"</?(co|si|st|bl|po|pic|bo|br)(=[a-zA-Z0-9\-\+,]+)?>")]
    private static partial Regex AnyTag();

    [GeneratedRegex("<(po=[a-zA-Z0-9]+|/po)>")]
    private static partial Regex PositionTag();

    [GeneratedRegex("<(co=[a-zA-Z0-9,]+|/co)>")]
    private static partial Regex ColorTag();
}
