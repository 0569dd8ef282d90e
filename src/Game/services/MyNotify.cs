using ruvod.vavoz.system.notification.ui;

namespace system.notification;

/// <summary>The game schedules no notices, and has no use for what comes with one.</summary>
public class MyNotify : NotifyManager
{
    public new static MyNotify GetInstance() => (MyNotify)(instance_ ??= new MyNotify());

    protected override void OnNotify() { }

    protected override void OnReceiveValue()
    {
        for (int i = GetValuesNum() - 1; i >= 0; i--) RemoveValues([i]);
    }
}
