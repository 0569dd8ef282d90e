namespace main;

/// <summary>What the game asks of the device by itself.</summary>
public static class AppPlugin
{
    /// <summary>The player wants the list of purchases emptied.</summary>
    public const int CLEAR_LOG = 1;

    /// <summary>Opens a letter in the player's mail program.</summary>
    public static void LaunchMailer(string subject, string text) => Machine.Current.Ui.Run(() =>
        Machine.Current.Device.OpenLink($"mailto:?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(text)}"));

    /// <summary>Shows what was bought and waits.</summary>
    /// <param name="title">Above the list.</param>
    /// <param name="num">How many entries it has.</param>
    /// <param name="text">The list.</param>
    /// <param name="log">Whether it reaches back to the beginning.</param>
    /// <returns><see cref="CLEAR_LOG"/> if the list is to be emptied, which only a history can be; else 0.</returns>
    public static int ShowPurchaseLog(string title, int num, string text, bool log)
    {
        bool clears = log && num > 0;
        var dialog = new Dialog(clears ? Dialog.DIALOG_YESNO : Dialog.DIALOG_INFO, title);
        dialog.SetText(text);
        if (clears) dialog.SetButtons(["履歴を消去", "閉じる"]);
        return dialog.ShowSelection() == Dialog.BUTTON_YES ? CLEAR_LOG : 0;
    }
}
