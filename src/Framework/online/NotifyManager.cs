namespace ruvod.vavoz.system.notification.ui;

public class NotifyManager
{
    public static NotifyManager? instance_ { get => Only<NotifyManager>.Value; set => Only<NotifyManager>.Value = value; }
    public bool pushEnable_;
    public void DoNotify() => throw new NotImplementedException();
    public void DoCancel() => throw new NotImplementedException();
    public void UpdateValues() => throw new NotImplementedException();
}
