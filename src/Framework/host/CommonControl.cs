namespace ruvod.vavoz.ui;

/// <summary>
/// What a program adds to the framework: it hears of events by their ids, and gives its own objects numbers under which they
/// are stored.
/// </summary>
public class CommonControl
{
    static int makeId_;

    public static readonly Id EVT_HIDDEN = RegistId(), EVT_SLEEP = RegistId(), EVT_BROWSER = RegistId(), EVT_EXIT = RegistId(), EVT_RESUME = RegistId();

    public static Id RegistId() => new(++makeId_, typeof(CommonControl));

    public static void DoEvent(Id evtId, int value, string? key1 = null, object? value1 = null, string? key2 = null, object? value2 = null,
        string? key3 = null, object? value3 = null)
    {
        var param = new Dictionary<string, object?>();
        if (key1 != null) param[key1] = value1;
        if (key2 != null) param[key2] = value2;
        if (key3 != null) param[key3] = value3;
        DoEvent(evtId, value, param);
    }

    public static void DoEvent(Id evtId, int value, Dictionary<string, object?> param) =>
        IApplication.GetCurrentApp().GetCommonControl().OnEvent(evtId, value, param);

    protected virtual void OnEvent(Id evtId, int value, Dictionary<string, object?> param) { }

    /// <summary>−1 for what isn't stored.</summary>
    public virtual int ToId<T>(T data) where T : class => -1;
    public virtual T? FromId<T>(int id) where T : class => null;
}
