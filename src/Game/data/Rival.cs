namespace data_lumo;

/// <summary>
/// The other department store. It opens some months after the player's has reached level 3, takes a share of the
/// known customers, gets weaker, gives up, and comes back under a new name.
/// </summary>
public class Rival : BaseData
{
    /// <summary>SLEEP: never seen. NOTAPPEAR: will open. TOESCAPE: open, but will give up.</summary>
    public const int MODE_SLEEP = 0, MODE_NOTAPPEAR = 1, MODE_EXIST = 2, MODE_TOESCAPE = 3;

    const int RIVALEVA_GROW_POINT = 30;

    static Rival? instance;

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
    public readonly int[] rival_income = new int[12];
    public int rival_departLv;

    public static Rival GetInstance() => instance ??= new();

    public void Reset() => throw new NotImplementedException();
    public void NewGame() => throw new NotImplementedException();
    public void AppearFirst() => throw new NotImplementedException();
    public void Update(int process_time) => throw new NotImplementedException();
    public void Update_month() => throw new NotImplementedException();
    public bool ChExistNow() => mode_ is MODE_EXIST or MODE_TOESCAPE;
    public void Serialize(OutputStream os) => throw new NotImplementedException();
    public void Deserialize(InputStream stream) => throw new NotImplementedException();
}
