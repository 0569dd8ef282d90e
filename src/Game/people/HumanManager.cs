namespace game_lumo;

/// <summary>
/// Everybody in the store. The people are made once; a free one is handed to each customer who arrives. In every step
/// the manager lets each present person do something, then lets newcomers in. It also decides where somebody goes next
/// and finds the way there.
/// </summary>
public partial class HumanManager
{
    public const int HUMAN_MAX = 300;

    /// <summary>The first places belong to the clerks.</summary>
    public const int OFF_CUSTOMER = 4;

    static HumanManager? instance;

    public readonly Human_K[] human_k = new Human_K[HUMAN_MAX];
    public int frame_;

    HumanManager()
    {
        for (int i = 0; i < human_k.Length; i++) human_k[i] = new(i);
    }

    public static HumanManager GetInstance() => instance ??= new();

    /// <summary>Nobody is there, as before the first game.</summary>
    public void Reset() => throw new NotImplementedException();

    /// <summary>Takes a person out of the store, and out of the lists of whoever waits for it. Its customer may come again.</summary>
    public void TakeAway(Human_K person) => throw new NotImplementedException();

    public void Update() => throw new NotImplementedException();
    public Human_K? GenerateCustomer() => throw new NotImplementedException();
    public int GetActiveHumanNum() => throw new NotImplementedException();
    public void SetClerkData(int index, Clerk clerk) => throw new NotImplementedException();
    public void Serialize(OutputStream os) => throw new NotImplementedException();
    public void Deserialize(InputStream stream) => throw new NotImplementedException();
}
