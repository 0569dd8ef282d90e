namespace data_lumo;

/// <summary>A named customer: the table's row, and how the person stands with the store in the current game.</summary>
public class Customer : BaseData
{
    public const int FLAG_INIT = 1, FLAG_REGULAR = 2;

    /// <summary>Values of regular_info.</summary>
    public const int CUSTOMER_ID_ITIGEN = 0, CUSTOMER_ID_REGULAR = 1, CUSTOMER_ID_CLERK = 2;

    public const int REGULAR_BONUS_ID_NONE = 0, REGULAR_BONUS_ID_TENANT = 1, REGULAR_BONUS_ID_CUSTOMER = 2, REGULAR_BONUS_ID_HEART = 3,
        REGULAR_BONUS_ID_POPULAR = 4, REGULAR_BONUS_ID_CLERK = 5, REGULAR_BONUS_ID_MONEY = 6;

    public const string HISHO_NAME = "青井ﾐﾄﾞﾘ", VODEZAR_NAME = "月見商会";

    /// <summary>Happiness for the next level of satisfaction, by grade: base, step, cap.</summary>
    public static readonly int[][] SATISFACTORY_PARAM = [[10, 5, 100], [30, 10, 200], [70, 20, 300], [100, 30, 500], [1000, 100, 5000]];

    /// <summary>The first real customer: before it stands the record that all clerks share.</summary>
    public static readonly int CLERK_OFFSET = 1;

    /// <summary>Places of the four guests.</summary>
    public static int ID_RUVOD = 69, ID_OSTREL = 57, ID_QUIBBET = 84, ID_DELVANE = 83;

    public string name_ = "", job_ = "";
    public int imgId_;

    /// <summary>District, and the number of its finished investments with which the person moves in.</summary>
    public int apartArea_id_, appearApart_taskId_;
    public int money_;
    public readonly int[] hobby_ = new int[3];

    /// <summary>Models at which the person can become a regular, and the quality needed there.</summary>
    public int[] toRegular_kind = [], toRegular_param = [];
    public string toRegular_hintParam = "", toRegular_hint = "";
    public int regularBonus_id_, regularBonus_param_;
    public int[] regular_commentId = [];
    public int buy_num, satisfactory_grade;

    /// <summary>Bits of its own, which <see cref="BaseData.Check"/> doesn't see.</summary>
    public new int flag_;

    // The current game.
    public bool flg_inDepart, flg_inRivalDepart;
    public int regular_info, num_comeDepart, param_happy, num_buyItem;

    /// <summary>Quality still needed at each model of toRegular_kind.</summary>
    public int[] toRegular_numCome = [];
    public int satisfactory_lv, regular_chipModelId;

    public bool IsRegular => regular_info == CUSTOMER_ID_REGULAR;

    public Customer() { }
    public Customer(int no, string row) => Load(no, row);

    public void Load(int no, string row)
    {
        var cells = new TableRow(row);
        id_ = cells.Int();
        name_ = cells.Text();
        job_ = cells.Text();
        imgId_ = cells.Int();
        apartArea_id_ = cells.Int();
        appearApart_taskId_ = cells.Int();
        money_ = cells.Int();
        cells.Ints(hobby_);
        toRegular_kind = cells.List();
        toRegular_param = cells.List();
        toRegular_hintParam = cells.Text();
        toRegular_hint = cells.Text().Replace("\\", "<br>");
        regularBonus_id_ = cells.Int();
        regularBonus_param_ = cells.Int();
        regular_commentId = cells.List();
        buy_num = cells.Int();
        satisfactory_grade = cells.Int();
        flag_ = cells.Int();
    }

    /// <summary>Has never been to the store.</summary>
    public void Reset()
    {
        flg_inDepart = flg_inRivalDepart = false;
        regular_info = num_comeDepart = param_happy = num_buyItem = satisfactory_lv = regular_chipModelId = 0;
        toRegular_numCome = toRegular_param.Length == 0 ? [0] : [.. toRegular_param];
    }

    /// <summary>After <see cref="Reset"/>.</summary>
    public void NewGame() => regular_info = (flag_ & FLAG_REGULAR) != 0 ? CUSTOMER_ID_REGULAR : CUSTOMER_ID_ITIGEN;

    public void Serialize(OutputStream stream) => Visits(new(stream));

    public void Deserialize(InputStream stream)
    {
        Reset();
        Visits(new(stream));
    }

    void Visits(RecordFields fields)
    {
        fields.Bool(ref flg_inDepart);
        fields.Bool(ref flg_inRivalDepart);
        fields.Int(ref regular_info, CUSTOMER_ID_ITIGEN, CUSTOMER_ID_CLERK);
        fields.Int(ref num_comeDepart);
        fields.Int(ref param_happy);
        fields.Int(ref num_buyItem);
        fields.Ints(toRegular_numCome);
        fields.Int(ref satisfactory_lv);
    }

    public void Depart_out() => (num_buyItem, flg_inDepart) = (0, false);

    /// <summary>Can this shop make a regular of the person?</summary>
    public bool Ch_regularRoadTenant(Human_K human, int tenant_id) =>
        !IsRegular && Array.IndexOf(toRegular_kind, tenant_id) >= 0;

    /// <summary>After a visit: makes the person a regular if the shop is good enough.</summary>
    public void Set_regularRoadParam(Human_K human, int tenant_id, TenantData t_data)
    {
        if (IsRegular) return;
        for (int i = 0; i < toRegular_kind.Length; i++)
        {
            if (toRegular_kind[i] != tenant_id || t_data.GetQuality() < toRegular_numCome[i]) continue;
            BecomeRegular(t_data.parent.chip_tenant!);
            return;
        }
    }

    void BecomeRegular(ChipModel shop)
    {
        var (data, store) = (AppData.GetInstance(), PlayerData.GetInstance());
        regular_info = CUSTOMER_ID_REGULAR;
        if (AppData.FirstTime(ref store.flg_eventAct2, PlayerData.EVENT_ACT2_INIT_REGULAR)) StoreNews.FirstRegular(this, shop);
        StoreNews.NewRegular(this, shop);
        regular_chipModelId = shop.id_;
        store.Cal_departSalePoint(PlayerData.SALEPID_REGULAR, 0);
        if (!Array.Exists(data.customer, guest => guest.regular_info == CUSTOMER_ID_ITIGEN) && AppData.FirstTime(ref store.flg_eventAct3, PlayerData.EVENT_ACT3_REGULARNUM88))
            StoreNews.EverybodyIsRegular();
    }

    /// <summary>Happiness for the next level of satisfaction.</summary>
    public int GetSatisfactoryPoint(int grade, int level) =>
        Math.Min(SATISFACTORY_PARAM[grade][0] + level * SATISFACTORY_PARAM[grade][1], SATISFACTORY_PARAM[grade][2]);

    /// <summary>Finds the four guests by their pictures, once the table is there.</summary>
    public static void SetSpecislCharaId()
    {
        ID_RUVOD = Find(86, ID_RUVOD);
        ID_OSTREL = Find(12, ID_OSTREL);
        ID_QUIBBET = Find(78, ID_QUIBBET);
        ID_DELVANE = Find(85, ID_DELVANE);
        Log.Info($"ID_RUVOD = {ID_RUVOD}, ID_OSTREL = {ID_OSTREL}, ID_QUIBBET = {ID_QUIBBET}, ID_DELVANE = {ID_DELVANE}");

        static int Find(int picture, int missing) =>
            Array.FindIndex(AppData.GetInstance().customer, guest => guest.imgId_ == picture) is >= 0 and var place ? place : missing;
    }
}
