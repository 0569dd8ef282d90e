/*
 * Holds the data that a surface keeps between calls: copies of motion events, the points where
 * components are touched, and the hooks of forms. Motion records are overwritten in place and use
 * an action of −1 as their empty mark, so IsEmpty has to be asked before the other fields mean
 * anything. Touch points are likewise refilled through Init when the surface takes them from its
 * buffer.
 */
namespace ruvod.vavoz.surface;

public partial class SurfaceBase
{
    /// <summary>A surface's own copy of a motion event; its arrays are used again.</summary>
    public class MotionEventRecord
    {
        const int Empty = -1;

        public int action = Empty;

        /// <summary>The first pointer.</summary>
        public float x, y;
        public float deltaX, deltaY, deltaTime;
        public int pointerCount;
        /// <summary>
        /// One id per pointer, beside two numbers per pointer in pointerPos and three in
        /// pointerDelta.
        /// </summary>
        public int[] pointerIds = [];
        public float[] pointerPos = [], pointerDelta = [];
        public bool isMousePointer, isRightClick;

        public bool IsEmpty() => action == Empty;
        /// <summary>
        /// Only the action is reset; coordinates and arrays keep their old contents until the next
        /// Copy.
        /// </summary>
        public void Clear() => action = Empty;

        public void Copy(MotionEvent evt)
        {
            (action, isMousePointer, isRightClick) = (evt.action, evt.isMousePointer, evt.isRightClick);
            (x, y) = (evt.GetX(), evt.GetY());
            (deltaX, deltaY, deltaTime) = (evt.GetDeltaX(), evt.GetDeltaY(), evt.GetDeltaTime());
            // The arrays must have their new size before anything is copied: CopyTo throws when
            // the target is too short.
            Resize(evt.GetPointerCount());
            evt.pointerIds.CopyTo(pointerIds, 0);
            Array.Copy(evt.pointerPos, pointerPos, pointerPos.Length);
            // Without deltas the array is zeroed, or a reused one would still show the previous
            // event's movement.
            if (evt.pointerDelta == null) Array.Clear(pointerDelta);
            else Array.Copy(evt.pointerDelta, pointerDelta, pointerDelta.Length);
        }

        public void Copy(MotionEventRecord evt)
        {
            (action, isMousePointer, isRightClick) = (evt.action, evt.isMousePointer, evt.isRightClick);
            (x, y, deltaX, deltaY, deltaTime) = (evt.x, evt.y, evt.deltaX, evt.deltaY, evt.deltaTime);
            // Contents are copied, not array references, so a delayed event stays intact when
            // received_ is overwritten by the next one.
            Resize(evt.pointerCount);
            evt.pointerIds.CopyTo(pointerIds, 0);
            evt.pointerPos.CopyTo(pointerPos, 0);
            evt.pointerDelta.CopyTo(pointerDelta, 0);
        }

        void Resize(int pointers)
        {
            pointerCount = pointers;
            // An unchanged pointer count keeps the arrays, so a series of moves allocates nothing.
            // Two pointers need 2 ids, 4 positions and 6 deltas.
            if (pointerIds.Length == pointers) return;
            (pointerIds, pointerPos, pointerDelta) = (new int[pointers], new float[2 * pointers], new float[3 * pointers]);
        }

        public int GetAction() => action;
        public float GetX() => x;
        public float GetY() => y;
        public float GetDeltaX() => deltaX;
        public float GetDeltaY() => deltaY;
        public float GetDeltaTime() => deltaTime;
        public bool IsMousePointer() => isMousePointer;
        public bool IsRightClick() => isRightClick;
        public int GetPointerCount() => pointerCount;

        public int GetPointerId(int pointerIndex) => pointerIds[pointerIndex];
        /// <summary>
        /// Positions lie as x, y pairs: pointer 1 has its x at index 2 and its y at index 3.
        /// </summary>
        public float GetX(int index) => pointerPos[2 * index];
        public float GetY(int index) => pointerPos[2 * index + 1];
        /// <summary>
        /// Deltas lie in threes, x, y and time: pointer 1 uses the indices 3, 4 and 5.
        /// </summary>
        public float GetDeltaX(int index) => pointerDelta[3 * index];
        public float GetDeltaY(int index) => pointerDelta[3 * index + 1];
        public float GetDeltaTime(int index) => pointerDelta[3 * index + 2];
    }

    /// <summary>A component is being touched: since where, and from where grid steps are counted.</summary>
    public class TouchPoint
    {
        public long key;
        public int id, value;
        public float x, y, dragBaseX, dragBaseY;
        public TouchComponent component = null!;

        /// <summary>
        /// Sets every field, because the point may have served another touch before. The drag base
        /// begins at the starting place.
        /// </summary>
        internal void Init(long key, float x, float y, TouchComponent component)
        {
            this.key = key;
            (id, value) = (TouchComponent.GetId(key), TouchComponent.GetValue(key));
            (this.x, this.y, dragBaseX, dragBaseY) = (x, y, x, y);
            this.component = component;
        }
    }

    /// <summary>Answers false when it has used the event up.</summary>
    public delegate bool OnTouchEventDelegate(TouchEvent e);

    /// <summary>A form that sees the surface's events before the surface does.</summary>
    public class TouchEventHook(FormBase form, OnTouchEventDelegate method)
    {
        /// <summary>
        /// Compared by reference, both to find the hook of the top form and to unregister it.
        /// </summary>
        public readonly FormBase form_ = form;
        public readonly OnTouchEventDelegate method_ = method;
    }
}
