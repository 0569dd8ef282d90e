namespace surface;

// Keys that only developers have, and where they lie in each mode.
public partial class GamePad
{
    public const int
        ID_DEBUG = 11, ID_SKIP = 12, ID_DIALOG = 13, ID_HITTEST = 14, ID_SLOW = 15, ID_OPTION = 16, ID_LAYOUT = 17, ID_PAUSE = 18, ID_CAPTCHA = 19,
        ID_HIDE = 20;

    const int NoKey = -1, ToolKeyWidth = 41, SoftKeyBottom = 44, OptionRowHeight = 21;

    /// <summary>What lies in the row below the soft keys.</summary>
    static readonly int[][] optionPages_ =
    [
        [ID_OPTION, ID_HITTEST, ID_LAYOUT, ID_DEBUG, ID_SKIP, ID_SLOW, ID_HIDE],
        [ID_OPTION, ID_CAPTCHA, ID_PAUSE, NoKey, ID_SKIP, NoKey, ID_PAD_ON],
    ];

    static int GetToolValue(int id) => id switch
    {
        ID_DEBUG => Canvas.KEY_0,
        ID_SKIP => Canvas.KEY_4,
        ID_DIALOG => Canvas.KEY_6,
        ID_SLOW => Canvas.KEY_ASTERISK,
        _ => 0,
    };

    static string GetToolLabel(GameTools tools, int id) => id switch
    {
        ID_DEBUG => "debug",
        ID_SKIP => "skip",
        ID_DIALOG => "dialog",
        ID_HITTEST => "hittest",
        ID_SLOW => "slow",
        ID_OPTION => $"{tools.optionPage_ + 1} / {optionPages_.Length}",
        ID_LAYOUT => "layout",
        ID_PAUSE => FormManager.GetInstance().IsPause() ? "play" : "pause",
        ID_CAPTCHA => "captcha",
        _ => "hide",
    };

    /// <summary>True when they take the place of the player's key for the pad's mode.</summary>
    bool AddTools(Graphics g, GameTools tools, int width, int height, int bandHeight)
    {
        DrawUpperBand(g);
        if (!Config.DEBUG || FormManager.GetInstance().IsCapturing()) return false;
        switch (mode_)
        {
            case MODE_FULL:
                if (!tools.hideDebugButton_) AddKeypadTools(g, tools);
                return false;
            case MODE_PLAIN when tools.hide_:
                AddUnfoldArea(width, height - bandHeight, bandHeight);
                return true;
            case MODE_PLAIN:
                if (!tools.hideDebugButton_) AddOptionRow(g, tools, width, bandHeight);
                return !tools.hideDebugButton_;
            default:
                AddToolColumn(g, tools, width - (IsSmallSideView() ? 74 : 76), height);
                return false;
        }
    }

    /// <summary>Over a view that leaves room there.</summary>
    void DrawUpperBand(Graphics g)
    {
        const int lowest = 50;
        int room = SurfaceManager.view_.y_ - y_, drawn = Math.Max(room, lowest);
        float unit = 100 / scaleRatio_;
        if (room > 0) toolPieces_.Draw(g, 0, (room - drawn) * unit - g.GetOriginFY(), width_ * unit, drawn * unit, TEX_BG_HIDE2_TOP);
    }

    void AddKeypadTools(Graphics g, GameTools tools)
    {
        AddToolKey(g, tools, 5, 80, ID_DEBUG);
        AddToolKey(g, tools, 243, 110, ID_SKIP);
        if (Config.PTW) return;
        AddToolKey(g, tools, 243, 90, ID_DIALOG);
        AddToolKey(g, tools, 243, 64, ID_HITTEST);
    }

    /// <summary>Below a view that ends above a phone's own bar.</summary>
    void DrawFoot(Graphics g, int width, int height, int foot)
    {
        float ratio = pieces_.GetRatio(BandImage);
        pieces_.Draw(g, 0, height - foot, width, foot, BandImage, (int)(8 * ratio + 0.5f), 0, (int)(304 * ratio + 0.5f), (int)(ratio * foot * 0.5f));
    }

    /// <summary>A low band has no room below the soft keys: there the row lies on the view's foot.</summary>
    static int GetOptionRowTop(int bandHeight) => bandHeight - OptionRowHeight < SoftKeyBottom ? -OptionRowHeight : bandHeight - OptionRowHeight;

    /// <summary>Unseen, it brings folded keys back. On the view it takes no more than the key that folded them.</summary>
    void AddUnfoldArea(int width, int bandTop, int bandHeight)
    {
        int top = GetOptionRowTop(bandHeight);
        if (top < 0) AddTouchComponent(ID_HIDE, width - ToolKeyWidth - 5, bandTop + top, ToolKeyWidth + 5, OptionRowHeight, 0, null);
        else
        {
            top = Math.Max(bandHeight - 30, SoftKeyBottom);
            AddTouchComponent(ID_HIDE, 0, bandTop + top, width, bandHeight - top + 5, 0, null);
        }
    }

    void AddOptionRow(Graphics g, GameTools tools, int width, int bandHeight)
    {
        const int edge = 3;
        int[] keys = optionPages_[tools.optionPage_];
        int y = GetOptionRowTop(bandHeight);
        for (int i = 0; i < keys.Length; i++)
        {
            var (left, right, center) = GetDivisionArea(edge, width - edge, 0, i, keys.Length);
            float x = i == 0 ? left : i == keys.Length / 2 ? right - ToolKeyWidth : center - ToolKeyWidth / 2;
            if (keys[i] != NoKey) AddToolKey(g, tools, x, y, keys[i]);
        }
    }

    void AddToolColumn(Graphics g, GameTools tools, int x, int height)
    {
        if (tools.hide_) AddTouchComponent(ID_HIDE, x, height - 175, 35, 20, 0, null);
        else if (!FormManager.GetInstance().IsPause())
        {
            AddToolKey(g, tools, x, height - 85, ID_SKIP);
            AddToolKey(g, tools, x, height - 115, ID_HITTEST);
            AddToolKey(g, tools, x, height - 145, ID_DEBUG);
            AddToolKey(g, tools, x, height - 175, ID_HIDE);
        }
    }

    /// <param name="y">Below 0 the key lies on the view.</param>
    void AddToolKey(Graphics g, GameTools tools, float x, float y, int id)
    {
        debugDrawImage(g, x, y, TEX_TOOL);
        if (CheckFirstTouch(id)) debugDrawImage(g, x, y, TEX_TOOL_L);
        if (id == ID_PAD_ON) DrawImage(g, x + 10 - pieces_[TEX_PAD_ON].X, y + 4, TEX_PAD_ON);
        else
        {
            g.PushFont(8);
            g.SetColor(Graphics.BLACK);
            g.DrawText(Language.TranslateSoftLabel(GetToolLabel(tools, id)), x + ToolKeyWidth * 0.5f - 31, y + 9, 60, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
            g.PopFont();
        }
        int flags = (id == ID_DIALOG || id == ID_SKIP && mode_ == MODE_FULL ? TouchOption.FLAG_THROUGH : 0)
            | (mode_ == MODE_OVERLAP || y < 0 ? 0 : TouchOption.FLAG_MIN_PRIORITY);
        y += g.GetOriginFY();
        Register(id, x - 3, y - 2, ToolKeyWidth + 4, 22, GetToolValue(id), TouchOption.Create(flags), x, y);
    }
}
