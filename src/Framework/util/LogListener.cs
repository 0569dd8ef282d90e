namespace ruvod.vavoz.util;

public interface LogListener
{
    void OnRecvLog(string? log);
}
