using ruvod.vavoz.panel;

namespace tvf.panel;

/// <summary>
/// Asks the player for a name. What can't be stored or shown is refused with a reason, and the panel opens again with
/// what was typed. A changed name ends with a mark that keeps it from being translated.
/// </summary>
public class MainPanel : FepPanel
{
    public delegate void OnFinishMethod(string? result);

    const char EndMark = '\b';
    const int ShortLength = 3;    // up to here each letter counts as one
    const int Columns = 20, GuardMs = 100;
    const string Quote = "';";
    const char WideLetter = 'w';
    const float LetterSpace = 1.3f;

    readonly Button btn = new("決定"), btn2 = new("戻る");
    readonly Font font_ = new();
    readonly string originalText_ = "", defaultText_ = "";
    readonly int maxLength_, maxWidth_, inputMode_ = TextBox.KANA;

    /// <summary>They would end or begin markup and file names.</summary>
    char[] prohibition_ = ['/', '|', '<', '>'];
    string itemName_ = "名前";
    bool endMark_ = true, trim_, end_, blocks_;
    string? result_;
    string?[] bkSoftLabels_ = new string?[4];
    OnFinishMethod? onFinishMethod_;

    public MainPanel() { }

    /// <param name="label">What it asks.</param>
    /// <param name="defaultText">What stands in it.</param>
    /// <param name="maxLength">In half-width letters; names in other languages may be as wide.</param>
    /// <param name="inputMode">KANA for names. Other texts are trimmed and get no end mark.</param>
    /// <param name="itemName">What is missing when nothing was typed.</param>
    public MainPanel(string label, string defaultText, int maxLength = 14, int inputMode = TextBox.KANA, string? itemName = null)
    {
        (originalText_, maxLength_, inputMode_) = (defaultText, maxLength, inputMode);
        itemName_ = itemName ?? itemName_;
        if (inputMode != TextBox.KANA) (endMark_, trim_) = (false, true);
        maxWidth_ = (int)(font_.StringWidth(new string(WideLetter, maxLength)) * LetterSpace);
        var text = new TextBox(Shorten(defaultText), Columns);
        text.SetInputMode(inputMode);
        text.SetMaxLength(maxLength);
        defaultText_ = text.GetText();
        Add(new Label(IsSupportsLanguage() ? label : "Change Name"));
        Add(text);
        Add(btn);
        Add(btn2);
    }

    string Shorten(string text)
    {
        text = text.Replace("\b", "");
        while (!Language.Japanese() && text != "" && Width(text) > maxWidth_) text = text[..^1];
        return text;
    }

    /// <summary>Typed letters aren't looked up.</summary>
    int Width(string text) => font_.StringWidth(text + EndMark);

    /// <summary>One device can't write Thai.</summary>
    public static bool IsSupportsLanguage() =>
        Config.Platform != Platforms.NSwitch || !Language.GetLanguageCode().StartsWith("th", StringComparison.OrdinalIgnoreCase);

    public void SetProhibition(char[]? words) => prohibition_ = [.. words ?? []];
    public void SetItemName(string name) => itemName_ = name;
    public void SetEndMark(bool enable) => endMark_ = enable;
    public void SetTrim(bool enable) => trim_ = enable;

    /// <summary>Waits and answers the name, or null when the player went back.</summary>
    public virtual string? Show(Canvas canvas)
    {
        (end_, blocks_) = (false, true);
        while (!end_)
        {
            Show();
            IApplication.Sleep(1);
        }
        return result_;
    }

    /// <summary>Returns at once; the handler gets the name, or null when the player went back.</summary>
    public virtual void Show(Canvas canvas, OnFinishMethod onFinishMethod)
    {
        bkSoftLabels_ = [canvas.GetSoftLabel(0), canvas.GetSoftLabel(1), canvas.GetSoftLabel(2), canvas.GetSoftLabel(3)];
        canvas.SetSoftLabel("", "", null, null);
        canvas.UpdateSoftLabel();
        (end_, blocks_, onFinishMethod_) = (false, false, onFinishMethod);
        Start();
    }

    public void ReStart() => Start();

    protected override void ComponentAction(Component? c, int type, int param)
    {
        if (type == BUTTON_PRESSED && c == btn2)
        {
            Canvas.GetInstance().SetInputGuard(GuardMs);
            Finish(null);
        }
        else if (type == BUTTON_PRESSED && c == btn) Decide();
        else if (!blocks_) Start();
    }

    void Decide()
    {
        string text = text_.GetText().Replace('\n', ' ');
        if (trim_) text = text.Trim();
        if (Refusal(text) is not { } reason)
        {
            string result = text == defaultText_ ? originalText_ : text + EndMark;
            Finish(endMark_ ? result : result.TrimEnd(EndMark));
            return;
        }
        var dialog = new Dialog(Dialog.DIALOG_WARNING, "ﾒｯｾｰｼﾞ");
        dialog.SetText(reason);
        dialog.Show(_ =>
        {
            if (!blocks_) Start();    // who waits opens the next panel himself
        });
    }

    void Finish(string? result)
    {
        (result_, end_) = (result, true);
        if (blocks_) return;
        onFinishMethod_?.Invoke(result);
        Canvas.GetInstance().SetSoftLabel(bkSoftLabels_[0], bkSoftLabels_[1], bkSoftLabels_[2], bkSoftLabels_[3]);
    }

    /// <summary>Why a text can't be taken, in the player's language; null when it can.</summary>
    internal string? Refusal(string text)
    {
        if (text.Contains(Quote)) return Language.LT("システムの都合上 <0> は使えません", Quote);
        if (text.Trim(EndMark).Trim() == "") return Language.LT("<0>を入力して下さい", itemName_);
        if (text.IndexOfAny(prohibition_) >= 0) return Language.LT("システムの都合上 <0> は使えません", string.Join(' ', prohibition_));
        if (maxLength_ <= ShortLength ? text.Length <= maxLength_ : Language.Japanese() ? GetStringLength(text) <= maxLength_ : Width(text) <= maxWidth_) return null;
        if (Config.DEBUG && inputMode_ == TextBox.NUMBER)
        {
            Log.Info("文字数を超えましたが無視します　※デバッグ版");
            return null;
        }
        if (!Language.Japanese()) return Language.LT("内容を短くして下さい");
        return inputMode_ == TextBox.KANA && maxLength_ > ShortLength ? Language.LT("全角<0>文字以内にして下さい", maxLength_ / 2) : Language.LT("<0>文字以内にして下さい", maxLength_);
    }
}
