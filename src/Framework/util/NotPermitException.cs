namespace ruvod.vavoz.util;

/// <summary>The system refuses access; the player can mend that.</summary>
public class NotPermitException : RuvodException
{
    public NotPermitException(PermissionType type, string message, string displayMessage, Exception? innerException)
        : base(message, displayMessage, innerException) => Type = type;

    public NotPermitException(PermissionType type, string message, Exception? innerException) : base(message, "", innerException)
    {
        Type = type;
        string text = type == PermissionType.Storage
            ? "権限：ストレージを許可して起動し直してください。<br>※ゲームの保存に必要となります。"
            : "アプリの設定画面から「アプリの権限」をすべてオンにして再起動して下さい。";
        DisplayMessage = $"{Language.LT(text, "")}<br>{message}";
    }

    public PermissionType Type { get; }

    public override string ToString() => InnerException?.ToString() ?? base.ToString();
}
