namespace java.util;

/// <summary>A point in time.</summary>
public class JDate
{
    public static readonly DateTime UNIX_TIME = DateTime.UnixEpoch;

    DateTime date_;

    public JDate() => date_ = UNIX_TIME.AddMilliseconds(JSystem.CurrentTimeMillis());
    public JDate(long date) => SetTime(date);
    public JDate(DateTime date) => SetTime(date);

    public long GetTime() => (date_ - UNIX_TIME).Ticks / TimeSpan.TicksPerMillisecond;
    public void SetTime(long time) => date_ = UNIX_TIME.AddMilliseconds(time);
    public void SetTime(DateTime date) => date_ = date.ToUniversalTime();
    public DateTime GetDateTime() => date_;
    public JDate Clone() => new(date_);
    public override bool Equals(object? obj) => obj is JDate other && other.GetTime() == GetTime();
    public override int GetHashCode() => date_.GetHashCode();
}
