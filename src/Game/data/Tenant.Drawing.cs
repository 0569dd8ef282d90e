using static game_lumo.Map;

namespace data_lumo;

// A cell's pictures. What stands still is painted into the map's picture; what moves enters the map's depth pool in
// every frame. (x, y) is the cell's upper left corner.
public partial class Tenant
{
    /// <summary>Frames of the digit sheet behind the digits.</summary>
    const int UnitFrame = 16, CurrencyFrame = 17;
    const int DigitWidth = 8;

    /// <summary>Frames of the sheet of plates.</summary>
    public const int SoldOutPlate = 0, ClosedPlate = 1;

    /// <summary>Half periods of the balloon that tells of a missing way, and of the one of a closed shop.</summary>
    const int TF_NOROUTE_TIME = 20, ClosedBalloonHalf = 30;

    static int W => Camera.MAP_SCREEN_TENANT_W;
    static int H => Camera.MAP_SCREEN_TENANT_H;

    static bool ShowsBuildHints => apdat_.sysSave_.ints[AppData.SYSSAVEI_BUILD_HINT] == 1;

    /// <summary>Width of the building in pixels.</summary>
    int PixelWidth => size_yoko[ID_TENANT] * W;

    static void DrawCommon(Graphics g, int image, int x, int y) => g.DrawImage(apdat_.resCom_.img[image], x, y);

    static void Enter(int depth, in DepthPool.Entry entry) => Map.GetInstance().InsertGameObject(depth, entry);

    /// <summary>The cell's part of the map's picture.</summary>
    public void Draw(Graphics g, int x, int y, int address_x, int address_y)
    {
        if (chip_tenant == null) DrawCommon(g, Pictures.Common.Corridor, x, y);
        else if (construction_cnt < 1) DrawBuilding(g, chip_tenant, x, y);
        Draw_DepartPartsSide(g, x, y);
        Draw_DepartPartsRoofTop(g, x, y);
    }

    void DrawBuilding(Graphics g, ChipModel model, int x, int y)
    {
        if (model.type_ == TYPE_ENTRANCE) apdat_.DrawSeb(g, x, y, apdat_.resCom_.seb[Sheets.Common.Elevator], apdat_.resCom_.img[Pictures.Common.Entrance], 0);
        else if (model.type_ == TYPE_ELEVATOR) apdat_.resCom_.DrawSeb(g, x, y, model.seb_, 0);
        else if (!IsHead) return;
        else if (tenantData == null) DrawCommon(g, model.img_, x, y);
        else
        {
            bool closed = !flg_business && cnt_shutter == 0;
            if (!closed || isEdited) DrawCommon(g, model.img_, x, y);
            if (closed) DrawShutters(g, x, y);
            else if (tenantData.sale_point > 0)
                apdat_.DrawCommonSheet(g, x + PixelWidth / 2, y + 18, Sheets.Common2.SaleTag, Pictures.Common2.SaleTag, 1);
            if (tenantData.ChSlotRelease())
                g.DrawImage(apdat_.resCom2_.img[AppData.RESCOM2_IMG_TENANT_SERVICE_ICON], x + PixelWidth - 18, y + 3);
        }
    }

    /// <summary>A shutter for each column; while the player edits the store, one sees through them.</summary>
    void DrawShutters(Graphics g, int x, int y)
    {
        if (isEdited) g.PushRenderMode(Graphics.OP_ADD, 128, 127);
        for (int i = 0; i < size_yoko[ID_TENANT]; i++) DrawCommon(g, Pictures.Common.Shutter, x + W * i, y);
        if (isEdited) g.PopRenderMode();
    }

    /// <summary>The passage in front of the cell; y is its own upper edge.</summary>
    public void Draw_road(Graphics g, int x, int y, int floor)
    {
        if (construction_cnt > 0 && chip_tenant != null) return;
        DrawCommon(g, floor == Map.OFF_GFLOOR ? Pictures.Common.StripGround : Pictures.Common.Strip, x, y);
    }

    /// <summary>Frames a cell in which the chosen model can stand.</summary>
    public void Draw_buildRect(Graphics g, int x, int y)
    {
        if (flg_build && ShowsBuildHints) DrawFreeFrame(g, x, y);
    }

    internal static void DrawFreeFrame(Graphics g, int x, int y)
    {
        g.DrawRect(x + 1, y + 1, 29, 29, Graphics.GetColorOfRGB(129, 195, 75));
        g.DrawRect(x + 2, y + 2, 27, 27, Graphics.GetColorOfRGB(175, 247, 118));
    }

    /// <summary>The store's outer walls.</summary>
    public void Draw_DepartPartsSide(Graphics g, int x, int y)
    {
        if (depart_setup == DEPART_NORAML) return;
        bool below = floor < Map.OFF_GFLOOR;
        if (Has(DEPART_FLOORLEFT)) DrawCommon(g, below ? Pictures.Common.BasementLeft : Pictures.Common.WallLeft, x - (below ? 3 : 12), y);
        if (Has(DEPART_FLOORRIGHT)) DrawCommon(g, below ? Pictures.Common.BasementRight : Pictures.Common.WallRight, x + W, y);
        if (Has(DEPART_FLOORLEFT_ENTRANCE)) DrawCommon(g, Pictures.Common.EntranceLeft, x - 20, y);
        if (Has(DEPART_FLOORRIGHT_ENTRANCE)) DrawCommon(g, Pictures.Common.EntranceRight, x + W, y);
        if (Has(DEPART_FLOORLEFT_ENTRANCE_HALF)) DrawHalfWall(g, 0, x - 13, y);
        if (Has(DEPART_FLOORRIGHT_ENTRANCE_HALF)) DrawHalfWall(g, 1, x + W, y);
    }

    static void DrawHalfWall(Graphics g, int side, int x, int y) =>
        apdat_.DrawSeb(g, x, y, apdat_.resCom_.seb[Sheets.Common.HalfWalls], apdat_.resCom_.img[Pictures.Common.HalfWalls], side);

    public void Draw_DepartPartsRoofTop(Graphics g, int x, int y)
    {
        if (!Has(DEPART_ROOFTOP)) return;
        bool below = floor < Map.OFF_GFLOOR;
        int endY = y - (below ? 16 : 20);
        DrawCommon(g, below ? Pictures.Common.Ceiling : Pictures.Common.Roof, x, y - 20);
        if (Has(DEPART_ROOFTOP_LEFT)) DrawCommon(g, below ? Pictures.Common.CeilingLeft : Pictures.Common.RoofLeft, x - (below ? 3 : 12), endY);
        if (Has(DEPART_ROOFTOP_RIGHT)) DrawCommon(g, below ? Pictures.Common.CeilingRight : Pictures.Common.RoofRight, x + W, endY);
    }

    bool Has(int shellPart) => (depart_setup & shellPart) != 0;

    /// <summary>Enters what moves, blinks or stands in front of people.</summary>
    public void Draw_activeObj(Graphics g, int x, int y, int address_x, int address_y)
    {
        if (chip_tenant != null && construction_cnt < 1) EnterBuilding(g, chip_tenant, x, y);
        else if (chip_tenant != null)
        {
            int stage = GameUtil.RateConvert(construction_cnt, CONSTRUCTION_MAX, 0, 1, 4, true);
            Enter(GOBJDEPTH_TENANT, new(GOBJTYPE_MAPCHIP, x, y, Image: Pictures.Common.Scaffold1 - 1 + stage));
        }
        if (flg_hitCursor)
        {
            flg_hitCursor = false;
            g.SetColor(0, 255, 0);
            g.DrawRect(x, y, PixelWidth - 1, H - 1);
            Enter(GOBJDEPTH_FUKIDASHI, new(GOBJTYPE_COM_IMG, x + (PixelWidth + 1) / 2 - 15, y - 15, Image: Pictures.Common.Marker));
        }
        Draw_stepZSort(g, x, y, address_x, address_y);
        Draw_money(g, x, y);
        Draw_tf(g, x, y);
        if (!ef_equipBonus.flg_exist) return;
        int risen = ef_equipBonus.pos[1] / 10000 - EF_EQUIPBONUS_OY + FameRow;
        Enter(GOBJDEPTH_FUKIDASHI, new(GOBJTYPE_COM2_IMG, x + PixelWidth / 2 - FameMiddle, y - risen, Image: Pictures.Common2.WordFameUp));
    }

    void EnterBuilding(Graphics g, ChipModel model, int x, int y)
    {
        if (elevator != null || entrance != null)
        {
            // The open door's frame is 4: nothing stands in the way then.
            int door = (elevator?.animeF ?? entrance!.animeF) % 4;
            if (door != 0) Enter(GOBJDEPTH_TENANT2, new(GOBJTYPE_MAPCHIP, x, y, Image: model.img_, Sheet: model.seb_, Frame: door));
            if (flg_build && ShowsBuildHints) Enter(GOBJDEPTH_TENANT2, new(GOBJTYPE_TENANT_RECT, x, y));
            return;
        }
        if (tenantData == null) return;
        if (!flg_business && cnt_shutter is > 0 and < TenantData.SHUTTER_ANIME_TIME)
        {
            int visible = GameUtil.RateConvert(cnt_shutter, TenantData.SHUTTER_ANIME_TIME, 0, 0, H, true);
            g.PushImageClip(x, y, PixelWidth, visible);
            DrawShutters(g, x, y + visible - H);
            g.PopImageClip();
        }
        EnterPlate(x, y);
    }

    /// <summary>Enters stairs and escalators: a part behind the people on them, and a part in front.</summary>
    public void Draw_stepZSort(Graphics g, int x, int y, int address_x, int address_y)
    {
        if (chip_step == null || !IsStepHead) return;
        y -= chip_step.StepsAbove;
        if (chip_step.type_ == TYPE_STAIR)
        {
            EnterStep(chip_step, GOBJDEPTH_STAIR, direct, x, y);
            EnterStep(chip_step, GOBJDEPTH_HUMAN, direct + 2, x, y);
        }
        else if (chip_step.type_ == TYPE_ESCALATOR)
        {
            int frontX = x + 9 * (1 - direct);
            EnterStep(chip_step, GOBJDEPTH_STAIR, 2 * direct, x, y);
            EnterStep(chip_step, GOBJDEPTH_HUMAN, 2 * direct + 1, frontX, y);
            EnterStep(chip_step, GOBJDEPTH_ESCALATOR2, direct + 4, frontX, y);
        }
    }

    static void EnterStep(ChipModel step, int depth, int frame, int x, int y) =>
        Enter(depth, new(GOBJTYPE_MAPCHIP, x, y, Image: step.img_, Sheet: step.seb_, Frame: frame));

    /// <summary>Enters the amounts that rise from the shop.</summary>
    public void Draw_money(Graphics g, int x, int y)
    {
        if (AppData.FLG_NYUUKIN == 0) return;
        for (int i = 0; i < money_.Length; i++)
            if (money_[i] is { Shown: true, Wait: < 1 }) EnterMoney(money_[i], x, y);
    }

    void EnterMoney(in Money money, int x, int y)
    {
        bool hasMark = AppData.HasCurrencies, dollars = AppData.ShowsDollars;
        var (left, width) = SumPlace(money.Text);
        x += left;
        y += H - money.Py / 10000 - money.Row * SumHeight - RiseOverPlates(left, width);
        if (dollars) Enter(GOBJDEPTH_MONEY, new(GOBJTYPE_COM2_IMG, x, y, Image: AppData.RESCOM2_IMG_DOLLAR));
        else if (hasMark) EnterDigit(CurrencyFrame, x - 1, y);
        foreach (char digit in money.Text) EnterDigit(digit - '0', x += DigitWidth, y);
        int zeros = dollars ? 2 : hasMark && !Language.Japanese() ? 1 : 0;
        for (int i = 0; i < zeros; i++) EnterDigit(0, x += DigitWidth, y);
        if (!dollars) EnterDigit(UnitFrame, x + DigitWidth, y);
    }

    static void EnterDigit(int frame, int x, int y) => Enter(GOBJDEPTH_MONEY, new(GOBJTYPE_COM2_SEB, x, y, Sheet: AppData.RESCOM2_SEB_NUMBER00, Frame: frame));

    bool MissesWay => !ch_movingGround && frame % (2 * TF_NOROUTE_TIME) >= TF_NOROUTE_TIME;
    bool ShowsClosed => tenantData != null && !flg_business && cnt_shutter == 0 && cnt_shutterFukidashi < SHUTTER_BALLOON_TIME;

    /// <summary>Enters the speech balloon; without one, the signs of a missing way or of a shop that has just closed.</summary>
    public void Draw_tf(Graphics g, int x, int y)
    {
        int middle = x + PixelWidth / 2;
        if (tf_flgExist)
        {
            EnterBalloon(tf_imgId, middle, y - tf_py / 10000);
            return;
        }
        if (construction_cnt > 0 || !IsHead || chip_tenant is not { type_: TYPE_TENANT or TYPE_STATION or TYPE_BUS or TYPE_HELI }) return;
        if (MissesWay) EnterBalloon(Pictures.Common.WordNoWay, middle, y - TF_INITPY / 10000);
        else if (ShowsClosed)
        {
            int plate = cnt_shutterFukidashi < ClosedBalloonHalf ? SoldOutPlate : ClosedPlate;
            Enter(GOBJDEPTH_FUKIDASHI, new(GOBJTYPE_COM2_SEB, middle, y + 22 - TF_INITPY / 10000, Sheet: Sheets.Common2.ShopPlates, Frame: plate));
        }
    }

    static void EnterBalloon(int image, int middle, int y) =>
        Enter(GOBJDEPTH_FUKIDASHI, new(GOBJTYPE_COM_IMG, middle - apdat_.resCom_.img[image]!.Width / 2, y, Image: image));

    /// <summary>Shows how a corridor or a shaft would look here.</summary>
    public static void Draw_buildRoad(Graphics g, ChipModel model, int x, int y)
    {
        if (model.type_ == TYPE_ELEVATOR) apdat_.resCom_.DrawSeb(g, x, y, AppData.RESCOM_SEB_ELEVATOR2, 1);
        else if (model.type_ == TYPE_ROUTE) DrawCommon(g, Pictures.Common.Corridor, x, y);
        else return;
        DrawCommon(g, Pictures.Common.StripGround, x, y + H);
    }

    /// <summary>Guide lines around a cell of a run.</summary>
    /// <param name="id">0: a single cell, 1: a run to the side, 2: a run upward.</param>
    public static void Draw_buildRoadLine(Graphics g, int x, int y, int id)
    {
        int right = x + W, bottom = y + H + Camera.MAP_SCREEN_PASSAGE_LEN;
        if (id == 0)
        {
            g.SetColor(255, 0, 255);
            g.DrawRect(x, y, right - x, bottom - y);
            return;
        }
        g.SetColor(255, 0, 0);
        if (id == 1)
        {
            g.DrawLine(x, y, right, y, 1);
            g.DrawLine(x, bottom, right, bottom, 1);
        }
        else if (id == 2)
        {
            g.DrawLine(x, y, x, bottom, 1);
            g.DrawLine(right, y, right, bottom, 1);
        }
    }
}
