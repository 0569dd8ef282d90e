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

    public void Load(int no, string row) => throw new NotImplementedException();
    public void Reset() => throw new NotImplementedException();
    public void NewGame() => throw new NotImplementedException();
    public void SetAppearRate() => throw new NotImplementedException();
    public Human_K? Proc_appearCnt() => throw new NotImplementedException();
    public Human_K? Proc_appearCntFeverVer() => throw new NotImplementedException();
    public Human_K? Appear() => throw new NotImplementedException();
    public int GetNowAppearNum() => throw new NotImplementedException();
    public void SetNumCustomer() => throw new NotImplementedException();
    public void Serialize(OutputStream os) => throw new NotImplementedException();
    public void Deserialize(InputStream stream) => throw new NotImplementedException();
}
