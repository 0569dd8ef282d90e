namespace game_lumo;

// What the select key does on the map: it tells about people and shops, and gives shops their next level.
public partial class Camera
{
    /// <summary>Side of the square with which the cursor touches people.</summary>
    public const int HIT_R = 6;

    /// <summary>1: it is drawn, for checking.</summary>
    public static int FLG_DISP_HITR;

    const int PersonWidth = 14, PersonHeight = 23;

    static AppData apdat_ => AppData.GetInstance();
    static PlayerData p_data => PlayerData.GetInstance();

    public void PushSelectKey()
    {
        if (p_data.flg_middleWindow) return;
        if (camera_mode == CAMERA_MODE_TENANTCUSTOMER) SelectAtCursor();
        else if (camera_mode == CAMERA_MODE_SCOPE_FOLLOW) SelectFollowed();
    }

    static bool IsSelected => Canvas.GetInstance().CheckKeyPulse(Canvas.KEY_SELECT);

    void SelectFollowed()
    {
        if (GetKeyDirection() != (0, 0)) StopFollowing();
        if (IsSelected && scope_obj != null) StoreNews.PersonChosen(scope_obj, followed: true);
        else if (scope_obj?.flg_exist == 0) scope_obj = null;
    }

    void SelectAtCursor()
    {
        bool pressed = IsSelected, hidden = notDisp_cnt < 1;
        if (hidden || IsKeyRepeated) scope_obj = null;
        if (PointedPlate() is { } plate)
        {
            if (pressed) PointAt(plate);    // it hangs upstairs, but what is told below belongs to the shop
            SelectShop(plate, pressed, hidden);
        }
        else if (pressed && IsMarkedShopMeant())
        {
            SelectShop(select_obj = marked_, pressed, hidden);
            marked_ = null;
        }
        else if (FindPerson() is { } person)
        {
            if (!hidden) (person.flg_hitCursor, scope_obj) = (true, person);
            if (pressed) StoreNews.PersonChosen(person);
            select_obj = null;
        }
        else if (scope_obj != null)
        {
            if (!pressed) return;
            StoreNews.PersonChosen(scope_obj);
            select_obj = null;
        }
        else SelectShop(FindShop(), pressed, hidden);
    }

    /// <summary>The second of two quick clicks opens the shop that the first one marked, whoever has come to stand there since.</summary>
    public bool IsMarkedShopMeant()
    {
        const int second = 20;
        FindCell();
        return marked_ != null && markedAgo_ < second && FindShop() == marked_;
    }

    /// <summary>The shop whose plate of a new level lies under the cursor, before people and the shop upstairs.</summary>
    public Tenant? PointedPlate()
    {
        foreach (var shop in p_data.tenantData_v)
            if (shop.parent.HasLevelPlateAt(cursor_pos.x, cursor_pos.y)) return shop.parent;
        return null;
    }

    /// <summary>Puts the cursor on a shop's first cell.</summary>
    public void PointAt(Tenant shop)
    {
        Map.GetInstance().GetScreenPosFromAdress(shop.house_number, shop.floor, cursor_pos);
        cursor_pos.Add(MAP_SCREEN_TENANT_W / 2, MAP_SCREEN_TENANT_H / 2, 0);
        FindCell();
    }

    static bool IsKeyRepeated => Canvas.GetInstance() is var canvas && (canvas.CheckKeyRepeat(Canvas.KEY_UP) || canvas.CheckKeyRepeat(Canvas.KEY_DOWN)
        || canvas.CheckKeyRepeat(Canvas.KEY_LEFT) || canvas.CheckKeyRepeat(Canvas.KEY_RIGHT));

    /// <summary>The first person whose figure touches the cursor.</summary>
    Human_K? FindPerson()
    {
        int left = (int)cursor_pos.x - HIT_R / 2, top = (int)cursor_pos.y + HIT_R / 2;
        foreach (var person in HumanManager.GetInstance().human_k)
        {
            if (person.flg_exist == 0) continue;
            int x = (int)person.screen_pos.x - PersonWidth / 2, y = (int)person.screen_pos.y + PersonHeight;
            if (GameUtil.ChRectHitRect(left, top, HIT_R, HIT_R, x, y, PersonWidth, PersonHeight)) return person;
        }
        return null;
    }

    void SelectShop(Tenant? pointed, bool pressed, bool hidden)
    {
        if (pointed is not { tenantData: { } business } shop)
        {
            if (pressed) select_obj = null;
            return;
        }
        if (!hidden) shop.flg_hitCursor = true;
        if (!pressed) return;
        if (business.CanLevelUp)
        {
            business.tenant_numCustomer -= shop.chip_tenant!.GetNumNextLvUp(business.tenant_lv);
            business.Tenant_lvUp(shop.chip_tenant);
        }
        else if (business.ChSlotRelease()) business.Clik_slotRelease();
        else if (select_touch && (shop != select_obj || !shop.flg_hitCursor))
        {
            // The first tap only marks a shop.
            select_obj = marked_ = shop;
            markedAgo_ = 0;
            return;
        }
        else StoreNews.ShopChosen(business);
        select_obj = null;
    }

    /// <summary>The head of the shop under the cursor.</summary>
    Tenant? FindShop()
    {
        int column = cursor_address[0], row = cursor_address[1];
        if (!Map.InGrid(column, row) || Map.GetInstance().tenant[row][column] is not { flg_exist: true, chip_tenant: not null } cell) return null;
        return cell.Head is { chip_tenant: not null } head ? head : null;
    }

    /// <summary>The cursor, and a marker over the person who is followed.</summary>
    public void Draw(Graphics g)
    {
        if (camera_mode == CAMERA_MODE_AUTO_FOCUS && scope_obj != null) return;
        if (notDisp_cnt > 0 && camera_mode != CAMERA_MODE_SCOPE_FOLLOW)
        {
            int[] at = ConvertScreenToCamera(cursor_pos);
            bool runs = camera_mode is CAMERA_MODE_SCOPE_NORMAL or CAMERA_MODE_AUTO_FOCUS2;
            g.DrawImage(runs ? apdat_.resCom2_.img[Pictures.Common2.CursorFollow] : apdat_.resCom_.img[Pictures.Common.Cursor], at[0], at[1]);
            if (FLG_DISP_HITR == 1 && !runs)
            {
                g.SetColor(255, 255, 0);
                g.DrawRect(at[0] - HIT_R / 2, at[1] - HIT_R / 2, HIT_R, HIT_R);
            }
        }
        if (scope_obj == null || pursuitHuman || camera_mode == CAMERA_MODE_TENANTCUSTOMER) return;
        int[] person = ConvertGlobalToCamera(scope_obj.pos, convertGlobalToScreen_tmp);
        g.DrawImage(apdat_.resCom2_.img[Pictures.Common2.HandDown], person[0] - 4, person[1] - 40);
    }
}
