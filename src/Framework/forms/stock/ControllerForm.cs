/*
 * Lays a panel with a text and two moving pictures over the form below, which stays visible under
 * a shade. Start pushes it at most once, as the instance kept in Only<ControllerForm> marks it as
 * shown. Update then counts the frames of the animation and closes the panel, while Draw scales
 * all its parts by one factor.
 */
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
        // The instance stays here after the form is closed, so a later call finds it and does
        // nothing.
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

    protected override bool KeepsTouches => true;

    public override bool Update()
    {
        base.Update();
        frame_ = (frame_ + 1) % FRAME_MAX;
        // Turning the cursor off closes the panel too, not only Select or Back.
        return !canvas_.IsScreenCursor() || canvas_.CheckKeyPulse(Canvas.KEY_SELECT) || IsPushBack() ? Pop() : true;
    }

    public override void Draw(Graphics g)
    {
        base.Draw(g);
        g.PushOrigin(0, 0, false);
        var (width, height) = DrawShade(g, 128);
        // Never above 1, so the panel shrinks but doesn't grow: a width of 248 gives 0.8 and a
        // panel of 248 by 136.
        float fit = Math.Min(1, (float)width / PanelWidth);    // an upright window is narrower
        float left = (width - fit * PanelWidth) / 2, top = (height - fit * PanelHeight) / 2;
        DrawPart(0, 0, 0, Dovezudu.SCREEN_CURSOR_WINDOW, 1);
        TextLayout.Draw(g, LT(Explanation), left + fit * 24, top + fit * 16, fit * TextWidth, fit * TextHeight, ExplanationColor, (int)(fit * LineSpace));
        // frame_ runs from 0 to 23, so the division gives picture 0 for twelve updates and picture
        // 1 for the next twelve.
        DrawPart(100, 120, frame_ / FramesAStep, Dovezudu.SCREEN_CURSOR_FINGER, 0.5f);
        DrawPart(171, 102, frame_ / FramesAStep, Dovezudu.SCREEN_CURSOR_ZUZUZURI_PS4, 1);
        AddTouch(ID_DLGCMD, null);
        g.PopOrigin();

        void DrawPart(int x, int y, int frame, int layer, float size)
        {
            g.PushMatrix(Matrix.ScaleTemporary(fit * size, fit * size, 0, 0));
            Dovezudu.ScreenCursor.Draw(g, left + fit * x, top + fit * y, frame, layer);
            g.PopMatrix();
        }
    }
}
