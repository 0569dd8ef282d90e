using System.Runtime.InteropServices;

namespace ruvod.vavoz.surface;

// One update: the pointer's first and latest event become events of the components under it.
public partial class SurfaceBase
{
    const int ClickRadius = 15;
    const int UpdatesWithoutInputAfterClear = 2;

    /// <summary>Touches that began on a component, and components that were touched in the last update that had input.</summary>
    readonly Vector<TouchPoint> startTouchList_ = new(), lastTouchList_ = new(), touchListBuffer_ = new();

    /// <summary>This update's events: while they are collected, and when they are told.</summary>
    readonly Vector<TouchEvent> taskBuffer_ = new(), touchEvents_ = new();
    readonly Vector<TouchEvent> eventBuffer_ = new(), pinchEventBuffer_ = new();
    int eventBufferNum_, pinchEventBufferNum_;

    /// <summary>The component on which the touch went down; −1 for none.</summary>
    int touchDownComponentId_ = -1;
    bool delayEraseTouchDownComponentId_;

    /// <summary>A component that takes the touch over at the next update.</summary>
    TouchComponent? touchDownComponent_;

    /// <summary>A pad's keys stay pressed while a form comes or goes.</summary>
    protected virtual bool KeepsTouches => false;
    bool clearTouchEvent_;
    int invalidTouchFrames_;
    internal bool touch_;

    /// <summary>Where the pointer was last, in units.</summary>
    public int lastTouchX, lastTouchY;

    /// <summary>Ends all touches at the next update.</summary>
    internal void ClearTouchEvent()
    {
        if (KeepsTouches) return;
        clearTouchEvent_ = true;
        invalidTouchFrames_ = UpdatesWithoutInputAfterClear;
    }

    /// <summary>Nobody is told: another pointer takes over.</summary>
    internal void ForgetTouches()
    {
        startTouchList_.RemoveAllElements();
        lastTouchList_.RemoveAllElements();
    }

    /// <summary>Hands the touch over to the first component with this id.</summary>
    public void TouchDown(int componentId)
    {
        if (GetComponentId(componentId) is { } component) touchDownComponent_ = new(component);
    }

    public virtual void DoBegin()
    {
        lock_ = true;
        touchEvents_.RemoveAllElements();
        taskBuffer_.RemoveAllElements();
        eventBufferNum_ = pinchEventBufferNum_ = 0;
        CancelGone(startTouchList_);
        CancelGone(lastTouchList_);
        TouchComponent.SortByPriority(CollectionsMarshal.AsSpan((List<TouchComponent>)components_.List()));
        if (!last_.IsEmpty()) (lastTouchX, lastTouchY) = (LocalX(last_.x), LocalY(last_.y));
    }

    /// <summary>Touches whose components are all gone end. As long as one of them is still there, all stay.</summary>
    void CancelGone(Vector<TouchPoint> points)
    {
        foreach (var point in points)
            if (FindComponent(point.key) != null) return;
        for (int i = points.Size() - 1; i >= 0; i--)
        {
            touchEvents_.AddElement(CreateTouchEvent(TouchEvent.TYPE_CANCEL, points.ElementAt(i).component));
            points.RemoveElementAt(i);
        }
    }

    internal void ProcessTouchDown()
    {
        if (touchDownComponent_ is not { } component) return;
        touchDownComponent_ = null;
        var place = last_.IsEmpty() ? last2_ : last_;
        var (x, y) = place.IsEmpty() ? (0, 0) : (LocalX(place.x), LocalY(place.y));
        Add(TouchEvent.TYPE_ENTER, component);
        Add(TouchEvent.TYPE_DOWN, component);
        BeginTouch(component, x, y);
        // A pointer that rests tells nothing more: the component is touched from now on.
        if (last_.IsEmpty()) lastTouchList_.AddElement(CreateTouchPoint(component.GetKey(), x, y, component));
    }

    void BeginTouch(TouchComponent component, int x, int y)
    {
        touchDownComponentId_ = component.id;
        startTouchList_.AddElement(CreateTouchPoint(component.GetKey(), x, y, component));
    }

    /// <summary>The events of one component. True when it has used the pointer up.</summary>
    public virtual bool DoEvent(TouchComponent component)
    {
        if (last_.IsEmpty()) return false;
        int x = LocalX(last_.x), y = LocalY(last_.y), action = last_.action;
        if (!component.Contains(x, y)) return false;
        if (action != MotionEvent.ACTION_DOWN && component.Check(TouchOption.FLAG_SAME_ID)
            && touchDownComponentId_ != -1 && touchDownComponentId_ != component.id) return false;

        int firstOwn = taskBuffer_.Size();
        bool wasTouched = FindPoint(lastTouchList_, component.GetKey()) != null;
        var start = FindPoint(startTouchList_, component.GetKey());
        switch (action)
        {
            case MotionEvent.ACTION_DOWN when !wasTouched:
                Add(TouchEvent.TYPE_ENTER, component);
                if (start != null) break;
                Add(TouchEvent.TYPE_DOWN, component);
                BeginTouch(component, x, y);
                break;
            case MotionEvent.ACTION_MOVE:
                if (wasTouched) AddMove(component, start, x, y);
                else EnterMoving(component, start, x, y);
                break;
            case MotionEvent.ACTION_UP:
                if (wasTouched) Release(component, start, x, y);
                else ReleaseAtOnce(component);
                break;
        }
        AddPinch(component, firstOwn);
        return !component.Check(TouchOption.FLAG_THROUGH);
    }

    void AddMove(TouchComponent component, TouchPoint? start, int x, int y)
    {
        if (start == null) Add(TouchEvent.TYPE_MOVE, component);
        else AddDrag(component, start, x, y);
    }

    void EnterMoving(TouchComponent component, TouchPoint? start, int x, int y)
    {
        Add(TouchEvent.TYPE_ENTER, component);
        if (!WentDownOn(component)) return;
        Add(TouchEvent.TYPE_DOWN, component);
        var drag = Add(TouchEvent.TYPE_DRAG, component);
        (drag.dx, drag.dy) = (x - LocalX(start_.x), y - LocalY(start_.y));
        if (start != null) startTouchList_.RemoveElement(start);
        BeginTouch(component, x, y);
    }

    void Release(TouchComponent component, TouchPoint? start, int x, int y)
    {
        if (start != null)
        {
            float dx = start.x - x, dy = start.y - y;
            if (dx * dx + dy * dy < ClickRadius * ClickRadius) Add(TouchEvent.TYPE_CLICK, component);
            else AddDrag(component, start, x, y);
        }
        Add(TouchEvent.TYPE_UP, component);
    }

    /// <summary>The pointer came and went within one update.</summary>
    void ReleaseAtOnce(TouchComponent component)
    {
        bool clicked = WentDownOn(component);
        Add(clicked ? TouchEvent.TYPE_DOWN : TouchEvent.TYPE_ENTER, component);
        if (clicked)
        {
            touchDownComponentId_ = component.id;
            Add(TouchEvent.TYPE_CLICK, component);
        }
        Add(TouchEvent.TYPE_UP, component);
        Add(TouchEvent.TYPE_LEAVE, component);
        if (clicked) Add(TouchEvent.TYPE_LOST, component);
    }

    /// <summary>Did the pointer go down on the component within this update?</summary>
    bool WentDownOn(TouchComponent component) =>
        start_.action == MotionEvent.ACTION_DOWN && component.Contains(LocalX(start_.x), LocalY(start_.y));

    /// <summary>The first component under both fingers gets the pinch, behind its own events that say it is touched.</summary>
    void AddPinch(TouchComponent component, int place)
    {
        if (pinchDistance_ == 0) return;
        foreach (int[] point in pinchStartPoint_)
            if (!component.Contains(LocalX(point[0]), LocalY(point[1]))) return;
        while (place < taskBuffer_.Size() && taskBuffer_.ElementAt(place).IsPositive()) place++;
        if (pinchStart_) taskBuffer_.InsertElementAt(CreatePinch(TouchEvent.TYPE_PINCH_START, component), place++);
        var pinch = CreatePinch(TouchEvent.TYPE_PINCH, component);
        pinch.pinch = (int)((double)pinchDistance_ / (scaleRatio_ / 100));
        taskBuffer_.InsertElementAt(pinch, place);
        pinchDistance_ = 0;
    }

    TouchEvent CreatePinch(int type, TouchComponent component)
    {
        var e = CreateTouchEvent(type, component);
        for (int i = 0; i < 2; i++) pinchStartPoint_[i].CopyTo(e.pinchPointBegin_![i], 0);
        CopyPinchPointers(e.pinchPointNow_!);
        return e;
    }

    TouchEvent Add(int type, TouchComponent component)
    {
        var e = CreateTouchEvent(type, component);
        taskBuffer_.AddElement(e);
        return e;
    }

    protected TouchEvent CreateTouchEvent(int type, TouchComponent component)
    {
        TouchEvent e;
        if (type is TouchEvent.TYPE_PINCH_START or TouchEvent.TYPE_PINCH)
        {
            e = Take(pinchEventBuffer_, ref pinchEventBufferNum_);
            e.pinchPointBegin_ ??= [new int[2], new int[2]];
            e.pinchPointNow_ ??= [new int[2], new int[2]];
        }
        else e = Take(eventBuffer_, ref eventBufferNum_);
        e.Init();
        (e.type, e.component) = (type, component);
        return e;
    }

    static TouchEvent Take(Vector<TouchEvent> pool, ref int used)
    {
        if (used == pool.Size()) pool.AddElement(new());
        return pool.ElementAt(used++);
    }

    TouchPoint CreateTouchPoint(long key, float x, float y, TouchComponent component)
    {
        TouchPoint? point = null;
        foreach (var candidate in touchListBuffer_)
        {
            if (startTouchList_.Contains(candidate) || lastTouchList_.Contains(candidate)) continue;
            point = candidate;
            break;
        }
        if (point == null) touchListBuffer_.AddElement(point = new());
        point.Init(key, x, y, component);
        return point;
    }
}
