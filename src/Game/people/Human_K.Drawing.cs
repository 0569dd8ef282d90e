using static game_lumo.Map;

namespace game_lumo;

// A person enters the map's depth pool and is drawn when its turn comes. (x, y) are the feet in the view.
public partial class Human_K
{
    /// <summary>Depths of people in an elevator's car and on stairs; walkers stand in front, the nearer the lower.</summary>
    const int DepthInCar = 20;

    const int SittingTime = 8, TakingTime = 14, TurningTime = 2;

    /// <summary>The signs that rise from a heart, and how high they are in each of its pictures.</summary>
    static readonly (int X, int Y, int W, int H)[] HEART_IMG_RECT = [(0, 10, 11, 10), (11, 10, 16, 10), (27, 10, 21, 10), (0, 20, 20, 10), (20, 20, 23, 10)];
    static readonly int[] HEART_IMG_OY = [0, 0, 0, 0, 23, 30, 33, 35, 34, 34];

    static readonly int[] draw_tmp1 = new int[2];
    static readonly Vector3D draw_tmp2 = new();

    bool FacesRight => (flg_anime & ANIME_DIRECT) != 0;
    bool Does(int anime) => (flg_anime & anime) != 0;

    /// <summary>Enters the person and what floats above it.</summary>
    public void Draw_chInsert()
    {
        if (!flg_disp) return;
        Camera.ConvertGlobalToCamera(pos, draw_tmp1);
        (int x, int y) = (draw_tmp1[0], draw_tmp1[1]);
        if (!Camera.ChDisplayable(x, y - 12, 7, 12)) return;

        int depth = Has(FLG_ELEVATOR_HIDE_BACK) ? DepthInCar : Has(FLG_ESCALATOR_USE | FLG_STAIR_USE) ? GOBJDEPTH_BUILD : y + GOBJDEPTH_HUMAN;
        if (Has(FLG_ELEVATOR_HIDE_BACK | FLG_ESCALATOR_USE | FLG_STAIR_USE)) Enter(GOBJTYPE_HUMAN, depth, x, y);
        else HumanManager.GetInstance().Insert_customerObj(id, y);

        if (flg_getHappyPoint && cnt_getHappyPoint is >= 0 and <= GET_HAPPY_END_TIME) Enter(GOBJTYPE_HUMAN_EF_GAGE, depth, x, y);
        if (flg_getHeartPoint && cnt_getHeartPoint is >= 0 and < GET_HEART_END_TIME + GET_HEART_HEART_STOP) Enter(GOBJTYPE_HUMAN_EF_HEART, depth, x, y);
        if (flg_fukidashi != 0 && wait_fukidashi < 1 && isHeard_ != false && AppData.FLG_FUKIDASHI_DISP != 0)
            HumanManager.GetInstance().InsertSpeaker(this, x, y - HumanManager.fukidashi_h - 21);
    }

    /// <summary>Enters what the person says, unless something is written there already: then it stays unsaid.</summary>
    internal void EnterWord(Graphics g, int x, int y)
    {
        if (apdat_.GetBalloon(id_fukidashi)?.GetSize(g) is not var (width, height)) return;
        isHeard_ = Map.GetInstance().TakePlace(x - width / 2, y - height, width, height, isNew: isHeard_ == null);
        if (isHeard_ == true) Map.GetInstance().InsertGameObject(GOBJDEPTH_FUKIDASHI, new(GOBJTYPE_FUKIDASHI2, x, y, Frame: id_fukidashi));
    }

    void Enter(int type, int depth, int x, int y) => Map.GetInstance().InsertGameObject(depth, new(type, x, y, Id: id));

    public void Draw(Graphics g)
    {
        if (c_data == null)
        {
            Log.Info($"■Human_K draw() c_data == null, human_id = {id}");
            return;
        }
        Camera.ConvertGlobalToCamera(pos, draw_tmp1);
        (int x, int y) = (draw_tmp1[0], draw_tmp1[1]);
        seb_id = FacesRight ? 1 : 0;

        Camera camera = Camera.GetInstance();
        if (camera.scope_obj == this && camera.camera_mode is Camera.CAMERA_MODE_SCOPE_NORMAL or Camera.CAMERA_MODE_SCOPE_FOLLOW)
            DrawPicture(g, Pictures.Common2.Ring, x - 8, y - 6);
        if (!IsClerk && Does(ANIME_TOLET)) return;

        (int sheet, int frame) = IsClerk ? ClerkPose() : Pose();
        // In a doorway or a car one sees only what is in front of the opening.
        bool clipped = Has(FLG_ELEVATOR_HIDE_BACK) && (IsClerk || sheet <= Sheets.Human.WalkRight);
        if (clipped) ClipToDoor(g);
        if (IsClerk) apdat_.DrawCommonSheet(g, x, y, sheet, apdat_.clerk[clerk_id].imgId_, frame);
        else DrawCustomer(g, x, y, sheet, frame);
        if (clipped) g.PopClip();

        if (!flg_hitCursor) return;
        flg_hitCursor = false;
        DrawPicture(g, AppData.RESCOM2_IMG_FINGER_D, x - 4, y - 40);
    }

    static void DrawPicture(Graphics g, int image, int x, int y) => g.DrawImage(apdat_.resCom2_.img[image], x, y);

    void ClipToDoor(Graphics g)
    {
        int[] corner = Camera.ConvertScreenToCamera(Map.GetInstance().GetScreenPosFromAdress(address[0], address[1], draw_tmp2));
        g.ClipRect(corner[0] + 2, corner[1] - 40, 28, 40, true);
    }

    (int Sheet, int Frame) ClerkPose()
    {
        if (!Does(ANIME_CLERKACT)) return (FacesRight ? Sheets.Common2.ClerkRight : Sheets.Common2.ClerkLeft, WalkFrame());
        // Halfway the clerk turns to the other side.
        bool right = FacesRight == cnt_anime < CLERKACT_FRAME * CLERKACT_NUM;
        return (right ? Sheets.Common2.ClerkShowRight : Sheets.Common2.ClerkShowLeft, cnt_anime / CLERKACT_FRAME % 2);
    }

    (int Sheet, int Frame) Pose() =>
        Does(ANIME_USEREGI) ? (Sheets.Human.AtTheTill, Taking()) :
        Does(ANIME_JAMP) ? (Sheets.Human.Hop, jamp_obj.ChAir() ? 1 : 0) :
        Does(ANIME_TEATIME) ? (Sheets.Human.Seated, cnt_anime / SittingTime % 2) :
        Does(ANIME_GETITEM) ? (FacesRight ? Sheets.Human.TakesRight : Sheets.Human.TakesLeft, Taking()) :
        Does(ANIME_ROTATE | ANIME_REFRESH) ? (Sheets.Human.Turning, cnt_anime / TurningTime % 4) :
        Does(ANIME_REST) ? (Sheets.Human.Seated, 0) :
        Does(ANIME_ADMIRE) ? (Sheets.Human.Turning, FacesRight ? 2 : 1) :
        (Sheets.Human.WalkLeft + seb_id, WalkFrame());

    int Taking() => cnt_anime is >= 1 and <= TakingTime ? 1 : 0;
    int WalkFrame() => Does(ANIME_WALK) ? frame / (int)Speed(GET_TYPE_SPD_ANIME_TIME) % 4 : 0;

    void DrawCustomer(Graphics g, int x, int y, int sheet, int frame)
    {
        DrawIcons(g);
        bool hops = Does(ANIME_JAMP) && sheet == Sheets.Human.Hop;
        int height = hops ? jamp_obj.py / 10000 : 0;
        apdat_.DrawSeb(g, x, y - height, apdat_.resHuman_.seb[sheet], apdat_.resHuman_.img[img_id], frame);
        if (c_data!.IsRegular)
            DrawPicture(g, AppData.RESCOM2_IMG_REGULAR_STAR, x + 7 * seb_id - 8, y - height - 24);
        if (hops)
        {
            g.SetColor(39, 39, 39);
            g.DrawLine(x - 4, y, x + 4, y, 1);
            g.DrawLine(x - 5, y - 1, x + 5, y - 1, 1);
        }
        else DrawBelongings(g, x, y);
    }

    /// <summary>What the person has just taken rises from the shelf.</summary>
    void DrawIcons(Graphics g)
    {
        foreach (EffectObj icon in ef_tenantItem)
        {
            if (!icon.flg_exist || icon.wait >= 1) continue;
            int[] part = EffectObj.GetEffectParam(icon.img_id, icon.ef_id), start = Camera.ConvertScreenToCamera(icon.START_POS);
            g.DrawImage(apdat_.resCom2_.img[part[4]], start[0] - 7, start[1] - icon.pos[1] / 10000 - 15, part[0], part[1], part[2], part[3]);
        }
    }

    void DrawBelongings(Graphics g, int x, int y)
    {
        if (Has(FLG_SHOPPING_CAGO)) apdat_.DrawCommonSheet(g, FacesRight ? x - 4 : x + 4, y - 2, Sheets.Common2.Basket, Pictures.Common2.Basket, seb_id);
        if (Does(ANIME_TEATIME)) DrawPicture(g, Pictures.Common2.Table, x - 15, y - 9);
        if (Does(ANIME_REFRESH)) apdat_.DrawCommonSheet(g, x, y, Sheets.Common2.Steam, Pictures.Common2.Steam, cnt_anime / TurningTime % 4);

        if (!Has(FLG_BUY) || !Has(FLG_SHOPPING_BAG) || Has(FLG_NODISP_BAG) || AppData.FLG_SHOPPING_BAG != 1) return;
        int hand = FacesRight ? x + 6 : x - 6;
        if (Has(FLG_HASHIGO)) apdat_.DrawCommonSheet(g, hand, y + 1, Sheets.Common2.Bag, Pictures.Common2.Bag, seb_id);
        else if (Has(FLG_RETURNROUTE)) apdat_.DrawCommonSheet(g, hand, Does(ANIME_WALK) ? y - 4 : y - 3, Sheets.Common2.Bags, Pictures.Common2.Bags, item_bag);
    }

    /// <summary>The happiness that the person has gained, and how much is still needed for the next heart.</summary>
    public void Draw_efGage(Graphics g, int dx, int dy)
    {
        const int length = 20, colors = 5;
        int needed = c_data!.GetSatisfactoryPoint(c_data.satisfactory_grade, c_data.satisfactory_lv);
        int filled = GameUtil.RateConvert(c_data.param_happy / 10000, 0, needed, 0, length, true);
        Image? gauge = apdat_.resCom2_.img[Pictures.Common2.Happiness];
        g.DrawImage(gauge, dx - 6, dy - 25, 0, 0, 24, 7);
        g.DrawImage(gauge, dx - 4, dy - 23, 2, 3 * Math.Min(heart_getNum, colors - 1) + 7, filled, 3);
        apdat_.DrawNumImage(g, AppData.RESCOM2_SEB_NUMBER03, "", getHappyPoint / 10000, "", dx - 8, dy - 25, 0, Graphics.ANCHOR_RIGHT);
    }

    /// <summary>A heart swells and bursts, and a sign of how many it was rises from it.</summary>
    public void Draw_efHeart(Graphics g, int dx, int dy)
    {
        const int firstSignFrame = 4, firstSignStep = 16;
        int frame = GameUtil.RateConvert(cnt_getHeartPoint, 1, GET_HEART_END_TIME - 1, 0, HEART_IMG_OY.Length - 1, true);
        apdat_.DrawCommonSheet(g, dx, dy, Sheets.Common2.Heart, Pictures.Common2.Hearts, frame);
        int sign = Math.Min(disp_heartEfPoint, HEART_IMG_RECT.Length) - 1;
        if (frame < firstSignFrame || cnt_getHeartPoint < firstSignStep || sign < 0) return;
        int[] start = Camera.ConvertScreenToCamera(heart_screenPos);
        var (sx, sy, w, h) = HEART_IMG_RECT[sign];
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.Hearts], start[0] - w / 2, start[1] - HEART_IMG_OY[frame], sx, sy, w, h);
    }
}
