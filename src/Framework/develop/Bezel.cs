namespace ruvod.vavoz.develop;

/// <summary>The window plays a phone without a frame: rounded corners, a bar at the foot, and a camera's housing that a click moves to the other side.</summary>
public sealed class Bezel(bool enabled)
{
    const int HousingWidth = 70, HalfHousing = 310, BarAboveFoot = 41;
    const int UpperLeft = 0, LowerLeft = 1, UpperRight = 2, LowerRight = 3, LeftHousing = 4, RightHousing = 5, Bar = 6;

    Alignment sensorHousingAlignment_ = Alignment.Left;

    /// <summary>Pictures for the shops show the game alone.</summary>
    public bool IsBezelless => enabled && FormManagerBase.instance_?.IsCapturing() != true;

    static bool IsWide => Machine.Current.Width > Machine.Current.Height;

    /// <summary>Left, top, right, bottom, in points.</summary>
    public int[]? SafeArea => !IsBezelless ? null : IsWide ? [44, 0, 44, 21] : [0, 44, 0, 34];

    public Alignment SensorHousing => !IsBezelless ? Alignment.None : IsWide ? sensorHousingAlignment_ : Alignment.Top;

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        var input = Machine.Current.Input;
        if (!IsBezelless || !input.WentDown(KeyCode.MouseLeft) || Math.Abs(input.Y - Machine.Current.Height / 2) > HalfHousing) return;
        if (SensorHousing == Alignment.Left && input.X < HousingWidth) sensorHousingAlignment_ = Alignment.Right;
        else if (SensorHousing == Alignment.Right && input.X >= Machine.Current.Width - HousingWidth) sensorHousingAlignment_ = Alignment.Left;
    }

    /// <summary>In pixels. The pieces are painted at half their size.</summary>
    public void Draw(Graphics g)
    {
        if (!IsBezelless) return;
        const int left = Graphics.ANCHOR_LEFT, right = Graphics.ANCHOR_RIGHT, top = Graphics.ANCHOR_TOP, middle = Graphics.ANCHOR_MIDDLE, bottom = Graphics.ANCHOR_BOTTOM;
        int width = Machine.Current.Width, height = Machine.Current.Height;
        var pieces = Dovezudu.IPhoneX;
        g.PushMatrix(Matrix.ScaleTemporary(2, 2, 0, 0));
        if (IsWide)
        {
            pieces.DrawAnchor(g, 0, 0, UpperLeft, left | top);
            pieces.DrawAnchor(g, width, 0, UpperRight, right | top);
        }
        pieces.DrawAnchor(g, 0, height, LowerLeft, left | bottom);
        pieces.DrawAnchor(g, width, height, LowerRight, right | bottom);
        if (SensorHousing == Alignment.Right) pieces.DrawAnchor(g, width, height / 2 + 0.5f, RightHousing, right | middle);
        if (SensorHousing == Alignment.Left) pieces.DrawAnchor(g, 0, height / 2 + 0.5f, LeftHousing, left | middle);
        if (width < height) g.PushMatrix(Matrix.ScaleTemporary(0.7f, 1, 0, 0));
        pieces.DrawAnchor(g, width / 2, height - BarAboveFoot, Bar, Graphics.ANCHOR_CENTER);
        if (width < height) g.PopMatrix();
        g.PopMatrix();
    }
}
