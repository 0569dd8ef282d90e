namespace game_lumo;

// Who comes in: one by one from the districts, in groups from vehicles.
public partial class HumanManager
{
    /// <summary>Depth at which people step out of a vehicle, behind the back wall.</summary>
    const float VehicleDepth = 108;

    void Update_arrivals()
    {
        bool fever = p_data.flg_fever == 1;
        foreach (ApartArea area in apdat_.apart_area)
        {
            if (!fever) Customer_comeDepart(area.Proc_appearCnt());
            else if (area.id_ != ApartArea.AREA_ID_DEPART) Customer_comeDepart(area.Proc_appearCntFeverVer());
        }
    }

    /// <summary>Lets in whom a district sends, if there is anywhere to go. In a fever everybody brings a heart.</summary>
    public void Customer_comeDepart(Human_K? h)
    {
        if (h == null || !SetMoveRoute(h, ROUTE_MODE_GO)) return;
        OpenDoor(h);
        Admit(h);
        if (p_data.flg_fever != 1 || h.c_data!.regular_info == Customer.CUSTOMER_ID_CLERK) return;
        p_data.AddHeart(1);
        h.Regist_getHeartPoint(1);
    }

    static void Admit(Human_K person)
    {
        person.flg_exist = 1;
        person.clerk_id = PlayerData.CLERK_ID_NONE;
        person.c_data!.num_comeDepart++;
        person.c_data.flg_inDepart = true;
        p_data.numCustomer_year++;
        p_data.CntCustomerAllTime();
        p_data.depart_month_numCostomer[apdat_.save_.ints[AppData.SAVEI_MONTH]]++;
    }

    // A vehicle brings as many as its district has, whatever number is asked for.

    public void AppearCustomer_fromTrain(int customer_num, int address_x, int address_y) =>
        GetOff(ApartArea.AREA_ID_OFFICE, MAX_FROM_TRAIN, address_x - 1, address_y, 0, VehicleManager.train_customerW, VehicleManager.train_customerWaitMax);

    public void AppearCustomer_fromBus(int customer_num, int address_x, int address_y) =>
        GetOff(ApartArea.AREA_ID_HOUSE, MAX_FROM_BUS, address_x + 1, address_y, 0.5f, VehicleManager.bus_customerW, VehicleManager.bus_customerWaitMax);

    public void AppearCustomer_fromHeli(int customer_num, int address_x, int address_y) =>
        GetOff(ApartArea.AREA_ID_PARK, MAX_FROM_HELI, address_x + 1, address_y, 0, VehicleManager.heli_customerW, VehicleManager.heli_customerWaitMax);

    /// <param name="middle">Where in the column the door is, as a part of its width.</param>
    /// <param name="spread">Percent of a column to either side.</param>
    /// <param name="waitMax">Steps until the last has got off.</param>
    void GetOff(int district, int max, int column, int row, float middle, int spread, int waitMax)
    {
        ApartArea area = apdat_.apart_area[district];
        int number = Math.Min(area.GetNowAppearNum(), max);
        float width = Camera.DEPART_GLOBAL_BLOCK_W, reach = width * spread / 100;
        for (int i = 0; i < number; i++)
        {
            if (area.Appear() is not { } person) return;
            Building.GetGlobalPosFromAdress(column, row, person.pos);
            person.pos.x += width * middle - reach + 2 * reach * GameUtil.Random(101) / 100;
            person.pos.z = VehicleDepth;
            Building.GetAddressFromGlobal(person.pos, person.address);
            person.AddCommandWait(i * (waitMax - 1) / number + 1, false);
            person.flg_disp = false;
            if (SetMoveRoute(person, ROUTE_MODE_FROMTRAIN)) Admit(person);
        }
    }
}
