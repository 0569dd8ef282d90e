namespace system.tapjoy;

/// <summary>Offers that bring the game's tickets.</summary>
public class MyTapjoy() : ui.Tapjoy(SDK_KEY, OFFEREALL_NAME, log: true)
{
    const string SDK_KEY = "", OFFEREALL_NAME = "GetFreeTicket";

    public new static MyTapjoy GetInstance() => instance_ as MyTapjoy ?? new MyTapjoy();
}
