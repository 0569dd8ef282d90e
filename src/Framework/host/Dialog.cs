namespace ruvod.vavoz.ui;

/// <summary>A message or a question to the player.</summary>
public class Dialog
{
    public const int DIALOG_INFO = 0, DIALOG_WARNING = 1, DIALOG_ERROR = 2, DIALOG_YESNO = 3, DIALOG_YESNOCANCEL = 4;
    public const int BUTTON_OK = 1, BUTTON_CANCEL = 2, BUTTON_YES = 4, BUTTON_NO = 8;

    public delegate void OnFinishMethod(int result);

    readonly int type_;
    readonly string title_;
    string msg_ = "";
    string? url_;
    string[]? cmds_;

    public Dialog(int type, string title) => (type_, title_) = (type, Language.TranslateText(title, true) ?? "");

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

    /// <summary>Waits for the player and answers a BUTTON value, or the button's index for kinds without a meaning of their own.</summary>
    public int ShowSelection()
    {
        int result = RuvodPlugin.ShowDialog(type_, title_, msg_, cmds_ == null ? null : string.Join(',', cmds_));
        return result;
    }

    public void Show(OnFinishMethod method) => method(ShowSelection());
}
