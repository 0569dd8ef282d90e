namespace game_lumo;

// What happens to a person in every step, around its queue.
public partial class Human_K
{
    const int FrameCycle = 1000;

    /// <summary>People are gone this many columns beside the store, at the latest where the map ends.</summary>
    const int LeftMargin = 1, RightMargin = 2;

    public void Update()
    {
        frame = (frame + 1) % FrameCycle;
        FindAddress();
        if (IsOutside())
        {
            HumanManager.GetInstance().TakeAway(this);
            return;
        }

        flg_disp = true;
        flg_anime |= ANIME_WALK;
        flg_move &= ~(FLG_ELEVATOR_HIDE_BACK | FLG_ESCALATOR_USE | FLG_STAIR_USE);
        old_pos.Set(pos);

        Script();
        if (flg_exist == 0) return;
        SetChReturnHour();
        Update_getHeartPoint();
        Update_fukidashi();

        if (pos.x != old_pos.x) SetDirection(right: pos.x > old_pos.x);
        Camera.ConvertGlobalToScreen(pos, screen_pos);
        foreach (EffectObj icon in ef_tenantItem) icon.Update();
    }

    bool IsOutside()
    {
        var open = Map.OpenArea;
        return address[0] < open.Left - LeftMargin || address[0] > open.Right + RightMargin
            || pos.x is < Camera.MAP_GLOBAL_LEFT or > Camera.MAP_GLOBAL_RIGHT;
    }

    /// <summary>At closing time whoever is walking, or has nothing to do, goes home. The others finish first.</summary>
    public void SetChReturnHour()
    {
        if (Has(FLG_RETURNROUTE) || !p_data.ChReturnHour()) return;
        if (GetFirstScript() is { } command && command[0] != SCR_MOVE) return;
        Replan(HumanManager.ROUTE_MODE_RETURN, address[0], address[1], CommandSpeed);
        if (GameUtil.Random(100) < RateGrumble) Regist_fukidashi2(GameUtil.Random(100) < 50 ? BalloonClosed : BalloonHome);
    }

    /// <summary>Makes a free person ready for the next customer or clerk: behind a door, without plans.</summary>
    public void SetBaseData()
    {
        InitPosData();
        if (c_data != null) img_id = c_data.imgId_;
        flg_move = pos.z > Camera.MAP_GLOBAL_Z_DIS ? FLG_ELEVATOR_HIDE_BACK : 0;
        route_data.RemoveAllElements();
        ClearScript();
        Out_inTenant();
        flg_anime = hashigo_cnt = hashigo_useCommonFlor = flg_tuseHNum = heart_getNum = flg_fukidashi = 0;
        heart_overLine = flg_getHeartPoint = flg_getHappyPoint = false;
    }
}
