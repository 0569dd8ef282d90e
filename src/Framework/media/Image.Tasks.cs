namespace ruvod.vavoz.ui;

// Texts and balloons drawn into a picture: they wait here until it is drawn on the screen, as sharp as all others.
public partial class Image
{
    /// <summary>A text drawn into a target; it waits here until the target is drawn on the screen.</summary>
    internal readonly record struct TextRenderTask(string Text, float X, float Y, int Anchor, int Color, Font Font);

    readonly record struct BalloonRenderTask(Balloon Balloon, float X, float Y);

    List<TextRenderTask> texts_ = [], shownTexts_ = [];
    List<BalloonRenderTask> balloons_ = [], shownBalloons_ = [];

    /// <summary>Are the waiting balloons drawn with the picture?</summary>
    public bool IsRenderBalloon { get; set; } = true;

    /// <summary>A whole new picture is being painted; else what comes is added to what is there.</summary>
    bool isPainting_;

    internal void AddTextRenderTask(TextRenderTask task) => (isPainting_ ? texts_ : shownTexts_).Add(task);
    internal void AddBalloonRenderTask(Balloon balloon, float x, float y) => (isPainting_ ? balloons_ : shownBalloons_).Add(new(balloon, x, y));

    void ForgetTasks()
    {
        shownTexts_.Clear();
        shownBalloons_.Clear();
    }

    /// <summary>Balloons that wait leave this place free.</summary>
    internal void MaskBalloons(int x, int y, int width, int height)
    {
        foreach (var task in isPainting_ ? balloons_ : shownBalloons_) task.Balloon.AddMask(x, y, width, height);
    }

    internal void BeginTasks()
    {
        isPainting_ = true;
        texts_.Clear();
        balloons_.Clear();
    }

    /// <summary>Without a new picture, what belonged to the last one stays.</summary>
    internal void EndTasks(bool painted)
    {
        isPainting_ = false;
        if (!painted) return;
        (texts_, shownTexts_) = (shownTexts_, texts_);
        (balloons_, shownBalloons_) = (shownBalloons_, balloons_);
    }

    readonly Font taskFont_ = new();

    internal void DrawTasks(Graphics g, float dx, float dy, float width, float height, float sx, float sy, float swidth, float sheight)
    {
        if (shownTexts_.Count == 0 && shownBalloons_.Count == 0) return;
        float scale = Math.Min(width / swidth, height / sheight);
        int color = g.GetColor();
        g.ClipRect(dx, dy, width, height, push: true);
        g.PushFont();
        Font.PushLocalizeSetting(false);
        try
        {
            foreach (var task in shownTexts_)
            {
                taskFont_.Copy(task.Font);
                taskFont_.SetSize((int)(scale * task.Font.GetHeight() + 0.01f), false);
                g.SetFont(taskFont_);
                g.SetColor(task.Color);
                g.DrawRaw(task.Text, dx + scale * (task.X - sx), dy + scale * (task.Y - sy), task.Anchor);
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
            foreach (var task in shownBalloons_) task.Balloon.Draw(g, dx + scale * (task.X - sx), dy + scale * (task.Y - sy), scale, task.X, task.Y);
        }
        finally
        {
            g.SetColor(color);
            g.PopClip();
        }
    }
}
