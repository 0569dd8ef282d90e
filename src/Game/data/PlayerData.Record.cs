namespace data_lumo;

// The stored state. It has no lengths of its own: it fits only to tables that are as long as those of its game.
public partial class PlayerData
{
    public void Serialize(OutputStream os)
    {
        var fields = new RecordFields(os);
        Head(fields);
        StreamUtil.WriteInt(os, getModelOrder_v.Count);
        foreach (int model in getModelOrder_v) StreamUtil.WriteInt(os, model);
        tBonus_jamp.Serialize(os);
        Tail(fields);
    }

    /// <summary>An error ends the loading: half a store must not replace a good one with the next save.</summary>
    public void Deserialize(InputStream stream)
    {
        MakeLists();
        var fields = new RecordFields(stream);
        Head(fields);
        Log.Info($"flg_middleWindow = {flg_middleWindow}, cnt_middleWindow = {cnt_middleWindow}, mode_middleWindow = {mode_middleWindow}");
        getModelOrder_v.Clear();
        int models = 0;
        fields.Int(ref models, 0, 100_000);
        for (int i = 0, model = 0; i < models; i++)
        {
            fields.Int(ref model, 0, chipModel_find.Length - 1);
            getModelOrder_v.Add(model);
        }
        tBonus_jamp.Deserialize(stream);
        Tail(fields);
        if (stream.Read() != -1) throw new InvalidDataException("the store's state is longer than the tables say");
        Camera.GetInstance().SetCameraLimitData();
    }

    void Head(RecordFields fields)
    {
        fields.Int(ref now_HNNum, 2, Map.HOUSENUMBER_MAX);
        fields.Int(ref now_BFNum, 0, Map.OFF_GFLOOR);
        fields.Int(ref now_FNum, 1, Map.FLOOR_MAX - Map.OFF_GFLOOR);
        fields.Int(ref num_heart);
        fields.Int(ref getNum_heart);
        fields.Int(ref now_departRank);
        fields.Int(ref pri_departRank);
        fields.Ints(chipModel_haveNum);
        fields.Bools(chipModel_find);
        fields.Bools(chipModel_store);
        fields.Bools(chipModel_discoverRareItem);
        fields.Int(ref numCustomer_year);
        fields.Int(ref numCustomer_allTime);
        fields.Bools(flg_rup);
        fields.Int(ref depart_lv, 0, DEPART_LV_MAX);
        fields.Int(ref ranking_step, 0);
        fields.Int(ref depart_topMonthIncome);
        fields.Ints(depart_month_numCostomer);
        foreach (int[][][] year in player_income)
            foreach (int[][] row in year)
                foreach (int[] month in row) fields.Ints(month);
        fields.Int(ref depart_popularPoint);
        fields.Int(ref depart_feverNum);
        fields.Ints(depart_kindPoint);
        fields.Ints(depart_kindParsent);
        fields.Ints(depart_share);
        fields.Int(ref flg_fever);
        fields.Int(ref fever_cnt);
        fields.Int(ref business_value, 0, 100);
        fields.Int(ref business_goalValue);
        fields.Int(ref business_week);
        fields.Int(ref business_v);
        fields.Int(ref businessValue_middleWindow, 0, 100);
        fields.Ints(item_numHave);
        fields.Bools(item_numFind);
        fields.Bools(item_store);
        fields.Bools(spFloor_numFind);
        fields.Bools(spFloor_numExist);
        fields.Bools(spFloor_numBuild);
        fields.Bools(spFloor_store);
        fields.Bools(customer_find);
        fields.Bools(clerk_find);
        fields.Ints(clerk_id, CLERK_ID_NONE, clerk_find.Length - 1);
        fields.Int(ref now_weather, WEATHER_SUN, WEATHER_FEVER);
        fields.Int(ref next_weather, WEATHER_SUN, WEATHER_FEVER);
        fields.Ints(nowWeather_point);
        fields.Bool(ref flg_middleWindow);
        fields.Int(ref cnt_middleWindow);
        fields.Int(ref mode_middleWindow);
    }

    void Tail(RecordFields fields)
    {
        fields.Int(ref tBonus_jampCnt);
        fields.Int(ref rival_cnt);
        fields.Int(ref rival_cntWeek);
        fields.Int(ref rival_mode);
        fields.Int(ref rival_id);
        fields.Int(ref flg_eventAct);
        fields.Int(ref flg_eventAct2);
        fields.Int(ref flg_eventAct3);
        fields.Int(ref flg_game);
        fields.Int(ref flg_newMark);
        fields.Bools(flg_adverUse);
        fields.Bool(ref flg_nextRankWatch);
        fields.Int(ref nextRank_cnt);
    }
}
