namespace game_lumo;

// The building and what is around it, from the back to the front. What moves goes into the pool of depths.
public partial class Map
{
    const int SkyHeight = 720, WeatherBand = 32;

    /// <summary>This many clock ticks before the month ends, the next month's sky begins to appear.</summary>
    const int Dawn = 120;

    /// <summary>How far balloons and marks reach beyond their cell.</summary>
    const int Overhang = 48;

    static readonly int[] floorOnView = new int[2], corner = new int[2];
    static readonly Vector3D place = new();

    static int[] Save => apdat_.save_.ints;
    static Image? Picture(int number) => apdat_.resCom_.img[number];
    static bool IsFine => p_data.flg_fever == 1 || p_data.now_weather == PlayerData.WEATHER_SUN;

    public void Draw(Graphics g)
    {
        place.Set(Camera.MAP_GLOBAL_LEFT, Camera.DEPART_GLOBAL_BOTTOM + Camera.DEPART_GLOBAL_BLOCK_H * OFF_GFLOOR, 0);
        Camera.ConvertGlobalToCamera(place, floorOnView);
        place.Set(Camera.DEPART_GLOBAL_LEFT, Camera.DEPART_GLOBAL_BOTTOM, 0);
        Camera.ConvertGlobalToCamera(place, corner);
        int street = floorOnView[1] - Camera.MAP_SCREEN_PASSAGE_LEN;
        Draw_ground(g, street);
        Draw_sky(g, floorOnView[0], street - SkyHeight);
        Draw_skyHigh(g, street - SkyHeight);
        Draw_backRail(g);
        SetFlgInDisplay();
        DrawCells(g);
    }

    void DrawCells(Graphics g)
    {
        var vehicles = VehicleManager.GetInstance();
        for (int row = 0; row < FLOOR_MAX; row++)
        {
            int status = vehicles.GetRailDrawStatus(row);
            foreach (var cell in tenant[row])
                if (cell.flg_inDisplay) vehicles.Draw_rail(g, status, cell.disp_pos[0], cell.disp_pos[1]);
        }
        vehicles.Draw_train(g);
        vehicles.Draw_bus(g);
        foreach (var row in tenant)
            foreach (var cell in row)
            {
                // A building's first cell draws all of it, also when only the others can be seen.
                if (!cell.flg_inDisplay) continue;
                int x = cell.disp_pos[0], y = cell.disp_pos[1];
                if (cell.flg_exist)
                {
                    cell.Draw_road(g, x, y + Camera.MAP_SCREEN_TENANT_H, cell.floor);
                    cell.Draw(g, x, y, cell.house_number, cell.floor);
                }
                cell.Draw_buildRect(g, x, y);
            }
    }

    /// <summary>Places of all cells in the view. Only those whose building reaches into it are drawn.</summary>
    void SetFlgInDisplay()
    {
        int width = Camera.Width, height = Camera.Height + Camera.VIEW_Y;
        foreach (var row in tenant)
            foreach (var cell in row)
            {
                int x = corner[0] + cell.house_number * Camera.MAP_SCREEN_TENANT_W, y = corner[1] - (cell.floor + 1) * FloorHeight - 1;
                (cell.disp_pos[0], cell.disp_pos[1]) = (x, y);
                int[] edges = GetTenantDispData(cell, x, y);
                int upperFloors = Math.Max(0, cell.size_tate[0] - 1) * FloorHeight;
                cell.flg_inDisplay = edges[0] <= width + Overhang && edges[2] >= -Overhang
                    && edges[3] >= -Overhang && edges[1] - upperFloors <= height + Overhang;
            }
    }

    /// <summary>Street, in front of the open part of the store with a pavement.</summary>
    void Draw_ground(Graphics g, int y)
    {
        if (y > Camera.Height + 60) return;
        var open = OpenArea;
        int tile = Camera.MAP_SCREEN_TENANT_W;
        for (int x = corner[0] % tile - tile; x < Camera.Width; x += tile)
        {
            int column = (x - corner[0]) / tile;
            bool pavement = column >= open.Left - 2 && column <= open.Right + 2;
            g.DrawImage(Picture(pavement ? AppData.RESCOM_IMG_GROUND01 : AppData.RESCOM_IMG_GROUND00), x, y);
        }
    }

    /// <summary>By day; late in the month the evening comes over it, and leaves again for the sky of the next month.</summary>
    static void Draw_sky(Graphics g, int x, int y)
    {
        int evening = EveningAlpha();
        if (evening < 255) TileSky(g, Sky(), x, y);
        if (evening > 0)
        {
            g.SetRenderMode(Graphics.OP_ADD, evening);
            TileSky(g, AppData.RESCOM_IMG_SKY02, x, y);
            g.SetRenderMode();
        }
    }

    static void TileSky(Graphics g, int number, int x, int y)
    {
        if (Picture(number) is not { } sky) return;
        int first = (x % sky.Width - sky.Width) % sky.Width;
        for (int left = first; left < Camera.Width; left += sky.Width) g.DrawImage(sky, left, y);
    }

    /// <summary>The sky behind the evening: of this month, and in its last week of the next.</summary>
    static int Sky()
    {
        bool fine = Save[AppData.SAVEI_WEEK] == 3 ? p_data.next_weather == PlayerData.WEATHER_SUN : IsFine;
        return fine ? AppData.RESCOM_IMG_SKY00 : AppData.RESCOM_IMG_SKY01;
    }

    internal static int EveningAlpha()
    {
        int time = Save[AppData.SAVEI_TIME];
        return Save[AppData.SAVEI_WEEK] switch
        {
            2 => Math.Min(time * 255 / AppData.WEEK_SECOND, 255),
            3 => Math.Clamp(255 - (time - (AppData.WEEK_SECOND - Dawn)) * 255 / Dawn, 0, 255),
            _ => 0,
        };
    }

    /// <summary>Above the painted sky its uppermost colour goes on.</summary>
    static void Draw_skyHigh(Graphics g, int height)
    {
        if (height < 1) return;
        FillSky(g, Sky(), height);
        int evening = EveningAlpha();
        if (evening == 0) return;
        g.SetRenderMode(Graphics.OP_ADD, evening);
        FillSky(g, AppData.RESCOM_IMG_SKY02, height);
        g.SetRenderMode();
    }

    static void FillSky(Graphics g, int number, int height)
    {
        if (Picture(number) is { } sky) g.FillRect(0, 0, Camera.Width, height, sky.GetARGBPixel(0, 0));
    }

    /// <summary>Rails beside the store.</summary>
    void Draw_backRail(Graphics g)
    {
        int width = Camera.Width, height = Camera.Height + Camera.VIEW_Y, tile = Camera.MAP_SCREEN_TENANT_W;
        int right = corner[0] + (HOUSENUMBER_MAX - 1) * tile;
        int[] status = GetRailInfo();
        for (int row = 0; row < FLOOR_MAX; row++)
        {
            int y = corner[1] - (row + 1) * FloorHeight - 1;
            if (y > height || y + FloorHeight < 0) continue;
            for (int x = corner[0] - tile; x + tile >= 0; x -= tile)
                if (x <= width) VehicleManager.GetInstance().Draw_rail(g, status[row], x, y);
            for (int x = right; x <= width; x += tile)
                if (x + tile > 0) VehicleManager.GetInstance().Draw_rail(g, status[row], x, y);
        }
    }

    /// <summary>Everything that moves, into the pool of depths.</summary>
    public void Draw_tenantActiveObj(Graphics g)
    {
        foreach (var row in tenant)
            foreach (var cell in row)
                if (cell.flg_exist && cell.flg_inDisplay) cell.Draw_activeObj(g, cell.disp_pos[0], cell.disp_pos[1], cell.house_number, cell.floor);
    }

    /// <summary>Rain, snow or confetti under the upper bar, in the first half of the month.</summary>
    public void Draw_weather(Graphics g)
    {
        int weather = p_data.flg_fever == 1 ? PlayerData.WEATHER_FEVER : p_data.now_weather;
        if (Save[AppData.SAVEI_WEEK] > 1 || weather < PlayerData.WEATHER_RAIN || Picture(AppData.RESCOM_IMG_WEATHER) is not { } bands) return;
        const int slow = 20;
        int period = weather == PlayerData.WEATHER_RAIN ? PlayerData.WEATHER_SPEED_RAIN : slow;
        int band = (weather - PlayerData.WEATHER_RAIN) * 2 + frame_ % period * 2 / period;
        for (int x = 0; x <= Camera.VIEW_W; x += bands.Width)
            g.DrawImage(bands, x, Camera.VIEW_Y, 0, band * WeatherBand, bands.Width, WeatherBand);
    }
}
