namespace ruvod.vavoz.ui;

/// <summary>What a game console asks of a program at its start and end.</summary>
public static class XboxManager
{
    const int PollMs = 50, AfterwardsMs = 1000;

    /// <summary>The console's work is to stop.</summary>
    public static volatile bool stopExecution_;

    public static void Finish()
    {
        if (!Config.VAVOZ_EDITOR) stopExecution_ = true;
    }

    /// <summary>Says that the start failed and waits until the player wants another try. For a thread of its own: the forms run meanwhile.</summary>
    public static void ShowErrorDialog(string title, int code)
    {
        var (message, retry) = Language.Japanese() ? ("起動に失敗しました", "再試行") : ("Startup failed.", "Retry");
        var dialog = Machine.Current.Ui.Run(() =>
        {
            var form = new DialogForm(Dialog.DIALOG_INFO, $"{title} {code:x}", message, retry);
            FormManagerBase.GetInstance().Push(form);
            return form;
        });
        while (dialog.GetProcessMode() != FormManagerBase.MODE_FINISH) JThread.Sleep(PollMs);
        JThread.Sleep(AfterwardsMs);
    }
}
