namespace surface;

/// <summary>The keypad on the screen: its keys press the same bits as the keyboard's.</summary>
public partial class GamePad : SurfaceBase
{
    static GamePad? instance_;

    /// <summary>Until the title screen leaves.</summary>
    public static bool versionVisible_ = true;

    /// <summary>For developers: touch areas are shown.</summary>
    public bool visibleTouchRange_;

    public int mode_ = MODE_PLAIN;

    public static GamePad GetInstance() => instance_ ??= new();

    public int GetMode() => mode_;
    public void SetMode(int mode) => mode_ = mode;

    public override bool IsGameSurface() => false;
    public override void RotateClear() { }

    public static void Load(JarInflater archive) => throw new NotImplementedException();
    public float GetSideViewRatio() => throw new NotImplementedException();

    /// <summary>Units of the pad at each side that its soft keys take over the view.</summary>
    public int GetSideSize() => throw new NotImplementedException();

    public void DrawImage(Graphics g, float x, float y, int id) => throw new NotImplementedException();
    public override void Draw(Graphics g) => throw new NotImplementedException();
    public override void OnTouchEvent(TouchEvent e) => throw new NotImplementedException();
}
