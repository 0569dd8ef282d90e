namespace surface;

// In lists where a wrong tap would cost something, the first tap marks a row and the second one acts.
public partial class GameView
{
    const long NothingMarked = -1;

    long markComponentKey_ = NothingMarked;

    public static void ClearMarker()
    {
        if (instance_ == null) return;
        instance_.markComponentKey_ = NothingMarked;
    }

    public static bool CheckMarker(int id, int value) => CheckMarker(TouchComponent.GetKey(id, value));
    public static bool CheckMarker(long key) => instance_?.markComponentKey_ == key;
}
