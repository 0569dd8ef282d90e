using System.Globalization;

namespace surface;

// The band below the view with the keys of the present mode, the clock, the battery and the version.
public partial class GamePad
{
    static readonly int VersionOutline = Graphics.GetColorOfRGB(44, 46, 91), PlateColor = Graphics.GetColorOfRGB(36, 40, 84);

    /// <summary>Labels of the left soft key that lead to the game's site. Only a build with a site has them.</summary>
    static readonly string[] WEB_NAMES = ["ｻｲﾄ", "site", "web"];

    bool IsWeb => WEB_NAMES.Contains(canvas_.GetSoftLabelL(), StringComparer.OrdinalIgnoreCase);

    public override void Draw(Graphics g)
    {
        g.GetFont(fontBefore_);
        Font.PushLocalizeSetting(false);
        try
        {
            g.SetRenderRect(x_, y_, width_, height_);
            g.SetFont(font_);
            var view = SurfaceManager.view_;
            int band = y_ + height_ - view.y_ - view.height_;
            if (mode_ != MODE_OVERLAP) DrawBand(g, band);
            g.Scale(scaleRatio_);
            int width = (int)(width_ * 100 / scaleRatio_ + 0.01f), height = (int)(height_ * 100 / scaleRatio_), bandHeight = (int)(band * 100 / scaleRatio_);
            if (mode_ != MODE_OVERLAP) g.SetOrigin(0, height - bandHeight);
            switch (mode_)
            {
                case MODE_FULL: AddKeypad(g); break;
                case MODE_PLAIN: AddSoftKeys(g, width); break;
                default: AddCornerKeys(g, width, height); break;
            }
            if (GameTools.Current is not { } tools || !AddTools(g, tools, width, height, bandHeight)) AddModeKey(g, bandHeight);
            DrawVersion(g, bandHeight);
        }
        finally
        {
            g.Scale(100);
            g.ClearRenderRect();
            Font.PopLocalizeSetting();
            g.SetFont(fontBefore_);
        }
    }

    /// <summary>In pixels; the pictures are stretched to the band.</summary>
    void DrawBand(Graphics g, int band)
    {
        const int plainHeight = 90;
        if (mode_ == MODE_FULL) DrawScaledImage(g, 0, height_ - band - 0.5f, width_, band, TEX_BG_SHOW);
        else if (band > 0) DrawScaledImage(g, 0, height_ - band - 1, width_, Math.Max(band, plainHeight) + 1, TEX_BG_HIDE2_BOTTOM);
    }

    void AddKeypad(Graphics g)
    {
        AddTouch(g, 104, 0, ID_UP, Canvas.KEY_UP);
        AddTouch(g, 106, 107, ID_DOWN, Canvas.KEY_DOWN);
        AddTouch(g, 79, 27, ID_LEFT, Canvas.KEY_LEFT);
        AddTouch(g, 186, 25, ID_RIGHT, Canvas.KEY_RIGHT);
        AddTouch(g, 121, 41, ID_SELECT, Canvas.KEY_SELECT);
        AddSoftPair(g, 5, 243, 7);
        if (IsWeb) DrawCredit(g, 15, 48);
        DrawWatch(g, 320, 143);
        DrawBattery(g, 292, 142);
    }

    /// <summary>A key without a text is blank; without a label there is none.</summary>
    void AddSoftPair(Graphics g, float left, float right, float y)
    {
        if (canvas_.GetSoftLabelL() is { } leftLabel) AddTouch(g, left, y, IsWeb ? ID_WEB : ID_SOFT1, Canvas.KEY_SOFT1, HasText(leftLabel));
        if (canvas_.GetSoftLabelR() is { } rightLabel) AddTouch(g, right, y, ID_SOFT2, Canvas.KEY_SOFT2, HasText(rightLabel));
    }

    static bool HasText(string? label) => !string.IsNullOrEmpty(label);

    void AddSoftKeys(Graphics g, int width)
    {
        const int y = 7, halfKey = 36, rightKey = 77;
        AddSoftPair(g, 5, width - rightKey, y);
        if (IsWeb) DrawCredit(g, 15, 48);
        string? third = canvas_.GetSoftLabel(Canvas.SOFT_KEY_3), fourth = canvas_.GetSoftLabel(Canvas.SOFT_KEY_4);
        if (third != null && fourth != null)
        {
            AddTouch(g, GetDivisionArea(5, width - 5, 0, 1, 4).Center - halfKey, y, ID_SOFT3, Canvas.KEY_SOFT3, HasText(third));
            AddTouch(g, GetDivisionArea(5, width - 5, 0, 2, 4).Center - halfKey, y, ID_SOFT4, Canvas.KEY_SOFT4, HasText(fourth));
        }
        else if ((third ?? fourth) is { } label)
            AddTouch(g, width / 2 - halfKey, y, ID_SOFTM, third != null ? Canvas.KEY_SOFT3 : Canvas.KEY_SOFT4, HasText(label));
    }

    /// <summary>The whole keypad can be had where there is room for it, and left again.</summary>
    void AddModeKey(Graphics g, int bandHeight)
    {
        int y = bandHeight - 28;
        if (mode_ == MODE_FULL) AddTouch(g, 5, y, ID_PAD_OFF);
        else if (mode_ == MODE_PLAIN && scaleRatio_ * SIZE_FULL / 100 <= height_ - SurfaceManager.view_.scaleRatio_ * 240 / 100)
            AddTouch(g, 122, y, ID_PAD_ON);
    }

    /// <summary>One of several equal cells in a row, with whole edges unless it is alone.</summary>
    public static (float Left, float Right, float Center) GetDivisionArea(float left, float right, float gap, int index, int count)
    {
        if (count > 1)
        {
            float cell = (right - left - (count - 1) * gap) / count, start = (cell + gap) * Math.Min(index, count - 1);
            (left, right) = (left + (int)(start + 0.1f), left + (int)(start + cell + 0.1f));
        }
        return (left, right, left + (right - left) * 0.5f);
    }

    void AddCornerKeys(Graphics g, int width, int height)
    {
        bool small = IsSmallSideView();
        int frame = width - (small ? 83 : 85), right = frame + 9, y = height - 39;
        // The title has its version there, and a bus.
        bool hasClock = !TitleForm.title_now && FormManager.GetInstance().GetTopForm() is SubForm page && page.IsMenu();
        if (hasClock) DrawClockPlate(g, width, height - 62, small);
        if (!small)
        {
            if (canvas_.GetSoftLabelL() != null) DrawImage(g, 0, height - 46, TEX_SOFT1_FRAME);
            if (canvas_.GetSoftLabelR() != null) DrawImage(g, frame, height - 46, TEX_SOFT2_FRAME);
        }
        if (GetBezellessSafeArea().Bottom is > 0 and var foot) DrawFoot(g, width, height, foot);
        AddSoftPair(g, 3, right, y);
        if (IsWeb) DrawCredit(g, small ? 1 : 13, y - (small ? 6 : 20));
        if (!hasClock) return;
        if (small) DrawWatch(g, width + 24, y - 4);
        else DrawWatch(g, width + 2, y - 19);
        DrawBattery(g, width - 26, height - 59);
    }

    void DrawCredit(Graphics g, float x, float y) => DrawImage(g, x, y, Language.Japanese() ? TEX_COPYLIGHT : TEX_COPYLIGHT_EN);

    /// <summary>The store has all colours; clock and battery lie on one, which ends behind the key.</summary>
    static void DrawClockPlate(Graphics g, int right, int y, bool small)
    {
        int width = small ? 49 : 71;
        g.SetColor(PlateColor);
        g.FillRect(right - width, y, width, small ? 33 : 17);
    }

    /// <summary>The time on the player's own clock, ending near x.</summary>
    void DrawWatch(Graphics g, float x, float y)
    {
        var time = DateTimeOffset.FromUnixTimeMilliseconds(JSystem.CurrentTimeMillis()).ToLocalTime();
        if (time.Hour > 9) DrawImage(g, x - 70, y, TEX_0 + time.Hour / 10);
        DrawImage(g, x - 61, y, TEX_0 + time.Hour % 10);
        DrawImage(g, x - 52, y, TEX_COLON);
        DrawImage(g, x - 47, y, TEX_0 + time.Minute / 10);
        DrawImage(g, x - 38, y, TEX_0 + time.Minute % 10);
    }

    void DrawBattery(Graphics g, float x, float y) =>
        DrawImage(g, x, y, app_.IsBatteryCharging() ? TEX_BATTERY_CHARGE : TEX_BATTERY0 + GetBatteryLevel(app_.GetBattery()));

    /// <summary>Which of the pictures between empty and full; some devices tell more than 100 percent.</summary>
    internal static int GetBatteryLevel(int percent) => Math.Clamp(percent * 14 / 100, 0, TEX_BATTERY13 - TEX_BATTERY0);

    /// <summary>Below the right key, or in a low band between the two. Where the keys lie over the view, beside the right one, or above it for lack of room.</summary>
    void DrawVersion(Graphics g, int bandHeight)
    {
        const int belowKeys = 45, besideKeys = 20, line = 14;
        if (!versionVisible_ || Config.DEBUG && FormManager.GetInstance().IsCapturing()) return;
        string text = "ver " + Config.APPLI_VERSION.ToString(CultureInfo.InvariantCulture).Insert(1, ".");
        if (Config.BUILD_TYPE == Config.BUILDTYPE_AMAZON && Config.APPLI_TYPE != Config.APPLITYPE_IPHONE) text += "-k";
        g.SetColor(Graphics.WHITE);
        if (mode_ == MODE_OVERLAP)
        {
            var (x, y) = IsSmallSideView() ? (40, 60) : (113, 36);
            g.DrawStringBold(text, GetGameWidth() - x, GetGameHeight() - y, VersionOutline, Graphics.ANCHOR_CENTER);
        }
        else if (bandHeight < belowKeys + line) g.DrawString(text, GetGameWidth() / 2, besideKeys, Graphics.ANCHOR_CENTER);
        else g.DrawString(text, GetGameWidth() - 43, belowKeys, Graphics.ANCHOR_CENTER);
    }
}
