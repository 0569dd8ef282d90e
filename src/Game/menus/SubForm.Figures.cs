namespace form;

// Figures of a shop: their captions, what they are at another level, and how they change before the player's eyes.
public partial class SubForm
{
    const int ANIME_DISP_MODE_NORMAL = 0, ANIME_DISP_MODE_TENMETU = 1, ANIME_DISP_MODE_CLIPLINE = 2, ANIME_DISP_MODE_COUNTER = 3;

    /// <summary>Frames at which differences begin and stop to hop, figures begin and stop to count, and the page can be closed.</summary>
    static readonly int[] equipChange_animeTime = [6, 26, 32, 52, 64];

    /// <summary>With the room that figures of three digits leave them.</summary>
    static readonly (string Text, int Width, int Shift)[] captions_ =
    [
        ("", 0, 0), ("品質 ", 45, -7), ("価格 ", 41, -7), ("評判 ", 41, -1), ("維持費 ", 43, -1), ("在庫  ", 35, -7), ("あと", 16, -1), ("あと　人でﾚﾍﾞﾙｱｯﾌﾟ", 96, 3),
    ];

    /// <param name="value">1 quality, 2 price, 3 fame, 4 upkeep, 5 stock; 6 and 7 the words around the customers that a new level needs.</param>
    void DrawTenantInfo(Graphics g, int x, int y, int value)
    {
        if (value < 1 || value >= captions_.Length) return;
        if (LanguageAddVersion())
        {
            var (text, width, shift) = captions_[value];
            DrawWord(g, text, x + shift, y - 2, width, 12, SC_WINDOW_BLUE, anchor: LeftMiddle);
        }
        else apdat_.DrawCommonSheet(g, x, y, AppData.RESCOM2_SEB_TENANTINFO_TIP2, AppData.RESCOM2_IMG_TENANTINFO_TIP2, value);
    }

    void DrawLvUp(Graphics g, int x, int y)
    {
        if (LanguageAddVersion()) DrawWord(g, "LEVEL UP!!", x - 7, y - 1, 64, 12, Graphics.GetColorOfRGB(255, 225, 56), Graphics.GetColorOfRGB(123, 42, 18));
        else g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_LVUP], x, y);
    }

    /// <summary>Quality, fame, price, upkeep and stock of a model; its levels count from 0.</summary>
    public static int[] GetTenantBaseParam(ChipModel model, int lv)
    {
        return [At(model.quality_), At(model.topic_), At(model.income_), At(model.upkeep_), At(model.stock_)];

        int At(int[] range) => GameUtil.RateConvert(lv, 0, TenantData.LV_MAX - 1, range[0], range[1], true);
    }

    /// <summary>The same figures of a shop as they are at another level: bonuses and services stay.</summary>
    public static int[] GetTenantParamLv(TenantData t_data, int lv)
    {
        var model = t_data.parent.chip_tenant!;
        int[] now = [t_data.GetQuality(), t_data.GetTopic(), t_data.GetIncome(), t_data.GetUpkeep(), t_data.GetStock_max()];
        int[] from = GetTenantBaseParam(model, t_data.tenant_lv), to = GetTenantBaseParam(model, lv);
        for (int i = 0; i < now.Length; i++) now[i] += to[i] - from[i];
        return now;
    }

    /// <summary>A figure, or with a sign a difference, in one of its ways to appear.</summary>
    /// <param name="param">The line above which it shows; or the step, the number of steps and the figure to count to.</param>
    /// <param name="seb_id">Sheet of the digits unless it is negative; −1 for the usual one.</param>
    void Draw_paramEffect(Graphics g, int x, int y, int mode, int value, int[]? param, bool flg_sign = false, int seb_id = -1)
    {
        if (value == 0 && flg_sign) return;
        int digits = value < 0 ? AppData.RESCOM2_SEB_NUMBER05 : seb_id == -1 ? AppData.RESCOM2_SEB_NUMBER00 : seb_id;
        switch (mode)
        {
            case ANIME_DISP_MODE_NORMAL:
                Draw(value);
                break;
            case ANIME_DISP_MODE_CLIPLINE:
                g.PushClip(0, 0, DesignSize, param![0]);
                Draw(value);
                g.PopClip();
                break;
            case ANIME_DISP_MODE_COUNTER:
                Draw(GameUtil.RateConvert(param![0], 0, param[1], value, param[2], true));
                break;
        }

        void Draw(int figure)
        {
            if (flg_sign) apdat_.DrawCommonSheet(g, x + 2, y, AppData.RESCOM2_SEB_SKILL_UPDOWN, AppData.RESCOM2_IMG_SKILL_UPDOWN, value < 0 ? 1 : 0);
            apdat_.DrawNumImage(g, digits, Math.Abs(figure), x, y, 0, Graphics.ANCHOR_RIGHT);
        }
    }
}
