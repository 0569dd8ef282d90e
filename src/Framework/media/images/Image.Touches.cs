namespace ruvod.vavoz.ui;

// Touch areas that belong to a picture: they are there wherever, and as long as, it is drawn on the screen.
public partial class Image
{
    public sealed class TouchTask
    {
        public SurfaceBase Surface { get; }
        public TouchComponent Component { get; }

        /// <summary>The area is taken from the surface's units to the picture's pixels.</summary>
        public TouchTask(SurfaceBase surface, TouchComponent component)
        {
            (Surface, Component) = (surface, component);
            (component.x, component.y) = (Pixels(component.x), Pixels(component.y));
            (component.width, component.height) = (Pixels(component.width), Pixels(component.height));

            int Pixels(int units) => (int)(units * surface.GetScaleRatio() / 100 + 0.01f);
        }

        internal void Hold(int count)
        {
            Component.hasCount += count;
            if (Component.option != null) Component.option.hasCount += count;
        }
    }

    /// <summary>Those of the picture that is shown, and of the one that is being painted.</summary>
    List<TouchTask> touches_ = [], paintedTouches_ = [];

    public void AddTouchTask(TouchTask task)
    {
        task.Hold(1);
        (isPainting_ ? paintedTouches_ : touches_).Add(task);
    }

    /// <summary>Without a new picture, those of the last one stay.</summary>
    void EndTouches(bool painted)
    {
        if (painted) (touches_, paintedTouches_) = (paintedTouches_, touches_);
        LetTouchesGo(paintedTouches_);
    }

    static void LetTouchesGo(List<TouchTask> touches)
    {
        foreach (var task in touches) task.Hold(-1);
        touches.Clear();
    }

    /// <summary>The picture is shown with its upper left corner here.</summary>
    internal void RegisterTouches(float x, float y)
    {
        foreach (var task in touches_)
        {
            var component = task.Component;
            if (!task.Surface.ExistTouchComponent(component))
                task.Surface.AddTouchComponent(new TouchComponent(component) { x = (int)(x + component.x), y = (int)(y + component.y) });
        }
    }
}
