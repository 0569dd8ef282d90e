namespace data_lumo;

/// <summary>
/// The other department store. It opens some months after the player's has reached level 3, takes a share of the
/// known customers, gets weaker, gives up, and comes back under a new name.
/// </summary>
public partial class Rival : BaseData
{
    /// <summary>SLEEP: never seen. NOTAPPEAR: will open. TOESCAPE: open, but will give up.</summary>
    public const int MODE_SLEEP = 0, MODE_NOTAPPEAR = 1, MODE_EXIST = 2, MODE_TOESCAPE = 3;

    const int RIVALEVA_GROW_POINT = 30;

    static Rival? instance { get => Only<Rival>.Value; set => Only<Rival>.Value = value; }

    public string name_ = "";
    public int mode_;

    /// <summary>Ticks until it opens or gives up.</summary>
    public int rivalCnt_;

    /// <summary>How the homes, the offices and the park judge it.</summary>
    public readonly int[] eva_ = new int[3], strong_ = new int[3];
    public int decline_;

    /// <summary>Shares in percent of this month and the two before, by district.</summary>
    public readonly int[][] rival_share = [new int[3], new int[3], new int[3]];
    public int exist_month, base_incomeData;

    /// <summary>By month, newest first.</summary>
    public readonly int[] rival_income = new int[AppData.MonthsOfYear];
    public int rival_departLv;

    public static Rival GetInstance() => instance ??= new();

    /// <summary>A name is a word of the first list and one of the second.</summary>
    public static readonly string[][] base_name =
    [
        ["ﾏｯﾊ", "ｷﾝｸﾞ", "ﾋﾟﾖ", "大江戸", "ｱﾆﾏﾙ", "ﾓｸﾓｸ", "ﾃﾞﾊﾟ", "ｺﾛｯｹ", "ﾀﾞｰｸ", "ﾄﾞｽｺｲ", "ﾊﾝﾏｰ", "ﾎﾞｽﾄﾝ", "ﾃﾞﾋﾞﾙ", "ﾄﾞｷﾄﾞｷ", "ﾌｰﾄﾞ", "ﾌｧﾐﾘｰ", "ｽｰﾊﾞｰ"],
        ["ﾊﾟｰｸ", "ﾗﾝﾄﾞ", "ﾏｰﾄ", "ﾏｰｹｯﾄ", "ｽﾃｰｼｮﾝ", "帝国", "王国", "ｶｰﾆﾊﾞﾙ", "ﾗﾝﾃﾞﾌﾞｰ", "ﾁｬﾝﾋﾟｮﾝ", "ﾃﾞﾊﾟｰﾄ", "ﾃﾞﾝｼﾞｬｰ", "道場", "ｽｰﾌﾟﾚｯｸｽ", "ﾚﾝｼﾞｬｰ", "ﾊｳｽ"],
    ];

    static AppData apdat_ => AppData.GetInstance();
    static PlayerData p_data => PlayerData.GetInstance();

    public void Reset()
    {
        name_ = "";
        mode_ = MODE_SLEEP;
        rivalCnt_ = decline_ = exist_month = base_incomeData = rival_departLv = 0;
        foreach (int[] values in new[] { eva_, strong_, rival_income, rival_share[0], rival_share[1], rival_share[2] }) Array.Clear(values);
    }

    public void NewGame() => Reset();

    public void AppearFirst() => (mode_, rivalCnt_) = (MODE_NOTAPPEAR, MonthsUntilOpening());

    /// <summary>Nine to fourteen months in ticks.</summary>
    static int MonthsUntilOpening() => (900 + GameUtil.Random(500)) * (AppData.TicksOfMonth / 100);

    public void Update(int process_time)
    {
        if (mode_ is not (MODE_TOESCAPE or MODE_NOTAPPEAR) || rivalCnt_ < 1) return;
        rivalCnt_ = Math.Max(rivalCnt_ - process_time, 0);
        if (rivalCnt_ > 0) return;
        if (mode_ == MODE_TOESCAPE) Escape();
        else Appear();
    }

    void Appear()
    {
        DecideName();
        SetRivalParam();
        Array.Clear(rival_income);
        int month = apdat_.save_.ints[AppData.SAVEI_MONTH];
        base_incomeData = Math.Max(month > 0 ? p_data.GetAllTenantIncome(month - 1) : p_data.GetAllTenantIncome(1, 11), 100);
        p_data.SetDepartSharePoint();
        SetIncomeParam();
        rival_departLv = GameUtil.AddRand(p_data.depart_lv, -1, 1, 0, 5);
        StoreNews.RivalOpens();
        (exist_month, mode_) = (0, MODE_EXIST);
    }

    void DecideName() => name_ = string.Concat(base_name.Select(words => Language.LT(words[GameUtil.Random(words.Length)])));

    /// <summary>Between the last one and the player's store; the older the game, the stronger it may be.</summary>
    void SetRivalParam()
    {
        int[] player = p_data.GetAreaEva(), save = apdat_.save_.ints;
        int age = GameUtil.RateConvert(save[AppData.SAVEI_YEAR] * 12 + save[AppData.SAVEI_MONTH], 0, 192, 0, 100, true);
        for (int i = 0; i < eva_.Length; i++)
        {
            eva_[i] = eva_[i] == 0 ? player[i] : (eva_[i] + RIVALEVA_GROW_POINT + player[i]) / 2;
            strong_[i] = GameUtil.RateConvert(GameUtil.Random(100), 0, 99, 0, age, true);
        }
        decline_ = 0;
    }

    /// <summary>By its share, measured by what the player's shops took before it opened.</summary>
    void SetIncomeParam() => rival_income[0] = GameUtil.RateConvert(rival_share[0].Sum(), 0, 150, -(base_incomeData / 4), base_incomeData, true);

    /// <summary>Each spring and autumn.</summary>
    void WeakStrongPoint()
    {
        if (apdat_.save_.ints[AppData.SAVEI_MONTH] is JCalendar.APRIL or JCalendar.SEPTEMBER) decline_ -= 5;
    }

    /// <summary>It gives up when hardly anybody comes.</summary>
    public void Update_month()
    {
        const int fewest = 10;
        if (mode_ != MODE_EXIST) return;
        WeakStrongPoint();
        exist_month++;
        rival_share[1].CopyTo(rival_share[2], 0);
        rival_share[0].CopyTo(rival_share[1], 0);
        Array.Copy(rival_income, 0, rival_income, 1, rival_income.Length - 1);
        SetIncomeParam();
        int months = Math.Min(exist_month, rival_share.Length);
        if (rival_share.Take(months).Sum(shares => shares.Sum()) / (3 * months) <= fewest)
            (mode_, rivalCnt_) = (MODE_TOESCAPE, (10 + GameUtil.Random(50)) * (AppData.TicksOfMonth / 100));
    }

    void Escape()
    {
        AppearFirst();
        StoreNews.RivalLeaves(name_);
        foreach (var guest in apdat_.customer) guest.flg_inRivalDepart = false;
    }

    public bool ChExistNow() => mode_ is MODE_EXIST or MODE_TOESCAPE;

    public void Serialize(OutputStream os)
    {
        StreamUtil.WriteString(os, name_);
        State(new(os));
    }

    public void Deserialize(InputStream stream)
    {
        name_ = StreamUtil.ReadString(stream) ?? "";
        State(new(stream));
    }

    void State(RecordFields fields)
    {
        fields.Int(ref mode_, MODE_SLEEP, MODE_TOESCAPE);
        fields.Int(ref rivalCnt_);
        fields.Ints(eva_);
        fields.Ints(strong_);
        fields.Int(ref decline_);
        foreach (int[] shares in rival_share) fields.Ints(shares);
        fields.Int(ref exist_month);
        fields.Int(ref base_incomeData);
        fields.Ints(rival_income);
        fields.Int(ref rival_departLv, 0, 5);
    }
}
