namespace surface;

/// <summary>A short animation where the player touched. Places are units of its surface, speeds units a second.</summary>
public class TouchEffect
{
    public const int ID_BUTTON = 0, ID_BUILDTAB = 1, ID_HUMAN = 2, ID_MAPCHIP = 3;

    public SurfaceBase surface_ = null!;
    public float x_, y_, vx_, vy_, ax_, ay_;
    public long time_;

    /// <summary>The touched component; 0 for none.</summary>
    public long key_;
    public int id_;

    /// <summary>A <see cref="ButtonPicture"/>, a person, or nothing.</summary>
    public object? arg_;
    public long lastFrameTime_;

    public void Init(SurfaceBase surface, int id, float x, float y, TouchComponent? component, object? arg = null) => throw new NotImplementedException();

    /// <summary>Moves on; true when it has ended.</summary>
    public bool Frame() => throw new NotImplementedException();

    public void Draw(Graphics g) => throw new NotImplementedException();
}
