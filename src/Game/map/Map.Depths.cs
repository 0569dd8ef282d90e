namespace game_lumo;

// What stands in front of what: while the map is painted, everybody enters pictures with a depth.
public partial class Map
{
    public const int
        GOBJTYPE_FUKIDASHI = 0, GOBJTYPE_HUMAN_ALL = 1, GOBJTYPE_HUMAN = 2, GOBJTYPE_MAPCHIP = 3, GOBJTYPE_GAME = 4,
        GOBJTYPE_COM_IMG = 5, GOBJTYPE_COM2_IMG = 6, GOBJTYPE_COM2_SEB = 7, GOBJTYPE_VEHICLE = 8,
        GOBJTYPE_HUMAN_EF_GAGE = 9, GOBJTYPE_HUMAN_EF_HEART = 10, GOBJTYPE_TENANT_RECT = 11, GOBJTYPE_FUKIDASHI2 = 1000;

    public const int
        GOBJDEPTH_VEHICLE_BACK = 0, GOBJDEPTH_VEHICLE = 10, GOBJDEPTH_ROAD_1F = 11, GOBJDEPTH_TENANT = 15, GOBJDEPTH_TENANT2 = 35,
        GOBJDEPTH_ROUTE = 40, GOBJDEPTH_STAIR = 45, GOBJDEPTH_BUILD = 48, GOBJDEPTH_HUMAN = 50, GOBJDEPTH_ESCALATOR2 = 305,
        GOBJDEPTH_FUKIDASHI = 310, GOBJDEPTH_MONEY = 320;

    /// <summary>Frame of a plate over which a sign stands: words lie over all pictures, so it gets none.</summary>
    public const int CoveredPlate = 1;

    readonly DepthPool pool_ = new();

    /// <summary>Places of the signs and words over the store. What people say lies over everything else, so it keeps away from them.</summary>
    readonly List<(int X, int Y, int Width, int Height)> written_ = [];

    /// <summary>Those of the sums that rise: nobody begins to talk over them.</summary>
    readonly List<(int X, int Y, int Width, int Height)> sums_ = [];

    /// <summary>Only while the map is being painted.</summary>
    public void InsertGameObject(int depth, in DepthPool.Entry entry)
    {
        if (!pool_.Insert(depth, entry) && pool_.Count == DepthPool.Capacity)
            Log.Info("■Map insertGameObject() ★★★ オブジェクト容量オーバー ★★★");
        if (depth == GOBJDEPTH_FUKIDASHI) KeepPlace(entry, written_);
        else if (depth == GOBJDEPTH_MONEY) KeepPlace(entry, sums_);
    }

    void KeepPlace(in DepthPool.Entry sign, List<(int X, int Y, int Width, int Height)> places)
    {
        // Plates of a new level hang until the player comes: everybody in these shops would fall silent.
        if (sign is { Type: GOBJTYPE_COM2_IMG, Image: AppData.RESCOM2_IMG_LVUP }) return;
        var picture = sign.Type switch { GOBJTYPE_COM_IMG => Picture(sign.Image), GOBJTYPE_COM2_IMG => apdat_.resCom2_.img[sign.Image], _ => null };
        if (picture != null) places.Add((sign.X, sign.Y, picture.Width, picture.Height));
        else if (sign.Type == GOBJTYPE_COM2_SEB && apdat_.resCom2_.seb[sign.Sheet]?.GetBRect(sign.Frame) is { } frame)
            places.Add((sign.X + frame.X, sign.Y + frame.Y, frame.Width, frame.Height));
    }

    /// <summary>Takes a place for a word. False: something is written there.</summary>
    /// <param name="isNew">It wasn't said yet in the picture before.</param>
    public bool TakePlace(int x, int y, int width, int height, bool isNew)
    {
        if (IsTaken(written_) || isNew && IsTaken(sums_)) return false;
        written_.Add((x, y, width, height));
        return true;

        bool IsTaken(List<(int X, int Y, int Width, int Height)> places)
        {
            foreach (var other in places)
                if (x < other.X + other.Width && other.X < x + width && y < other.Y + other.Height && other.Y < y + height) return true;
            return false;
        }
    }

    public void ClearZSortObjects()
    {
        pool_.Clear();
        written_.Clear();
        sums_.Clear();
    }

    /// <summary>Everything in the pool, from the back to the front.</summary>
    public void DrawZSortObjects2(Graphics g)
    {
        g.SetClipEnable(true);
        g.SetImageClip(0, Camera.VIEW_Y, Camera.Width, Camera.Height);
        foreach (ref readonly var o in pool_) DrawObject(g, o);
    }

    internal void DrawObject(Graphics g, in DepthPool.Entry o)
    {
        var common = apdat_.resCom_;
        var common2 = apdat_.resCom2_;
        switch (o.Type)
        {
            case GOBJTYPE_FUKIDASHI:
                apdat_.DrawCommonSheet(g, o.X, o.Y, o.Sheet, o.Image, o.Frame);
                break;
            case GOBJTYPE_HUMAN_ALL:
                HumanManager.GetInstance().Sort_zSortObj();
                HumanManager.GetInstance().Draw_zSortObj(g);
                break;
            case GOBJTYPE_HUMAN:
                HumanManager.GetInstance().human_k[o.Id].Draw(g);
                break;
            case GOBJTYPE_MAPCHIP when o.Sheet != DepthPool.NoSheet:
                apdat_.DrawSeb(g, o.X, o.Y, common.seb[o.Sheet], common.img[o.Image], o.Frame);
                break;
            case GOBJTYPE_MAPCHIP:
                g.DrawImage(common.img[o.Image], o.X, o.Y);
                break;
            case GOBJTYPE_COM_IMG:
                g.DrawImage(common.img[o.Image], o.X, o.Y);
                if (HasWrittenWords) DrawSignText(g, o);
                break;
            case GOBJTYPE_COM2_IMG:
                g.DrawImage(common2.img[o.Image], o.X, o.Y);
                if (HasWrittenWords) DrawPlateText(g, o);
                break;
            case GOBJTYPE_COM2_SEB:
                common2.seb[o.Sheet]?.DrawFrame(g, o.X, o.Y, common2.img, o.Frame, -1);
                if (o.Sheet == Sheets.Common2.ShopPlates && HasWrittenWords) DrawClosedText(g, o);
                break;
            case GOBJTYPE_VEHICLE:
                g.DrawImage(common2.img[o.Image], o.X, o.Y);
                break;
            case GOBJTYPE_HUMAN_EF_GAGE:
                HumanManager.GetInstance().human_k[o.Id].Draw_efGage(g, o.X, o.Y);
                break;
            case GOBJTYPE_HUMAN_EF_HEART:
                HumanManager.GetInstance().human_k[o.Id].Draw_efHeart(g, o.X, o.Y);
                break;
            case GOBJTYPE_TENANT_RECT:
                Tenant.DrawFreeFrame(g, o.X, o.Y);
                break;
            case GOBJTYPE_FUKIDASHI2:
                apdat_.DrawFukidashi(g, o.X, o.Y, o.Frame);
                break;
        }
    }

    // The words of pictures that have none in languages that came as a table.
    const int Middle = Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE;
    static bool HasWrittenWords => Language.Pack != null;

    static void DrawPlateText(Graphics g, in DepthPool.Entry o)
    {
        if (o.Image == Pictures.Common2.WordFameUp)
            AppData.DrawStringBold_NoneFukidasi(g, Language.LT("評判UP"), o.X, o.Y + 12, 40,
                Graphics.GetColorOfRGB(156, 200, 255), Graphics.GetColorOfRGB(0, 30, 137), 15, Middle, 1, 0.8f);
        else if (o.Image == AppData.RESCOM2_IMG_LVUP && o.Frame != CoveredPlate)
            DrawLabel(g, "LEVEL UP!!", o.X + 2, o.Y, 50, 12, Graphics.GetColorOfRGB(150, 30, 40));
    }

    static void DrawClosedText(Graphics g, in DepthPool.Entry o)
    {
        var (text, color) = o.Frame == Tenant.SoldOutPlate ? ("品切れ", Graphics.GetColorOfRGB(31, 64, 78)) : ("閉店", Graphics.WHITE);
        DrawLabel(g, text, o.X - 21, o.Y - 17, 44, 12, color);
    }

    static void DrawSignText(Graphics g, in DepthPool.Entry o)
    {
        switch (o.Image)
        {
            case Pictures.Common.WordOpen:
                DrawLabel(g, "オープン", o.X + 2, o.Y + 1, 34, 15, Graphics.GetColorOfRGB(33, 111, 255));
                break;
            case Pictures.Common.WordSpecial:
                DrawLabel(g, "専門フロア", o.X + 3, o.Y + 1, 44, 15, Graphics.GetColorOfRGB(255, 48, 21));
                break;
            case Pictures.Common.WordNoWay:
                DrawLabel(g, "道がない", o.X + 2, o.Y + 1, 41, 15, Graphics.WHITE);
                break;
            case Pictures.Common.WordPerfect:
                DrawLabel(g, "相性抜群", o.X + 1, o.Y + 1, 46, 15, Graphics.GetColorOfRGB(41, 76, 255));
                break;
        }
    }

    static void DrawLabel(Graphics g, string text, int x, int y, int width, int height, int color) =>
        AppData.DrawString_NoneFukidasi(g, Language.LT(text), x, y, width, height, color, Middle);
}
