using System.Text.RegularExpressions;

namespace ruvod.vavoz.system.notification.ui;

/// <summary>
/// Notices outside the game: those that it schedules for its player, those for friends, and what came with a notice that
/// opened the program. A game with notices derives its own.
/// </summary>
public class NotifyManager
{
    const string NOTIFY_DATA_PREFS = "_notification_data", TOKEN_PREFS = "@GCM_ID";
    const int PushId = 100;

    public enum FilterLevel { None, Important, Middle, All }

    public static NotifyManager? instance_ { get => Only<NotifyManager>.Value; set => Only<NotifyManager>.Value = value; }
    public static NotifyManager? GetInstance() => instance_;

    readonly List<string> values_ = [];

    /// <summary>May notices be sent to friends?</summary>
    public bool pushEnable_;
    FilterLevel filterLevel_;

    static Preferences Store => Machine.Current.Preferences;

    protected NotifyManager()
    {
        values_.AddRange((Store.GetText(NOTIFY_DATA_PREFS) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries));
        filterLevel_ = (FilterLevel)RuvodPlugin.GetNotificationFilter();
    }

    /// <summary>The game schedules its notices here.</summary>
    protected virtual void OnNotify() { }

    /// <summary>Something came with a notice.</summary>
    protected virtual void OnReceiveValue() { }

    public void SetPushEnable(bool enable) => pushEnable_ = enable;
    public bool IsPushEnable() => pushEnable_;
    public FilterLevel GetFilterLevel() => filterLevel_;

    public void SetFilterLevel(FilterLevel level)
    {
        filterLevel_ = level;
        RuvodPlugin.SetNotificationFilter((int)level);
    }

    static string WithLevel(string customField, int level) => Regex.IsMatch(customField, @"@level\s") ? customField : $"@level {level} {customField}";
    static string Lines(int id, string customField) => $"@id {id} @multiline on {customField}";

    public void SendString(long delay, string text, string customField) => SendString(0, delay, text, customField);

    /// <param name="delay">Milliseconds from now.</param>
    /// <param name="customField">More for the receiver: "@name value", one after the other.</param>
    public void SendString(int id, long delay, string text, string customField) =>
        RuvodPlugin.SendNotification(delay, text, $"@id {id} {WithLevel(customField, 0)}");

    // The receivers know texts of several lines by the id inside the field; the one before it stays the same.
    public void SendText(long delay, string text, string customField) => SendText(0, delay, text, customField);
    public void SendText(int id, long delay, string text, string customField) => SendString(0, delay, text, Lines(id, customField));

    public void SendPushString(string friendId, string text, string customField) => SendPushString(PushId, friendId, text, customField);

    public void SendPushString(int id, string friendId, string text, string customField) =>
        RuvodBase.GetInstance().ConnectNotificationSend(friendId, $"@id {id}@text {text} {WithLevel(customField, 1)}", id == -1 ? null : $"{id}");

    public void SendPushText(string friendId, string text, string customField) => SendPushText(PushId, friendId, text, customField);
    public void SendPushText(int id, string friendId, string text, string customField) => SendPushString(PushId, friendId, text, Lines(id, customField));

    /// <summary>The player leaves a game: from now on notices reach him.</summary>
    public void DoNotify()
    {
        if (!RuvodBase.GetInstance().isPlaying_) return;
        RuvodPlugin.CancelNotifications(false, true);
        OnNotify();
    }

    /// <summary>The player is back.</summary>
    public void DoCancel() => RuvodPlugin.CancelNotifications(true, RuvodBase.GetInstance().isPlaying_);

    public int GetValuesNum() => values_.Count;
    public string? GetValue(int index) => (uint)index < values_.Count ? values_[index] : null;

    public void RemoveValues(int[] indices)
    {
        foreach (int index in indices.Where(index => (uint)index < values_.Count).Distinct().OrderDescending()) values_.RemoveAt(index);
        SaveValues();
    }

    public void ClearValues()
    {
        values_.Clear();
        SaveValues();
    }

    public void SaveValues()
    {
        try
        {
            Store.Set(NOTIFY_DATA_PREFS, string.Join('\n', values_));
            Store.Save();
        }
        catch (IOException e)
        {
            Log.Info(e);
        }
    }

    /// <summary>Once a frame: what came with a notice is kept until the game has handled it.</summary>
    public void UpdateValues()
    {
        string[] data = RuvodPlugin.GetNotificationData();
        if (data.Length == 0) return;
        try
        {
            values_.AddRange(data);
            SaveValues();
            RuvodPlugin.RemoveNotificationData();
            OnReceiveValue();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
        }
    }

    /// <summary>Tells the notification server, in the background, how this installation is reached.</summary>
    public static void RegistFcmToken() => new JThread(() =>
    {
        try
        {
            if (RuvodPlugin.GetGCMRegistrationId() is not { Length: > 0 } token) return;
            var locale = JLocale.GetDefault();
            static string Or(string text) => URLEncoder.Encode(text == "" ? Language.GetLanguageCode() : text);
            string body = $"fcm={URLEncoder.Encode(token)}&adid={URLEncoder.Encode(IApplication.GetCurrentApp().GetAdvertisingId())}&country={Or(locale.GetCountry())}" +
                $"&pkg={URLEncoder.Encode(IApplication.GetCurrentApp().GetPackageName())}&pid={URLEncoder.Encode($"{Config.PID}")}&lang={Or(locale.GetLanguage())}";
            // A connection of its own: this body ends without the mark that all others need.
            var http = new HttpObject(Http.IsRetryEnable) { PostMark = false };
            http.Connect(Config.RUVOD_NOTIFICATION_SERVER + "notification.php", System.Text.Encoding.UTF8.GetBytes(body), true);
            Machine.Current.Ui.Run(() =>
            {
                Store.Set(TOKEN_PREFS, token);
                Store.Save();
            }, wait: true);
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
        }
    }).Start();
}
