namespace data_lumo;

// Marks that show how much the popularity changed, and fireworks. Both live in pools and allocate nothing.
public partial class PlayerData
{
    const int BurstFrames = 14;

    /// <summary>Kinds of the fireworks' parts: over the view, or over a place of the map.</summary>
    const int ViewBurst = 0, ViewShell = 1, MapBurst = 2, MapShell = 3;

    public readonly JampObj[] depart_efPup = [.. Enumerable.Range(0, DEPART_EFPUP_NUM).Select(_ => new JampObj())];
    public readonly bool[] depart_efPup_flgExist = new bool[DEPART_EFPUP_NUM];
    public readonly int[] depart_efPup_cnt = new int[DEPART_EFPUP_NUM], depart_efPup_value = new int[DEPART_EFPUP_NUM];
    public int depart_efPup_index;

    public readonly EffectObj[] ef_firework = [.. Enumerable.Range(0, MAX_EF_FIREWORK).Select(_ => new EffectObj())];
    public int ef_firework_index;

    /// <summary>Pictures for which the rockets of a sale still fly.</summary>
    public int mode_sale_hanabi;

    readonly int[] fireworkPlace_ = new int[2];
    readonly Vector3D shopPlace_ = new();

    void StopEffects()
    {
        Array.Clear(depart_efPup_flgExist);
        Array.Clear(depart_efPup_cnt);
        Array.Clear(depart_efPup_value);
        foreach (var firework in ef_firework) firework.flg_exist = false;
        depart_efPup_index = ef_firework_index = mode_sale_hanabi = 0;
    }

    /// <param name="param">Points that came or went.</param>
    public void Regist_departEfPUp(int param)
    {
        int percent = GetPercent(Math.Abs(param)), slot = depart_efPup_index;
        if (percent == 0) return;
        (depart_efPup_flgExist[slot], depart_efPup_cnt[slot], depart_efPup_value[slot]) = (true, 0, Math.Sign(param) * percent);
        depart_efPup[slot].SetInitData(0, DEPART_EFPUP_DIS, DEPART_EFPUP_TIME[1] - DEPART_EFPUP_TIME[0], DEPART_EFPUP_TIME[0]);
        depart_efPup_index = (slot + 1) % DEPART_EFPUP_NUM;
    }

    public void Update_departEfPUp()
    {
        for (int i = 0; i < DEPART_EFPUP_NUM; i++)
        {
            if (!depart_efPup_flgExist[i]) continue;
            depart_efPup[i].Update();
            depart_efPup_flgExist[i] = ++depart_efPup_cnt[i] < DEPART_EFPUP_TIME[3];
        }
    }

    public void Draw_departEfPUp(Graphics g, int right, int bottom)
    {
        for (int i = 0; i < DEPART_EFPUP_NUM; i++)
        {
            int count = depart_efPup_cnt[i], hop = bottom - 27 - depart_efPup[i].py / 10000;
            if (!depart_efPup_flgExist[i] || count < DEPART_EFPUP_TIME[0]) continue;
            int y = count < DEPART_EFPUP_TIME[1] ? hop : count < DEPART_EFPUP_TIME[2] ? Math.Min(bottom - 29, hop) : bottom - 29;
            Draw_departEfUpParam(g, depart_efPup_value[i], right, y);
        }
    }

    public void Draw_departEfUpParam(Graphics g, int draw_value, int dx2, int dy)
    {
        var (sheet, image, frame) = draw_value >= 0
            ? (AppData.RESCOM2_SEB_NUMBER04, AppData.RESCOM2_IMG_NUMBER04, 10) : (AppData.RESCOM2_SEB_NUMBER05, AppData.RESCOM2_IMG_NUMBER05, 11);
        int value = Math.Abs(draw_value), beside = value >= 10 ? 26 : 18;
        apdat_.DrawCommonSheet(g, dx2 - beside, dy, sheet, image, frame);
        apdat_.DrawNumImage(g, sheet, value, dx2, dy, 0, Graphics.ANCHOR_RIGHT);
    }

    /// <summary>Over a place of the map, in its pixels: rises, then bursts.</summary>
    public void SetEf_fireWork(int screen_start_x, int screen_start_y, int dis_y, int wait)
    {
        Start(MapBurst, EffectObj.EFMODE_VELOCITY, 0, BurstFrames, wait + 3, screen_start_x, screen_start_y + dis_y);
        Start(MapShell, EffectObj.EFMODE_VELOCITY, -dis_y * 10000, wait, 0, screen_start_x, screen_start_y);
    }

    /// <summary>Rockets over the middle of a shop.</summary>
    public void SetEf_fireWork(Tenant shop)
    {
        const int aboveFloor = 18, height = 35;
        Map.GetInstance().GetScreenPosFromAdress(shop.house_number, shop.floor, shopPlace_);
        int middle = (int)shopPlace_.x + shop.size_yoko[Tenant.ID_TENANT] * Camera.MAP_SCREEN_TENANT_W / 2, y = (int)shopPlace_.y + aboveFloor;
        foreach (var (beside, wait) in ((int, int)[])[(0, 10), (-12, 22), (12, 34)]) SetEf_fireWork(middle + beside, y, height, wait);
    }

    /// <summary>Over the view.</summary>
    public void SetEf_fireWork2(int screen_start_x, int screen_start_y, int dis_y, int wait)
    {
        Start(ViewBurst, EffectObj.EFMODE_VELOCITY, 0, BurstFrames, wait + UP_TIME, screen_start_x, screen_start_y + dis_y);
        Start(ViewShell, EffectObj.EFMODE_V0, dis_y * 10000, UP_TIME, wait, screen_start_x, screen_start_y);
    }

    void Start(int kind, int mode, int way, int time, int wait, int x, int y)
    {
        ef_firework[ef_firework_index].SetInitData(Pictures.Common2.Fireworks, kind, mode, 0, way, time, wait, 0, x, y);
        ef_firework_index = (ef_firework_index + 1) % MAX_EF_FIREWORK;
    }

    public void Update_ef()
    {
        foreach (var firework in ef_firework) firework.Update();
    }

    /// <summary>Those over the view. The show of a sale stands over the window in the middle.</summary>
    public void Draw_firework(Graphics g)
    {
        int shift = mode_sale_hanabi > 0 ? (Camera.VIEW_W - 240) / 2 : 0;
        mode_sale_hanabi = Math.Max(mode_sale_hanabi - 1, 0);
        foreach (var firework in ef_firework)
            if (firework.ef_id < MapBurst) DrawFirework(g, firework, firework.START_POS[0] + shift, firework.START_POS[1]);
    }

    /// <summary>Those over the map, into its picture.</summary>
    public void Draw_mapFirework(Graphics g)
    {
        foreach (var firework in ef_firework)
        {
            if (firework.ef_id < MapBurst) continue;
            firework.START_POS.CopyTo(fireworkPlace_, 0);
            int[] at = Camera.ConvertScreenToCamera(fireworkPlace_);
            DrawFirework(g, firework, at[0], at[1]);
        }
    }

    static void DrawFirework(Graphics g, EffectObj firework, int x, int y)
    {
        if (!firework.flg_exist || firework.wait > 0 || !AppData.ShowsEffects) return;
        int frame = 0;
        if (firework.ef_id is ViewShell or MapShell)
        {
            int tremble = GameUtil.Random(100);
            x += tremble > 49 ? 0 : tremble % 2 == 1 ? -1 : 1;
            y += firework.pos[1] / 10000;
        }
        else frame = GameUtil.RateConvert(firework.time, 0, firework.END_TIME - 1, 1, 6, true);
        apdat_.DrawCommonSheet(g, x, y, Sheets.Common2.Fireworks, Pictures.Common2.Fireworks, frame);
    }
}
