namespace data_lumo;

// The stored state. It begins with the lengths of the tables: they may have grown since, and rows that a game doesn't know
// are as in a new one.
public partial class PlayerData
{
    readonly record struct Tables(int Models, int Services, int Floors, int Customers, int Clerks);

    /// <summary>Instead of the highest floor, with which records without lengths begin.</summary>
    const int HasLengths = -1;

    /// <summary>The tables of games that were stored without lengths.</summary>
    static readonly Tables first_ = new(86, 40, 24, 89, 12);

    Tables Lengths => new(chipModel_find.Length, item_numFind.Length, spFloor_numFind.Length, customer_find.Length, clerk_find.Length);

    public void Serialize(OutputStream os)
    {
        var (fields, lengths) = (new RecordFields(os), Lengths);
        StreamUtil.WriteInt(os, HasLengths);
        foreach (int length in (int[])[lengths.Models, lengths.Services, lengths.Floors, lengths.Customers, lengths.Clerks]) StreamUtil.WriteInt(os, length);
        fields.Int(ref now_HNNum);
        Head(fields, lengths);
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
        var stored = first_;
        fields.Int(ref now_HNNum, HasLengths, Map.HOUSENUMBER_MAX);
        if (now_HNNum == HasLengths)
        {
            var lengths = new int[5];
            fields.Ints(lengths, 0, short.MaxValue);
            stored = new(lengths[0], lengths[1], lengths[2], lengths[3], lengths[4]);
            fields.Int(ref now_HNNum, 2, Map.HOUSENUMBER_MAX);
        }
        Head(fields, stored);
        Log.Info($"flg_middleWindow = {flg_middleWindow}, cnt_middleWindow = {cnt_middleWindow}, mode_middleWindow = {mode_middleWindow}");
        getModelOrder_v.Clear();
        int models = 0;
        fields.Int(ref models, 0, 100_000);
        for (int i = 0, model = 0; i < models; i++)
        {
            fields.Int(ref model, 0, chipModel_find.Length - 1);
            getModelOrder_v.Add(model);
        }
        BeginRows(stored);
        tBonus_jamp.Deserialize(stream);
        Tail(fields);
        if (stream.Read() != -1) throw new InvalidDataException("the store's state is longer than the tables say");
        Camera.GetInstance().SetCameraLimitData();
    }

    void Head(RecordFields fields, Tables stored)
    {
        fields.Int(ref now_BFNum, 0, Map.OFF_GFLOOR);
        fields.Int(ref now_FNum, 1, Map.FLOOR_MAX - Map.OFF_GFLOOR);
        fields.Int(ref num_heart);
        fields.Int(ref getNum_heart);
        fields.Int(ref now_departRank);
        fields.Int(ref pri_departRank);
        fields.Rows(chipModel_haveNum, stored.Models);
        fields.Rows(chipModel_find, stored.Models);
        fields.Rows(chipModel_store, stored.Models);
        fields.Rows(chipModel_discoverRareItem, stored.Models);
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
        fields.Rows(item_numHave, stored.Services);
        fields.Rows(item_numFind, stored.Services);
        fields.Rows(item_store, stored.Services);
        fields.Rows(spFloor_numFind, stored.Floors);
        fields.Rows(spFloor_numExist, stored.Floors);
        fields.Rows(spFloor_numBuild, stored.Floors);
        fields.Rows(spFloor_store, stored.Floors);
        fields.Rows(customer_find, stored.Customers);
        fields.Rows(clerk_find, stored.Clerks);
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
