namespace ruvod.vavoz.ui;

// Mouse, wheel and fingers become motion events, which every surface gets.
public partial class Canvas
{
    const int WheelScrolls = 1, WheelZooms = 2;
    const int WheelUpDown = 1;

    /// <summary>The wheel's pinch: the second pointer's place, how far a full turn moves it, and when it is over.</summary>
    const int PinchWidth = 500, PinchMargin = 200, PinchPerWheel = 200;
    const long PinchRest = 500;

    /// <summary>What a finger meant before the program stood is not for the program.</summary>
    const int FramesWithoutFingers = 11;
    const int CancellingFingers = 3;

    // One event for each kind: they live only while they are delivered.
    readonly MotionEvent mouseEvent_ = new(MotionEvent.ACTION_UP, [0], new float[2], null, isMousePointer: true);
    readonly MotionEvent pinchEvent_ = new(MotionEvent.ACTION_UP, [0, 1], new float[4], null, isMousePointer: true);

    bool mouseDown_, onMousePinch_;

    /// <summary>The next latch has no need to ask the mouse.</summary>
    bool mousePolled_;
    float mouseX_, mouseY_;
    long onMousePinchTime_;

    /// <summary>The keys were cleared: fingers are ignored until all are lifted.</summary>
    bool invalidTouch_;

    /// <summary>Three fingers cancelled everything: the host ends it when all are lifted.</summary>
    internal bool touchCancel_;

    /// <summary>Last place of each finger, to tell the speed of slow ones.</summary>
    readonly Dictionary<int, (float X, float Y)> onTouchPointer_ = [];

    public static (float X, float Y) MousePlace => (Machine.Current.Input.X, Machine.Current.Input.Y);

    /// <summary>The touches that arrive now are the wheel's two fingers, which nobody has put down.</summary>
    public bool PinchesByWheel => onMousePinch_;

    /// <summary>1: the wheel scrolls, 2: it zooms, as it does over a form that shows a picture of the map alone.</summary>
    public int GetMouseWheelMode()
    {
        int asked = FirstSurface?.GetMouseWheelMode() ?? 0;
        if (asked is WheelScrolls or WheelZooms) return asked;
        if (FormManagerBase.instance_ is not { } manager || manager.GetFormsNum() != 1) return WheelScrolls;
        var form = manager.GetForm(0);
        foreach (var offscreen in Offscreen.offscreenList_)
            if (offscreen.GetLayout?.Target == form) return WheelZooms;
        foreach (var component in form.Components)
            if (component.GetType().Name == "WorldComponent") return WheelZooms;
        return WheelScrolls;
    }

    /// <summary>Is this point of the screen on the first surface?</summary>
    public bool CheckInGameView(float x, float y) =>
        FirstSurface is { } view && x >= view.GetX() && x < view.GetX() + view.GetWidth() && y >= view.GetY() && y < view.GetY() + view.GetHeight();

    /// <summary>The device is in use when it points at the game; beside it, it counts only as long as nothing else did.</summary>
    internal void NoteDevice(InputDevices device, float x, float y)
    {
        if (CheckInGameView(x, y)) lastInputDeviceWork_ = device;
        else if (lastInputDeviceWork_ == InputDevices.Unknown) lastInputDeviceWork_ = InputDevices.Keyboard;
    }

    /// <summary>Hands it to all surfaces.</summary>
    public bool OnTouchEvent(MotionEvent evt)
    {
        for (int i = Surfaces.Size() - 1; i >= 0; i--) Surfaces.ElementAt(i).OnReceiveTouchEvent(evt);
        return true;
    }

    /// <summary>Turns the mouse into touches. Called before the surfaces tell theirs, or a click would wait for the next frame.</summary>
    internal void PollMouse()
    {
        mousePolled_ = true;
        if (PaintTool.HasMouse) return;
        if (!mouseDown_) cursorTouches_ = IsTouching && !Machine.Current.Input.LostController;
        var (x, y, left, right) = GetPointer();
        if (mouseDown_ && cursorTouches_ && Machine.Current.Input.LostController)
        {
            // Nobody let go: an ended touch would confirm what lies under it.
            SendMouse(MotionEvent.ACTION_CANCEL, x, y, false);
            mouseDown_ = false;
            return;
        }
        IApplication.instance_?.Tools?.TimeSkip.Update(right, Machine.Current.Clock.ElapsedMs, FormManagerBase.instance_?.GetTopForm());
        if ((left || right) && !cursorTouches_) NoteDevice(InputDevices.Mouse, x, y);
        bool rightClick = right && surfaceManager_?.CheckTouchRightComponent((int)x, (int)y) == true;
        if (left || right) ForgetPinch();
        if (left || rightClick) TouchByMouse(x, y, rightClick);
        else
        {
            if (mouseDown_) SendMouse(MotionEvent.ACTION_UP, x, y, false);
            mouseDown_ = false;
            if (!right) PinchByWheel(GetMouseWheelMode() == WheelZooms ? KInput.wheel_ + PollStickWheel() : 0);
        }
    }

    /// <summary>Begins a touch, or moves it.</summary>
    void TouchByMouse(float x, float y, bool rightClick)
    {
        if (!mouseDown_)
        {
            AddTouchEffect(x, y);
            SendMouse(MotionEvent.ACTION_DOWN, x, y, rightClick);
        }
        else if ((int)(x - mouseX_) != 0 || (int)(y - mouseY_) != 0)
            SendMouse(MotionEvent.ACTION_MOVE, x, y, rightClick);
        mouseDown_ = true;
    }

    /// <summary>A pressed button is more than the wheel's pinch.</summary>
    void ForgetPinch()
    {
        if (!onMousePinch_) return;
        onMousePinch_ = false;
        foreach (var surface in Surfaces) surface.ForgetTouches();
    }

    void SendMouse(int action, float x, float y, bool rightClick)
    {
        (mouseX_, mouseY_) = (x, y);
        (mouseEvent_.action, mouseEvent_.isRightClick) = (action, rightClick);
        (mouseEvent_.pointerPos[0], mouseEvent_.pointerPos[1]) = (x, y);
        OnTouchEvent(mouseEvent_);
    }

    /// <summary>Where the wheel zooms it plays two fingers on the view: one at its left edge, one that moves with the wheel.</summary>
    void PinchByWheel(float wheel)
    {
        long now = JSystem.CurrentTimeMillis();
        if (wheel == 0)
        {
            if (!onMousePinch_ || now - onMousePinchTime_ < PinchRest) return;
            onMousePinch_ = false;
            SendPinch(MotionEvent.ACTION_POINTER_2_UP);
            return;
        }

        float[] place = pinchEvent_.pointerPos;
        if (!onMousePinch_)
        {
            onMousePinch_ = true;
            var (left, width) = FirstSurface is { } view ? (view.GetX(), view.GetWidth()) : (0, Machine.Current.Width);
            int middle = Machine.Current.Height / 2;
            (place[0], place[1], place[3]) = (left, middle, middle);
            place[2] = left + (PinchWidth < width - PinchMargin ? PinchWidth : width - PinchMargin - 1);
            SendMouse(MotionEvent.ACTION_DOWN, place[0], place[1], false);
            SendPinch(MotionEvent.ACTION_POINTER_2_DOWN);
        }
        place[2] = Math.Max(place[0], place[2] + wheel * PinchPerWheel);
        SendPinch(MotionEvent.ACTION_MOVE);
        onMousePinchTime_ = now;
    }

    void SendPinch(int action)
    {
        pinchEvent_.action = action;
        OnTouchEvent(pinchEvent_);
    }

    /// <summary>Tells the surfaces what the fingers did in this frame.</summary>
    public void OnInputUpdate()
    {
        var fingers = Machine.Current.Input.Fingers;
        if (fingers.IsEmpty || invalidTouch_ || touchCancel_ || IApplication.TotalFrames < FramesWithoutFingers) return;
        touchCancel_ = Config.DEBUG && fingers.Length >= CancellingFingers;
        if (touchCancel_)
        {
            foreach (var finger in fingers) onTouchPointer_.Remove(finger.Id);
            SendFingers(MotionEvent.ACTION_CANCEL, [.. fingers.ToArray().Where(finger => finger.Phase != FingerPhase.Began)]);
        }
        else SendByPhase(fingers);
    }

    void SendByPhase(ReadOnlySpan<Finger> fingers)
    {
        List<Finger> downs = [], moves = [], ups = [], cancels = [];
        foreach (var finger in fingers)
        {
            var moved = Smooth(finger);
            switch (finger.Phase)
            {
                case FingerPhase.Began: downs.Add(moved); break;
                case FingerPhase.Moved: moves.Add(moved); break;
                case FingerPhase.Ended: ups.Add(moved); break;
                case FingerPhase.Cancelled: cancels.Add(moved); break;
            }
        }

        // The first finger goes down and up by itself, unless others move meanwhile.
        bool alone = moves.Count == 0;
        if (alone && downs.Count > 0)
        {
            AddTouchEffect(downs[0].X, downs[0].Y);
            SendFingers(MotionEvent.ACTION_DOWN, downs[..1]);
            downs.RemoveAt(0);
        }
        SendFingers(MotionEvent.ACTION_POINTER_DOWN | IdBits(downs), downs);
        SendFingers(MotionEvent.ACTION_MOVE, moves);
        SendFingers(MotionEvent.ACTION_CANCEL, cancels);
        var others = alone && ups.Count > 0 ? ups[1..] : ups;
        SendFingers(MotionEvent.ACTION_POINTER_UP | IdBits(others), others);
        if (others.Count < ups.Count) SendFingers(MotionEvent.ACTION_UP, ups[..1]);
    }

    /// <summary>A finger that crept less than a pixel in this frame tells how far it came since its last report.</summary>
    Finger Smooth(Finger finger)
    {
        if (finger.Phase == FingerPhase.Began) onTouchPointer_.Remove(finger.Id);
        var last = onTouchPointer_.GetValueOrDefault(finger.Id, (finger.X, finger.Y));
        if (finger.Phase is FingerPhase.Ended or FingerPhase.Cancelled) onTouchPointer_.Remove(finger.Id);
        else onTouchPointer_[finger.Id] = (finger.X, finger.Y);
        if (finger.DX * finger.DX + finger.DY * finger.DY >= 1) return finger;
        return finger with { DX = (finger.X - last.X) * finger.Seconds, DY = (finger.Y - last.Y) * finger.Seconds };
    }

    static int IdBits(List<Finger> fingers)
    {
        const int FirstIdBit = 8, Ids = 24;
        int bits = 0;
        foreach (var finger in fingers)
            if (finger.Id < Ids) bits |= 1 << FirstIdBit + finger.Id;
        return bits;
    }

    void SendFingers(int action, List<Finger> fingers)
    {
        if (fingers.Count == 0) return;
        OnTouchEvent(new MotionEvent(
            action,
            [.. fingers.Select(finger => finger.Id)],
            [.. fingers.SelectMany(finger => new float[] { (int)finger.X, (int)finger.Y })],
            [.. fingers.SelectMany(finger => new[] { finger.DX, finger.DY, finger.Seconds })],
            isMousePointer: false));
    }

    /// <summary>Fingers that the system took away in this frame are gone for the surfaces too.</summary>
    void CancelFingers()
    {
        List<Finger> cancelled = [];
        foreach (var finger in Machine.Current.Input.Fingers)
            if (finger.Phase == FingerPhase.Cancelled && onTouchPointer_.Remove(finger.Id)) cancelled.Add(finger with { DX = 0, DY = 0, Seconds = 0 });
        SendFingers(MotionEvent.ACTION_CANCEL, cancelled);
    }
}
