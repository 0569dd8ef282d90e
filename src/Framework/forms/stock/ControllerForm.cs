namespace ruvod.vavoz.form;

/// <summary>Explains the screen cursor when somebody turns it on for the first time.</summary>
public class ControllerForm() : LibraryFormBase(FORMID_CONTROLLER)
{
    const int FRAME_MAX = 24, FramesAStep = 12;
    const int PanelWidth = 310, PanelHeight = 170, TextWidth = 263, TextHeight = 80, LineSpace = 6;

    const string Explanation = "<btn=10>ボタンを押すとカーソルモードになります。<br><btn=16,1>/<btn=29,0>でカーソルを移動して<br>"
        + "<btn=3>/<btn=0>ボタンでタッチしたのと同じ動きをするよ<br>もう一度、<btn=10>ボタンを押すと元に戻ります。";

    static readonly int ExplanationColor = Graphics.GetColorOfRGB(30, 30, 30);

    int frame_;

    /// <summary>Once in each run of the program.</summary>
    public static void Start()
    {
        if (Only<ControllerForm>.Value != null) return;
        Only<ControllerForm>.Value = new();
        FormManagerBase.GetInstance().Push(Only<ControllerForm>.Value);
    }

    public override bool CheckMainWindow() => false;
    public override bool IsShowLowerForm => true;

    public override bool Init()
    {
        base.Init();
        frame_ = 0;
        SetSoftLabel("", BackLabel, null, null);
        return true;
    }

    /// <summary>Nobody else sees a touch.</summary>
    protected override bool OnTouchEvent(TouchEvent e)
    {
        base.OnTouchEvent(e);
        return false;
    }

    public override bool Update()
    {
        base.Update();
        frame_ = (frame_ + 1) % FRAME_MAX;
        return !canvas_.IsScreenCursor() || canvas_.CheckKeyPulse(Canvas.KEY_SELECT) || IsPushBack() ? Pop() : true;
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        float ratio = app_.GetScaleRatio(false);
        int width = (int)(app_.GetWidth() * 100 / ratio), height = (int)(app_.GetHeight() * 100 / ratio);
        int x = (width - PanelWidth) / 2, y = (height - PanelHeight) / 2, step = frame_ / FramesAStep;
        g.PushOrigin(0, 0, false);
        g.SetColor(0, 0, 0, 128);
        g.FillRect(0, 0, width, height);
        Dovezudu.ScreenCursor.Draw(g, x, y, 0, Dovezudu.SCREEN_CURSOR_WINDOW);
        TextLayout.Draw(g, LT(Explanation), x + 24, y + 16, TextWidth, TextHeight, ExplanationColor, LineSpace);
        g.PushMatrix(Matrix.ScaleTemporary(0.5f, 0.5f, 0, 0));
        Dovezudu.ScreenCursor.Draw(g, x + 100, y + 120, step, Dovezudu.SCREEN_CURSOR_FINGER);
        g.PopMatrix();
        Dovezudu.ScreenCursor.Draw(g, x + 171, y + 102, step, Dovezudu.SCREEN_CURSOR_ZUZUZURI_PS4);
        AddTouch(ID_DLGCMD, null);
        g.PopOrigin();
    }
}
