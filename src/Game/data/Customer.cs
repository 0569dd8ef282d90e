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

    public Customer() { }
    public Customer(int no, string row) => Load(no, row);

    public void Load(int no, string row) => throw new NotImplementedException();
    public void Reset() => throw new NotImplementedException();
    public void NewGame() => throw new NotImplementedException();
    public void Serialize(OutputStream stream) => throw new NotImplementedException();
    public void Deserialize(InputStream stream) => throw new NotImplementedException();
    public void Depart_out() => throw new NotImplementedException();
    public bool Ch_regularRoadTenant(Human_K human, int tenant_id) => throw new NotImplementedException();
    public void Set_regularRoadParam(Human_K human, int tenant_id, TenantData t_data) => throw new NotImplementedException();
    public int GetSatisfactoryPoint(int grade, int level) => throw new NotImplementedException();
    public static void SetSpecislCharaId() => throw new NotImplementedException();
}
