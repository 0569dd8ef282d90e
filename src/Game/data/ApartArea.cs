namespace data_lumo;

/// <summary>
/// A district around the store. It sends a visitor whenever its counter has reached its rate, which the store's fame
/// and popularity, the climate and the weather decide.
/// </summary>
public partial class ApartArea : BaseData
{
    public const int AREA_ID_HOUSE = 0, AREA_ID_DEPART = 1, AREA_ID_OFFICE = 2, AREA_ID_PARK = 3;

    /// <summary>Names on cards; the main screen puts the store's name in the second place.</summary>
    public static readonly string[] AREA_NAME = ["住宅街", "my_depart", "オフィス街", "公園"];

    readonly AppData apdat_ = AppData.GetInstance();
    readonly PlayerData p_data = PlayerData.GetInstance();

    public string name_ = "";

    /// <summary>Steps between two visitors at evaluation 0 and 100.</summary>
    public readonly int[] base_appearRate_ = new int[2];
    public string explain_ = "";

    /// <summary>What stands on the four plots: a building's picture or an APARTBLOCK_ID of <see cref="PlayerData"/>.</summary>
    public readonly int[] apart_img_id = new int[4];

    public int appear_cnt, appear_rate;

    /// <summary>Shelter from weather and from slumps, 0–100.</summary>
    public int step_rain, step_business;

    /// <summary>Known customers and regulars, for the pages.</summary>
    public int num_customer, num_regular;
    public int appearRate_eva_departTopic, appearRate_eva_business, appearRate_eva_popular, appearRate_eva;
    public float appearRate_weatherMulti;

    public ApartArea(int no, string row) => Load(no, row);

    public void Load(int no, string row)
    {
        var cells = new TableRow(row);
        id_ = cells.Int();
        name_ = cells.Text();
        cells.Ints(base_appearRate_);
        explain_ = cells.Text();
        flag_ = cells.Int();
    }

    public void Reset()
    {
        step_rain = step_business = task_restCnt = task_lv = task_index = appear_cnt = appear_rate = 0;
        task_state = TASK_STATE_INIT;
        Array.Clear(apart_img_id);
    }

    /// <summary>After <see cref="Reset"/>. The first visitors of the districts come one after the other.</summary>
    public void NewGame()
    {
        appear_cnt = 230 + 30 * id_;
        SetAppearRate();
        int[] blocks = id_ switch
        {
            AREA_ID_HOUSE => [5, PlayerData.APARTBLOCK_ID_NONE2, PlayerData.APARTBLOCK_ID_NONE2, PlayerData.APARTBLOCK_ID_NONE2],
            AREA_ID_DEPART => [PlayerData.APARTBLOCK_ID_RIVAL, PlayerData.APARTBLOCK_ID_DEPART, PlayerData.APARTBLOCK_ID_NONE2, PlayerData.APARTBLOCK_ID_NONE2],
            AREA_ID_OFFICE => [16, PlayerData.APARTBLOCK_ID_SALE, PlayerData.APARTBLOCK_ID_SALE, PlayerData.APARTBLOCK_ID_SALE],
            AREA_ID_PARK => [31, PlayerData.APARTBLOCK_ID_NONE, PlayerData.APARTBLOCK_ID_NONE, PlayerData.APARTBLOCK_ID_NONE],
            _ => apart_img_id,
        };
        blocks.CopyTo(apart_img_id, 0);
    }

    /// <summary>Fame, climate and popularity bring people; bad weather keeps them away.</summary>
    public void SetAppearRate()
    {
        appearRate_eva_departTopic = GameUtil.RateConvert(p_data.depart_topic, 0, 10000, 0, 100, true);
        appearRate_eva_business = p_data.business_value * GameUtil.RateConvert(step_business, 0, 100, 100, 150, true) / 100;
        appearRate_eva_popular = GameUtil.RateConvert(PlayerData.depart_popularPoint, 0, p_data.GetFeverPoint(), 0, 100, true);
        int mood = (int)(0.5f * appearRate_eva_business + 0.5f * appearRate_eva_popular);
        appearRate_eva = (int)(mood * 0.6f + 0.6f * appearRate_eva_departTopic);
        int rate = GameUtil.RateConvert(appearRate_eva, 0, 100, base_appearRate_[0], base_appearRate_[1], true);
        appearRate_weatherMulti = p_data.now_weather switch
        {
            PlayerData.WEATHER_CLOUD => Sheltered(1.5f, 1.1f),
            PlayerData.WEATHER_RAIN => Sheltered(2.0f, 1.2f),
            PlayerData.WEATHER_SNOW => Sheltered(2.5f, 1.3f),
            _ => 1,
        };
        appear_rate = (int)(appearRate_weatherMulti * rate);
    }

    float Sheltered(float open, float roofed) => GameUtil.RateConvert(step_rain, 0f, 100f, open, roofed, true);

    /// <summary>One step; now and then somebody comes.</summary>
    public Human_K? Proc_appearCnt()
    {
        if (++appear_cnt < appear_rate) return null;
        appear_cnt = 0;
        SetAppearRate();
        return Appear();
    }

    /// <summary>During a fever neither weather nor fame matter.</summary>
    public Human_K? Proc_appearCntFeverVer()
    {
        if (++appear_cnt < base_appearRate_[1]) return null;
        appear_cnt = 0;
        return Appear();
    }

    /// <summary>One of the known people who live here and are in no store sets out.</summary>
    public Human_K? Appear()
    {
        if (HumanManager.GetInstance().GenerateCustomer() is not { } person) return null;
        int free = 0;
        for (int i = Customer.CLERK_OFFSET; i < apdat_.customer.Length; i++)
            if (IsAtHome(i)) free++;
        if (free == 0) return null;
        int drawn = GameUtil.Random(free), place = Customer.CLERK_OFFSET;
        while (!IsAtHome(place) || drawn-- > 0) place++;
        person.c_data = apdat_.customer[place];
        person.c_data_id = person.c_data.id_;
        person.SetBaseData();
        return person;
    }

    bool IsAtHome(int place) =>
        apdat_.customer[place] is { flg_inDepart: false, flg_inRivalDepart: false } guest && guest.apartArea_id_ == id_ && p_data.customer_find[place];

    public int GetNowAppearNum()
    {
        int count = 0;
        for (int i = 0; i < apdat_.customer.Length; i++)
            if (apdat_.customer[i] is { flg_inDepart: false } guest && guest.apartArea_id_ == id_ && p_data.customer_find[i]) count++;
        return count;
    }

    public void SetNumCustomer()
    {
        num_customer = num_regular = 0;
        for (int i = 0; i < apdat_.customer.Length; i++)
        {
            if (apdat_.customer[i].apartArea_id_ != id_ || !p_data.customer_find[i]) continue;
            num_customer++;
            if (apdat_.customer[i].IsRegular) num_regular++;
        }
    }

    public void Serialize(OutputStream os) => State(new(os));
    public void Deserialize(InputStream stream) => State(new(stream));

    void State(RecordFields fields)
    {
        fields.Ints(apart_img_id);
        fields.Int(ref task_lv, 0, task_data.Count);
        fields.Int(ref task_index, 0, Math.Max(task_data.Count - 1, 0));
        fields.Int(ref task_state, TASK_STATE_INIT, TASK_STATE_CLEAR);
        fields.Int(ref task_restCnt);
        fields.Int(ref appear_cnt);
        fields.Int(ref appear_rate);
        fields.Int(ref step_rain);
        fields.Int(ref step_business);
    }
}
