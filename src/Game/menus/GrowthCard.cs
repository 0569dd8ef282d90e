namespace form;

/// <summary>Figures of a shop that change before the player's eyes.</summary>
abstract class GrowthCard(int jingle, bool back = true) : CardPage(jingle, 64, skips: true, back)
{
    const int ANIME_DISP_MODE_NORMAL = 0, ANIME_DISP_MODE_TENMETU = 1, ANIME_DISP_MODE_CLIPLINE = 2, ANIME_DISP_MODE_COUNTER = 3;

    /// <summary>Frames at which differences begin and stop to hop, figures begin and stop to count, and the page can be closed.</summary>
    static readonly int[] equipChange_animeTime = [6, 26, 32, 52, 64];

    /// <summary>Hop of the differences that <see cref="DrawGrowth"/> shows.</summary>
    readonly JampObj hop_ = new();
    readonly int[] counting_ = new int[3], hopLine_ = new int[1];

    public override void Init()
    {
        const int height = 120000;    // in ten thousandths
        hop_.SetInitData(0, height, (equipChange_animeTime[1] - equipChange_animeTime[0]) / 2, 0);
    }

    public override void Update()
    {
        base.Update();
        if (frame_ >= equipChange_animeTime[0] && frame_ < equipChange_animeTime[1]) hop_.Update();
    }

    /// <summary>A figure, or with a sign a difference, in one of its ways to appear.</summary>
    /// <param name="param">The line above which it shows; or the step, the number of steps and the figure to count to.</param>
    /// <param name="seb_id">Sheet of the digits unless it is negative; −1 for the usual one.</param>
    /// <param name="isPrice">Has the sign of its currency, or a difference its thousands.</param>
    void Draw_paramEffect(Graphics g, int x, int y, int mode, int value, int[]? param, bool flg_sign = false, int seb_id = -1, bool isPrice = false)
    {
        if (value == 0 && flg_sign) return;
        int digits = value < 0 ? AppData.RESCOM2_SEB_NUMBER05 : seb_id == -1 ? AppData.RESCOM2_SEB_NUMBER00 : seb_id;
        switch (mode)
        {
            case ANIME_DISP_MODE_NORMAL:
                Draw(value);
                break;
            case ANIME_DISP_MODE_CLIPLINE:
                g.PushClip(0, 0, PageSize, param![0]);
                Draw(value);
                g.PopClip();
                break;
            case ANIME_DISP_MODE_COUNTER:
                Draw(GameUtil.RateConvert(param![0], 0, param[1], value, param[2], true));
                break;
        }

        void Draw(int figure)
        {
            const int unitWidth = 7;
            if (isPrice && !flg_sign)
            {
                apdat_.DrawPrice(g, digits, Math.Abs(figure), x, y);
                return;
            }
            if (flg_sign) apdat_.DrawCommonSheet(g, x + 2, y, AppData.RESCOM2_SEB_SKILL_UPDOWN, AppData.RESCOM2_IMG_SKILL_UPDOWN, value < 0 ? 1 : 0);
            int right = x;
            if (isPrice && CountsThousands) apdat_.DrawMoneyIconG(g, right -= unitWidth, y);
            apdat_.DrawNumImage(g, digits, Math.Abs(figure), right, y, 0, Graphics.ANCHOR_RIGHT);
        }
    }

    /// <summary>A figure that counts up to its new value, after the difference has hopped in beside it.</summary>
    protected void DrawGrowth(Graphics g, int x, int y, int from, int to, int differenceX, int difference, bool isPrice = false)
    {
        const int ground = 8, line = 10, settled = 10, pixel = 10000;
        int start = equipChange_animeTime[0], end = equipChange_animeTime[1], count = equipChange_animeTime[2];
        (counting_[0], counting_[1], counting_[2]) = (frame_ - count, equipChange_animeTime[3] - count, to);
        Draw_paramEffect(g, x, y, ANIME_DISP_MODE_COUNTER, from, counting_, isPrice: isPrice);
        if (frame_ < start) return;
        bool hops = frame_ < end;
        int height = hop_.py / pixel;
        int top = !hops || frame_ - start > settled && height < ground ? y : y + ground - height;
        hopLine_[0] = y + line;
        Draw_paramEffect(g, differenceX, top, hops ? ANIME_DISP_MODE_CLIPLINE : ANIME_DISP_MODE_NORMAL, difference, hopLine_,
            flg_sign: true, AppData.RESCOM2_SEB_NUMBER04, isPrice);
    }
}
