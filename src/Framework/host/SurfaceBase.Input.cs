namespace ruvod.vavoz.surface;

// What the pointer and the fingers did since the last update: the first and the latest event, and the pinch between them.
public partial class SurfaceBase
{
    readonly MotionEventRecord received_ = new(), start_ = new(), last_ = new();

    /// <summary>The latest event of the last update that had one.</summary>
    readonly MotionEventRecord last2_ = new();

    /// <summary>Events that arrived while an update was judged: they belong to the next one.</summary>
    MotionEventRecord[] delay_ = [];
    int delayNum_;
    bool lock_;

    struct PinchPointer
    {
        public int X, Y;
        public bool Down;
    }

    readonly PinchPointer[] pinchPointer_ = new PinchPointer[2];
    readonly int[][] pinchStartPoint_ = [new int[2], new int[2]];
    int pinchDistance_;
    bool pinchStart_;

    public virtual void OnReceiveTouchEvent(MotionEvent evt)
    {
        received_.Copy(evt);
        OnReceiveTouchEvent(received_);
    }

    public void OnReceiveTouchEvent(MotionEventRecord evt)
    {
        if (lock_)
        {
            if (delayNum_ == delay_.Length) delay_ = [.. delay_, new()];
            delay_[delayNum_++].Copy(evt);
            return;
        }
        if (start_.IsEmpty()) start_.Copy(evt);
        last_.Copy(evt);
        TrackPinch(evt);
    }

    void TrackPinch(MotionEventRecord evt)
    {
        int? before = PinchLength();
        pinchPointer_[0].Down = pinchPointer_[1].Down = false;
        if (evt.action is not (MotionEvent.ACTION_CANCEL or MotionEvent.ACTION_OUTSIDE))
            for (int i = 0; i < Math.Min(evt.pointerCount, 2); i++)
                if (IsPinching(evt.GetPointerId(i), evt.action))
                    pinchPointer_[i] = new() { X = (int)evt.GetX(i), Y = (int)evt.GetY(i), Down = true };

        if (PinchLength() is not { } now) pinchDistance_ = 0;
        else if (before is { } length) pinchDistance_ += now - length;
        else
        {
            CopyPinchPointers(pinchStartPoint_);
            pinchStart_ = true;
            pinchDistance_ = 0;
        }
    }

    /// <summary>Only the first two pointers pinch, and not while one goes up.</summary>
    static bool IsPinching(int pointerId, int action) => pointerId switch
    {
        0 => (action & MotionEvent.ACTION_POINTER_1_UP) != MotionEvent.ACTION_POINTER_1_UP,
        1 => (action & MotionEvent.ACTION_POINTER_2_UP) != MotionEvent.ACTION_POINTER_2_UP,
        _ => false,
    };

    int? PinchLength()
    {
        if (!pinchPointer_[0].Down || !pinchPointer_[1].Down) return null;
        long dx = pinchPointer_[1].X - pinchPointer_[0].X, dy = pinchPointer_[1].Y - pinchPointer_[0].Y;
        return (int)Math.Sqrt(dx * dx + dy * dy);
    }

    void CopyPinchPointers(int[][] points)
    {
        for (int i = 0; i < 2; i++) (points[i][0], points[i][1]) = (pinchPointer_[i].X, pinchPointer_[i].Y);
    }
}
