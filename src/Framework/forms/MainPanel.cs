using ruvod.vavoz.panel;

namespace tvf.panel;

/// <summary>
/// Asks the player for a name. What can't be stored or shown is refused with a reason, and the panel opens again with
/// what was typed. A changed name ends with a mark that keeps it from being translated.
/// </summary>
public class MainPanel : FepPanel
{
    public delegate void OnFinishMethod(string? result);

    /// <summary>The usual way of typing names; others get no end mark.</summary>
    public const int KANA = 2;

    const char EndMark = '\b';
    const int ShortLength = 3;    // up to here each letter counts as one
    const string Quote = "';";
    const char WideLetter = 'w';
    const float LetterSpace = 1.3f;

    /// <summary>They would end or begin markup and file names.</summary>
    static readonly char[] prohibition_ = ['/', '|', '<', '>'];

    readonly string originalText_, defaultText_, itemName_;
    readonly int limit_, maxWidth_;
    readonly Font font_ = new();
    OnFinishMethod? onFinishMethod_;
    string?[] softLabels_ = [];

    public MainPanel(string label, string defaultText, int maxLength = 14, int inputMode = KANA, string itemName = "名前")
    {
        (originalText_, itemName_, limit_, mode_, maxLength_) = (defaultText, itemName, maxLength, inputMode, maxLength);
        maxWidth_ = (int)(font_.StringWidth(new string(WideLetter, maxLength)) * LetterSpace);
        label_ = Language.LT(label);
        (positive_, negative_) = (Language.LT("決定"), Language.LT("戻る"));
        text_ = defaultText_ = Shown(defaultText);
    }

    string Shown(string text)
    {
        text = text.Replace("\b", "");
        while (!Language.Japanese() && text != "" && Width(text) > maxWidth_) text = text[..^1];
        return text;
    }

    /// <summary>Typed letters aren't looked up.</summary>
    int Width(string text) => font_.StringWidth(text + EndMark);

    /// <summary>Returns at once; the handler gets the name, or null when the player went back.</summary>
    public void Show(Canvas canvas, OnFinishMethod onFinishMethod)
    {
        softLabels_ = [canvas.GetSoftLabel(0), canvas.GetSoftLabel(1), canvas.GetSoftLabel(2), canvas.GetSoftLabel(3)];
        canvas.SetSoftLabel("", "", null, null);
        canvas.UpdateSoftLabel();
        onFinishMethod_ = onFinishMethod;
        Start();
    }

    protected override void OnClosed(bool confirmed)
    {
        var canvas = Canvas.GetInstance();
        if (!confirmed)
        {
            canvas.SetInputGuard(100);
            Finish(null);
            return;
        }
        string text = text_.Replace('\n', ' ');
        if (mode_ != KANA) text = text.Trim();
        if (Refusal(text) is { } reason)
        {
            var dialog = new Dialog(Dialog.DIALOG_WARNING, "ﾒｯｾｰｼﾞ");
            dialog.SetText(reason);
            dialog.Show();
            Start();
        }
        else if (text == defaultText_) Finish(mode_ == KANA ? originalText_ : originalText_.TrimEnd(EndMark));
        else Finish(mode_ == KANA ? text + EndMark : text);

        void Finish(string? result)
        {
            onFinishMethod_?.Invoke(result);
            canvas.SetSoftLabel(softLabels_[0], softLabels_[1], softLabels_[2], softLabels_[3]);
        }
    }

    /// <summary>Why a text can't be taken, in the player's language; null when it can.</summary>
    internal string? Refusal(string text)
    {
        if (text.Contains(Quote)) return Language.LT("システムの都合上 <0> は使えません", Quote);
        if (text.Trim(EndMark).Trim() == "") return Language.LT("<0>を入力して下さい", itemName_);
        if (text.IndexOfAny(prohibition_) >= 0) return Language.LT("システムの都合上 <0> は使えません", string.Join(' ', prohibition_));
        if (limit_ <= ShortLength ? text.Length <= limit_ : Language.Japanese() ? GetStringLength(text) <= limit_ : Width(text) <= maxWidth_) return null;
        if (!Language.Japanese()) return Language.LT("内容を短くして下さい");
        return mode_ == KANA && limit_ > ShortLength ? Language.LT("全角<0>文字以内にして下さい", limit_ / 2) : Language.LT("<0>文字以内にして下さい", limit_);
    }
}
