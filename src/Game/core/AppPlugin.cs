namespace main;

/// <summary>What the game asks of the device by itself.</summary>
public static class AppPlugin
{
    /// <summary>Opens a letter in the player's mail program.</summary>
    public static void LaunchMailer(string subject, string text) => Machine.Current.Ui.Run(() =>
        Machine.Current.Device.OpenLink($"mailto:?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(text)}"));

    /// <summary>Shows what was bought and waits.</summary>
    /// <param name="title">Above the list.</param>
    /// <param name="num">How many entries it has.</param>
    /// <param name="text">The list.</param>
    /// <param name="log">Whether it reaches back to the beginning.</param>
    /// <returns>Always 0: nothing can be chosen.</returns>
    public static int ShowPurchaseLog(string title, int num, string text, bool log)
    {
        var dialog = new Dialog(Dialog.DIALOG_INFO, title);
        dialog.SetText(text);
        dialog.Show();
        return 0;
    }
}
