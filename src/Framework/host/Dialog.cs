namespace ruvod.vavoz.ui;

/// <summary>A message or a question to the player: a panel of the device, or a form of our own where the build wants that.</summary>
public class Dialog
{
    public const int DIALOG_INFO = 0, DIALOG_WARNING = 1, DIALOG_ERROR = 2, DIALOG_YESNO = 3, DIALOG_YESNOCANCEL = 4;
    public const int BUTTON_OK = 1, BUTTON_CANCEL = 2, BUTTON_YES = 4, BUTTON_NO = 8;

    public delegate void OnFinishMethod(int result);

    /// <summary>The dialog whose form is open, the newest of several.</summary>
    public static Dialog? current_;

    readonly int type_;
    readonly string title_;
    string msg_ = "";
    string? url_;
    string[]? cmds_;
    OnFinishMethod? onFinishMethod_;
    Dialog? below_;

    public Dialog(int type, string title) => (type_, title_) = (type, Language.TranslateText(title, true) ?? "");

    public static Dialog? Current => current_;

    internal readonly record struct Buttons(string[] Captions, int[] Answers)
    {
        /// <summary>Those of a kind. One without a meaning of its own answers their numbers.</summary>
        /// <param name="captions">With commas between, in the player's language; without them the kind has some.</param>
        public static Buttons Of(int type, string? captions)
        {
            string[]? own = string.IsNullOrEmpty(captions) ? null : captions.Split(',');
            return type switch
            {
                DIALOG_YESNO => new(own ?? Translated("はい", "いいえ"), [BUTTON_YES, BUTTON_NO]),
                DIALOG_YESNOCANCEL => new(own ?? Translated("はい", "いいえ", "中止"), [BUTTON_YES, BUTTON_NO, BUTTON_CANCEL]),
                _ when own == null || type is DIALOG_INFO or DIALOG_WARNING or DIALOG_ERROR => new(own?[..1] ?? Translated("了解"), [BUTTON_OK]),
                _ => new(own, [.. Enumerable.Range(0, own.Length)]),
            };

            static string[] Translated(params string[] texts) => [.. texts.Select(text => Language.LT(text))];
        }

        /// <summary>Buttons without an answer of their own answer as the last one.</summary>
        public int Answer(int pressed) => Answers[Math.Clamp(pressed, 0, Answers.Length - 1)];
    }

    string? JoinedCaptions => cmds_ == null ? null : string.Join(',', cmds_);

    /// <param name="msg">"&lt;br&gt;" breaks the line; after a tab follows a link, which opens when the player agrees.</param>
    public void SetText(string msg)
    {
        string[] parts = msg.Split('\t');
        msg_ = (Language.TranslateText(parts[0], true) ?? "").Replace("<br>", "\n", StringComparison.Ordinal);
        url_ = parts.Length > 1 ? parts[1] : null;
    }

    /// <summary>Captions without commas; null for those of the dialog's kind.</summary>
    public void SetButtons(string[]? cmds) => cmds_ = cmds;

    public int Show() => ShowSelection();

    /// <summary>Shows one text and waits as <see cref="ShowSelection"/> does.</summary>
    public static int Show(int type, string title, string msg)
    {
        var dialog = new Dialog(type, title);
        dialog.SetText(msg);
        return dialog.Show();
    }

    /// <summary>
    /// Waits for the player and answers a button value, or the button's index for a kind without a meaning of its own.
    /// A form doesn't wait: −1.
    /// </summary>
    public int ShowSelection()
    {
        onFinishMethod_ = null;
        if (!Config.GUI_DIALOG) return Ask();
        ShowForm();
        return -1;
    }

    /// <summary>The answer goes to the callback, now or when the form closes.</summary>
    public void Show(OnFinishMethod method)
    {
        onFinishMethod_ = method;
        if (Config.GUI_DIALOG) ShowForm();
        else method(Ask());
    }

    int Ask() => Machine.Current.Ui.Run(() =>
    {
        int result = RuvodPlugin.ShowDialog(type_, title_, msg_, JoinedCaptions);
        OpenLink(result);
        Canvas.GetInstance().ClearKeyBuffer();    // the key that closed it is not for the form below
        return result;
    });

    void ShowForm()
    {
        (below_, current_) = (current_, this);
        DialogForm.Start(type_, title_, msg_, JoinedCaptions);
    }

    /// <summary>The form of the newest dialog has closed.</summary>
    internal void Finish()
    {
        current_ = below_;
        int result = DialogForm.GetResult();
        onFinishMethod_?.Invoke(result);
        OpenLink(result);
    }

    void OpenLink(int result)
    {
        if (url_ != null && result is BUTTON_OK or BUTTON_YES) Canvas.OpenBrowser(url_);
    }
}
