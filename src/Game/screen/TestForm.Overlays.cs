namespace form;

// What all tools show on the map: a frame around the cursor, and how something new comes up.
public partial class TestForm
{
    const int BlinkPeriod = 20, BlinkOn = 10;

    const int FrameAlpha = 160, FramePeriod = 16, FrameLines = 5;
    static readonly int[] frameColors_ = Colors((211, 255, 255), (211, 255, 255), (126, 215, 250), (68, 177, 255), (0, 93, 231));
    static readonly int[] destructFrameColors_ = Colors((255, 243, 218), (255, 223, 154), (255, 164, 48), (247, 126, 126), (219, 24, 24));

    const int PopPictures = 7;

    /// <summary>Pictures for which what was just built still grows out of the map, and its cell.</summary>
    public static int mapchipScaleCount_;
    (int X, int Y) popCell_;

    /// <summary>Phase in which the preview blinks.</summary>
    int constructBlinkWait_;
    int touchBuildDragFrame2_;

    /// <summary>False in a picture between two frames: a map that is dragged then doesn't make everything blink faster.</summary>
    static bool Ages => IApplication.commonFramesUpdate_;

    static int[] Colors(params (int R, int G, int B)[] colors) => Array.ConvertAll(colors, c => Graphics.GetColorOfRGB(c.R, c.G, c.B));

    void DrawEditing(Graphics g)
    {
        tool_?.Draw(g, shows: constructBlinkWait_ < BlinkOn);
        if (IsEditing && state_ != STATE_SALE) DrawBuildEffect(g);
        if (mapchipScaleCount_ > 0) DrawPop(g);
    }

    /// <summary>A frame that grows and fades around the cursor.</summary>
    public void DrawBuildEffect(Graphics g)
    {
        if (Ages) touchBuildDragFrame2_++;
        int alpha = Graph.Easing(FrameAlpha, 0, FramePeriod, touchBuildDragFrame2_, 0), grown = touchBuildDragFrame2_ / 2;
        if (alpha < 1) (touchBuildDragFrame2_, alpha, grown) = (0, FrameAlpha, 0);
        g.SetRenderMode(Graphics.OP_ADD, alpha);
        var (x, y) = CellOrigin(camera.cursor_address[0], camera.cursor_address[1]);
        int[] colors = state_ == STATE_DESTRUCT ? destructFrameColors_ : frameColors_;
        for (int line = 1; line <= FrameLines; line++)
        {
            int away = grown + line;
            g.SetColor(colors[line - 1]);
            AppData.DrawRect3(g, x - away, y - away, CursorWidth * Camera.MAP_SCREEN_TENANT_W + 2 * away - 1, 41 + 2 * away);
        }
        g.SetRenderMode();
    }

    /// <summary>A copy of what was just built grows and fades.</summary>
    void DrawPop(Graphics g)
    {
        const int height = 32;
        float scale = 1.5f - 0.05f * mapchipScaleCount_;
        int width = Model.size_yoko_ * Camera.MAP_SCREEN_TENANT_W, besideWidth = (int)((scale - 1) * width / 2), besideHeight = (int)((scale - 1) * height / 2);
        Log.Info($"mapchipScaleCount_ : {mapchipScaleCount_}");
        Log.Info($"temp_pad_w : {besideWidth}");
        Log.Info($"temp_pad_h : {besideHeight}");
        var (x, y) = CellOrigin(popCell_.X, popCell_.Y);
        g.SetRenderMode(Graphics.OP_ADD, Math.Min(31 * mapchipScaleCount_, 255));
        g.DrawScaledImage(PopImage(), x - besideWidth, y - besideHeight, scale * width, scale * height, 0, 0, width, height);
        g.SetRenderMode();
        if (Ages) mapchipScaleCount_--;
    }

    Image? PopImage() => Model.img_ switch
    {
        Pictures.Common.Escalator => apdat_.resCom2_.img[step_direct == 0 ? Pictures.Common2.PopEscalatorRight : Pictures.Common2.PopEscalatorLeft],
        Pictures.Common.Stairs => apdat_.resCom2_.img[step_direct == 0 ? Pictures.Common2.PopStairsRight : Pictures.Common2.PopStairsLeft],
        int image => apdat_.resCom_.img[image],
    };
}
