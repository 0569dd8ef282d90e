/*
 * Finishes an update in three steps: Publish turns the collected task events into the list to be
 * told, Dispatch hands them out one by one, and Close empties the input records and lets delayed
 * input in. The lists of touched components are brought up to date before anyone is told, so
 * receivers can already query the new state. DoBegin and the component events must have run before
 * DoEnd, since leaves and holds are worked out from taskBuffer_ and the point lists.
 */
namespace ruvod.vavoz.surface;

// The end of an update: what is touched now follows from its events, and whoever wants them is told.
public partial class SurfaceBase
{
    /// <summary>What is left of an update in which fingers pinch.</summary>
    const int KeptBesidePinch = 1 << TouchEvent.TYPE_LEAVE | 1 << TouchEvent.TYPE_LOST | 1 << TouchEvent.TYPE_CANCEL
        | 1 << TouchEvent.TYPE_PINCH_START | 1 << TouchEvent.TYPE_PINCH;

    /// <summary>What ends <see cref="touchCancelOnce"/>.</summary>
    const int EndsCancel = 1 << TouchEvent.TYPE_DOWN | 1 << TouchEvent.TYPE_LEAVE | 1 << TouchEvent.TYPE_CANCEL;

    /// <summary>
    /// In order of registration; FindHook searches from the end, so a later hook of the same form
    /// wins.
    /// </summary>
    readonly List<TouchEventHook> touchEventHooks_ = [];

    /// <summary>Events are dropped until a touch goes down, leaves or is cancelled.</summary>
    public bool touchCancelOnce;

    /// <summary>Receives every event that nothing else took.</summary>
    public abstract void OnTouchEvent(TouchEvent e);

    /// <summary>While the form is on top, the method sees each event before the surface does.</summary>
    public void RegistTouchEventHook(FormBase form, OnTouchEventDelegate method) => touchEventHooks_.Add(new(form, method));
    /// <summary>
    /// Removes all hooks of the form. A Dispatch under way has already chosen its hook and goes on
    /// using it.
    /// </summary>
    public void UnregistTouchEventHook(FormBase form) => touchEventHooks_.RemoveAll(hook => hook.form_ == form);

    /// <summary>Tells the update's events and makes ready for the next one, whatever the receivers do.</summary>
    public virtual void DoEnd()
    {
        // If a receiver throws, Close must still run: with lock_ left set, new input would only
        // pile up in delay_.
        try
        {
            Publish();
            Dispatch();
        }
        finally
        {
            Close();
        }
    }

    void Publish()
    {
        // Both are read before they change. ClearTouchEvent sets the counter to 2, so the clearing
        // update and the one after it ignore input, and the third is normal again.
        bool cleared = clearTouchEvent_, ignored = invalidTouchFrames_ > 0;
        clearTouchEvent_ = false;
        if (cleared) EndTouches();
        if (ignored)
        {
            invalidTouchFrames_--;
            last_.Clear();
            if (!cleared) touchEvents_.RemoveAllElements();
        }
        // Events before this index are cancels from DoBegin or the result of EndTouches; holds go
        // behind them.
        int firstNew = touchEvents_.Size();
        if (!ignored)
        {
            if (!last_.IsEmpty()) UpdateTouches();
            PublishTasks();
        }
        AddHolds(firstNew);

        // Without input the last known place is used, so the holds of a resting pointer still
        // carry coordinates.
        var place = last_.IsEmpty() ? last2_ : last_;
        if (place.IsEmpty()) return;
        foreach (var e in touchEvents_)
            if (e.type != TouchEvent.TYPE_CANCEL) Stamp(e, place);
    }

    void EndTouches()
    {
        // Leaves are worked out from the point lists, so they must be added before the lists are
        // emptied.
        AddLeaves();
        ForgetTouches();
        touchEvents_.RemoveAllElements();
        foreach (var e in taskBuffer_) touchEvents_.AddElement(e);
    }

    /// <summary>What is touched follows from this update's events.</summary>
    void UpdateTouches()
    {
        // Needs the old list of touched components, which the next step empties.
        AddLeaves();
        lastTouchList_.RemoveAllElements();
        int x = LocalX(last_.x), y = LocalY(last_.y);
        foreach (var component in components_)
            if (IsTouched(component)) lastTouchList_.AddElement(CreateTouchPoint(component.GetKey(), x, y, component));
        // Runs backwards because removing a point shifts those behind it.
        for (int i = startTouchList_.Size() - 1; i >= 0; i--)
            if (FindPoint(lastTouchList_, startTouchList_.ElementAt(i).key) == null) startTouchList_.RemoveElementAt(i);
        // The start of a pinch is told once; TrackPinch sets this again when two pointers come
        // together anew.
        pinchStart_ = false;

        touch_ = last_.action is MotionEvent.ACTION_DOWN or MotionEvent.ACTION_MOVE;
        if (!touch_) ForgetTouches();
    }

    void PublishTasks()
    {
        bool pinches = false;
        // One pinch on any component thins out the events of all. UpdateTouches has already read
        // the full buffer, so dropped events still count as touches.
        foreach (var e in taskBuffer_) pinches |= e.type is TouchEvent.TYPE_PINCH_START or TouchEvent.TYPE_PINCH;
        foreach (var e in taskBuffer_)
            if (!pinches || (KeptBesidePinch >> e.type & 1) != 0) touchEvents_.AddElement(e);
    }

    bool IsTouched(TouchComponent component)
    {
        // Compares objects, while AddLeaves compares keys.
        foreach (var e in taskBuffer_)
            if (e.component == component && e.IsPositive()) return true;
        return false;
    }

    /// <summary>Touched components that got no sign of it in this update are left.</summary>
    void AddLeaves()
    {
        for (int i = lastTouchList_.Size() - 1; i >= 0; i--)
        {
            long key = lastTouchList_.ElementAt(i).key;
            // The component's last event decides, as an earlier one may be outdated; −1 means it
            // got none.
            int last = taskBuffer_.Size() - 1;
            while (last >= 0 && taskBuffer_.ElementAt(last).component.GetKey() != key) last--;
            if ((last >= 0 && taskBuffer_.ElementAt(last).IsPositive()) || FindComponent(key) is not { } component) continue;
            // With one event in the buffer, for another component, last ends at −1: the leave goes
            // to index 1 and the lost event to index 2.
            int place = last < 0 ? taskBuffer_.Size() : last + 1;
            taskBuffer_.InsertElementAt(CreateTouchEvent(TouchEvent.TYPE_LEAVE, component), place);
            if (FindPoint(startTouchList_, key) != null)
                taskBuffer_.InsertElementAt(CreateTouchEvent(TouchEvent.TYPE_LOST, component), place + 1);
        }
    }

    /// <summary>Every update tells of each touched component that it is still touched.</summary>
    void AddHolds(int firstNew)
    {
        foreach (var point in lastTouchList_)
        {
            // Finds the first positive event of any component, and the hold goes right behind it.
            // With a cancel at 0 and a positive event at 1, the hold lands at 2; with no positive
            // event it goes to the end.
            int place = firstNew;
            while (place < touchEvents_.Size() && !touchEvents_.ElementAt(place).IsPositive()) place++;
            var hold = CreateTouchEvent(TouchEvent.TYPE_ON, FindComponent(point.key) ?? point.component);
            touchEvents_.InsertElementAt(hold, Math.Min(place + 1, touchEvents_.Size()));
        }
    }

    void Stamp(TouchEvent e, MotionEventRecord place)
    {
        (e.x, e.y) = (LocalX(place.x), LocalY(place.y));
        // A time of zero would make the speed infinite or NaN, so the speed is then left as it
        // was.
        if (place.deltaTime > 0) (e.speedX, e.speedY) = (place.deltaX / place.deltaTime, place.deltaY / place.deltaTime);
    }

    void Dispatch()
    {
        var hook = FindHook();
        while (!touchEvents_.IsEmpty())
        {
            var e = touchEvents_.ElementAt(0);
            // Taken out before it is told, so receivers may query or change the list without
            // disturbing the loop.
            touchEvents_.RemoveElementAt(0);
            if (e.component.Check(TouchOption.FLAG_CANCEL_TOUCH)) continue;
            // A callback uses the event up, whatever it does with it.
            if (e.component.option?.onTouchEvent is { } callback)
            {
                callback(e);
                continue;
            }
            // Only an explicit false stops the event; without a UIComponent the result is null and
            // it goes on.
            if (e.component.component?.DoTouchEvent(e) == false) continue;
            if (hook != null && !hook.method_(e)) continue;
            if (touchCancelOnce)
            {
                // The event that ends the cancelling is itself told.
                if ((EndsCancel >> e.type & 1) == 0) continue;
                touchCancelOnce = false;
            }
            if (e.component.id == scrollBgComponent_) OnScrollBg(e);
            else OnTouchEvent(e);
        }
    }

    /// <summary>The latest hook of the top form; those of ending forms go.</summary>
    TouchEventHook? FindHook()
    {
        var top = TopForm;
        // Backwards, so that removal is harmless and the latest hook is met first. The search
        // stops there, and older hooks of ending forms may stay for now.
        for (int i = touchEventHooks_.Count - 1; i >= 0; i--)
        {
            var hook = touchEventHooks_[i];
            if (hook.form_.formProcMode_ == FormManagerBase.MODE_FINISH) touchEventHooks_.RemoveAt(i);
            else if (hook.form_ == top) return hook;
        }
        return null;
    }

    void Close()
    {
        if (!last_.IsEmpty()) last2_.Copy(last_);
        start_.Clear();
        last_.Clear();
        // Must be unlocked before the replay, or OnReceiveTouchEvent would queue the delayed
        // events again; the records are already empty, so the first of them becomes start_.
        lock_ = false;
        for (int i = 0; i < delayNum_; i++) OnReceiveTouchEvent(delay_[i]);
        delayNum_ = 0;

        // The flag comes from the previous update: the id outlives the release by one update, in
        // which DoEvent can still compare it.
        if (delayEraseTouchDownComponentId_) touchDownComponentId_ = -1;
        var input = Machine.Current.Input;
        delayEraseTouchDownComponentId_ = touchDownComponentId_ != -1 && input.Fingers.IsEmpty && !input.Held(KeyCode.MouseLeft);
    }
}
