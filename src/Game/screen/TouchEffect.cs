namespace surface;

/// <summary>A short animation where the player touched. Places are units of its surface, speeds units a second.</summary>
public partial class TouchEffect
{
    public const int ID_BUTTON = 0, ID_HUMAN = 2;

    const int LifeTime = 400, StepTime = 50;

    public SurfaceBase surface_ = null!;
    public float x_, y_, vx_, vy_, ax_, ay_;
    public long time_;

    /// <summary>The touched component; 0 for none.</summary>
    public long key_;
    public int id_;

    /// <summary>A <see cref="ButtonPicture"/>, a person, or nothing.</summary>
    public object? arg_;
    public long lastFrameTime_;

    static long Now => Machine.Current.Clock.ElapsedMs;

    public TouchEffect() { }

    public void Init(SurfaceBase surface, int id, float x, float y, TouchComponent? component, object? arg = null)
    {
        (surface_, id_, x_, y_, arg_) = (surface, id, x, y, arg);
        key_ = component?.GetKey() ?? 0;
        vx_ = vy_ = ax_ = ay_ = 0;
        time_ = lastFrameTime_ = Now;
    }

    /// <summary>Moves on; true when it has ended.</summary>
    public bool Frame()
    {
        long now = Now;
        if (now - time_ >= LifeTime) return true;
        double seconds = (now - lastFrameTime_) / 1000.0;
        x_ += (float)(seconds * vx_);
        y_ += (float)(seconds * vy_);
        vx_ = Brake(vx_, seconds * ax_);
        vy_ = Brake(vy_, seconds * ay_);
        lastFrameTime_ = now;
        return false;
    }

    /// <summary>An effect that brakes stands still at last; it doesn't turn round.</summary>
    static float Brake(float speed, double change)
    {
        float changed = (float)(speed + change);
        return speed >= 0 == changed >= 0 ? changed : 0;
    }

    public void Draw(Graphics g)
    {
        int step = (int)((Now - time_) / StepTime);
        switch (id_)
        {
            case ID_BUTTON when arg_ is ButtonPicture button:
                DrawButton(g, button, step);
                break;
            case ID_HUMAN when arg_ is Human_K human:
                DrawHuman(g, human, step);
                break;
        }
    }

    void DrawButton(Graphics g, ButtonPicture button, int step)
    {
        int strength = 160 - 18 * step;
        if (strength < 1) return;
        float ratio = surface_.scaleRatio_ / 100, grow = 2.5f * step * ratio;
        g.SetRenderMode(Graphics.OP_ADD, strength, 255 - strength);
        g.DrawScaledImage(button.Image, surface_.x_ + ratio * x_ - grow / 2, surface_.y_ + ratio * y_ - grow / 2,
            grow + ratio * button.Width, grow + ratio * button.Height,
            Round(button.SourceX), Round(button.SourceY), Round(button.SourceWidth), Round(button.SourceHeight));
        g.SetRenderMode();
    }

    static int Round(float value) => (int)(value + 0.5f);

    /// <summary>A ghost of the person grows where the map shows him.</summary>
    void DrawHuman(Graphics g, Human_K human, int step)
    {
        const int aboveFeet = 10;
        int strength = 128 - 15 * step;
        if (strength < 1) return;
        int[] place = Camera.ConvertGlobalToCamera(human.pos, place_);
        float zoom = TestForm.scale_ / 100f, grow = 2 + 0.3f * step, ratio = surface_.scaleRatio_ / 100;
        // The map is shown from below the upper bar on. In there, the point above the feet stays where it is.
        float x = zoom * (1 - grow) * place[0], y = zoom * (1 - grow) * (place[1] - aboveFeet) + (1 - zoom) * TestForm.VIEW_Y;
        float scale = ratio * zoom * grow;
        g.PushRenderMode(Graphics.OP_ADD, strength, 255 - strength);
        g.Scale(100 * scale);
        g.SetOrigin((surface_.x_ + ratio * x) / scale, (surface_.y_ + ratio * y) / scale);
        try
        {
            human.Draw(g);
        }
        finally
        {
            g.Scale(100);
            g.SetOrigin(0, 0);
            g.PopRenderMode();
        }
    }

    static readonly int[] place_ = new int[2];
}
