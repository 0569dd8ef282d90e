namespace ruvod.vavoz.ui;

// Texts and balloons drawn into a picture: they wait here until it is drawn on the screen, as sharp as all others.
public partial class Image
{
    /// <summary>Places are in the picture's own units.</summary>
    public readonly record struct TextRenderTask(string Text, float X, float Y, int Anchor, int Color, Font Font);

    public readonly record struct BalloonRenderTask(Balloon Balloon, float X, float Y);

    internal sealed class TaskList
    {
        public List<TextRenderTask> Texts { get; } = [];
        public List<BalloonRenderTask> Balloons { get; } = [];

        public void Clear() => Keep(0, 0);

        public void Keep(int texts, int balloons)
        {
            Texts.RemoveRange(texts, Texts.Count - texts);
            Balloons.RemoveRange(balloons, Balloons.Count - balloons);
        }

        /// <param name="density">Pixels a unit; the transform is in pixels.</param>
        public void Add(TaskList other, in System.Numerics.Matrix4x4 transform, float density)
        {
            foreach (var task in other.Texts)
            {
                var (x, y) = DrawList.Moved(task.X * density, task.Y * density, transform);
                Texts.Add(task with { X = x / density, Y = y / density });
            }
            foreach (var task in other.Balloons)
            {
                var (x, y) = DrawList.Moved(task.X * density, task.Y * density, transform);
                Balloons.Add(task with { X = x / density, Y = y / density });
            }
        }
    }

    /// <summary>What is shown, and what belongs to the picture that is being painted.</summary>
    TaskList shown_ = new(), painted_ = new();

    bool isPainting_;
    int ownTexts_, ownBalloons_;

    /// <summary>Are the waiting balloons drawn with the picture?</summary>
    public bool IsRenderBalloon { get; set; } = true;

    internal bool HidesTasks { get; set; }

    /// <summary>Where they are added: to a whole new picture, or to what is there.</summary>
    internal TaskList Tasks => isPainting_ ? painted_ : shown_;

    public void AddTextRenderTask(TextRenderTask task) => Tasks.Texts.Add(task);
    public void AddBalloonRenderTask(BalloonRenderTask task) => Tasks.Balloons.Add(task);

    internal void BeginTasks()
    {
        isPainting_ = true;
        painted_.Clear();
    }

    /// <summary>Without a new picture, what belonged to the last one stays.</summary>
    internal void EndTasks(bool painted)
    {
        isPainting_ = false;
        EndTouches(painted);
        if (!painted) return;
        (painted_, shown_) = (shown_, painted_);
        (ownTexts_, ownBalloons_) = (shown_.Texts.Count, shown_.Balloons.Count);
    }

    internal void MoveTasks(in System.Numerics.Matrix4x4 transform, float density)
    {
        (painted_, shown_) = (shown_, painted_);
        shown_.Clear();
        shown_.Add(painted_, transform, density);
    }

    /// <summary>Those of layers, which are shown with the picture's own, begin anew.</summary>
    internal void BeginLayerTasks() => shown_.Keep(ownTexts_, ownBalloons_);

    internal void AddLayerTasks(TaskList tasks, in System.Numerics.Matrix4x4 transform, float density) => shown_.Add(tasks, transform, density);

    readonly Font taskFont_ = new();

    /// <summary>Those in a part of the picture, which fills the place.</summary>
    internal void DrawTasks(Graphics g, RectF place, RectF part)
    {
        if (HidesTasks || (shown_.Texts.Count == 0 && shown_.Balloons.Count == 0)) return;
        float scale = Math.Min(place.Width / part.Width, place.Height / part.Height);
        int color = g.GetColor();
        g.ClipRect(place.X, place.Y, place.Width, place.Height, push: true);
        g.PushFont();
        Font.PushLocalizeSetting(false);
        try
        {
            foreach (var task in shown_.Texts)
            {
                taskFont_.Copy(task.Font);
                taskFont_.SetHeight((int)(scale * task.Font.GetHeight() + 0.01f));
                g.SetFont(taskFont_);
                g.SetColor(task.Color);
                g.DrawRaw(task.Text, X(task.X), Y(task.Y), task.Anchor);
            }
        }
        finally
        {
            Font.PopLocalizeSetting();
            g.PopFont();
        }
        try
        {
            if (!IsRenderBalloon) return;
            foreach (var task in shown_.Balloons) task.Balloon.Draw(g, X(task.X), Y(task.Y), scale, task.X, task.Y);
        }
        finally
        {
            g.SetColor(color);
            g.PopClip();
        }

        float X(float x) => place.X + scale * (x - part.X);
        float Y(float y) => place.Y + scale * (y - part.Y);
    }
}
