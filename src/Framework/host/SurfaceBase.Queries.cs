/*
 * Answers questions about touches from two sources: the point lists, which carry over from one
 * update to the next, and the events of the update in hand. The point queries compare keys or ids
 * instead of objects and count a handed-over touch that is still waiting. The event finders search
 * touchEvents_, from which Dispatch takes each event before telling it, so a receiver finds only
 * those still to come.
 */
namespace ruvod.vavoz.surface;

// Which components are touched, and what happened to them in this update.
public partial class SurfaceBase
{
    /// <summary>
    /// UpdateTouches sets this from the latest action; an update without input leaves it, so a
    /// resting pointer still counts.
    /// </summary>
    public bool IsTouch() => touch_;
    /// <summary>
    /// The live record and not a copy: Close empties it at the end of the update.
    /// </summary>
    public MotionEventRecord Last => last_;

    /// <summary>Is the component touched?</summary>
    public bool CheckTouch(int id, int value) => CheckTouch(lastTouchList_, id, value);

    /// <summary>Is one of these touched? Counts only what the current component of the form registered.</summary>
    public bool CheckTouch(int id) => CheckTouch(lastTouchList_, id);

    /// <summary>Did the touch begin on the component?</summary>
    public bool CheckFirstTouch(int id, int value) => CheckTouch(startTouchList_, id, value);
    public bool CheckFirstTouch(int id) => CheckTouch(startTouchList_, id);

    bool CheckTouch(Vector<TouchPoint> points, int id, int value)
    {
        long key = TouchComponent.GetKey(id, value);
        // A component given to TouchDown counts as touched before ProcessTouchDown has put it into
        // the lists.
        return touchDownComponent_?.GetKey() == key || FindPoint(points, key) != null;
    }

    bool CheckTouch(Vector<TouchPoint> points, int id)
    {
        // The waiting component matches by id alone, whichever UIComponent registered it.
        if (touchDownComponent_?.id == id) return true;
        foreach (var point in points)
            if (point.id == id && point.component.component == UIComponent.Current) return true;
        return false;
    }

    static TouchPoint? FindPoint(Vector<TouchPoint> points, long key)
    {
        foreach (var point in points)
            if (point.key == key) return point;
        return null;
    }

    const int AnyType = -1;

    protected TouchEvent? GetTouchEventId(int id, int type = AnyType) => FindEvent(c => c.id == id, type);
    protected TouchEvent? GetTouchEventKey(long key, int type = AnyType) => FindEvent(c => c.GetKey() == key, type);
    protected TouchEvent? GetTouchEventFlag(int flag, int type = AnyType) => FindEvent(c => c.Check(flag), type);
    protected Vector<TouchEvent> GetTouchEventsId(int id, int type = AnyType) => FindEvents(c => c.id == id, type);
    protected Vector<TouchEvent> GetTouchEventsKey(long key, int type = AnyType) => FindEvents(c => c.GetKey() == key, type);
    protected Vector<TouchEvent> GetTouchEventsFlag(int flag, int type = AnyType) => FindEvents(c => c.Check(flag), type);

    /// <summary>
    /// The first match in telling order, or null; AnyType skips the comparison of types.
    /// </summary>
    TouchEvent? FindEvent(Predicate<TouchComponent> match, int type)
    {
        foreach (var e in touchEvents_)
            if ((type == AnyType || e.type == type) && match(e.component)) return e;
        return null;
    }

    Vector<TouchEvent> FindEvents(Predicate<TouchComponent> match, int type)
    {
        // The list is new and may be empty, but its events come from the pool that DoBegin starts
        // to reuse, so they must not be kept beyond the update.
        var found = new Vector<TouchEvent>();
        foreach (var e in touchEvents_)
            if ((type == AnyType || e.type == type) && match(e.component)) found.AddElement(e);
        return found;
    }
}
