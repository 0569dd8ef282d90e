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

    const int FrameCycle = 1000;

    /// <summary>A clerk who found no way in tries again after this many steps.</summary>
    const int ClerkInterval = 100;

    static HumanManager? instance { get => Only<HumanManager>.Value; set => Only<HumanManager>.Value = value; }

    static AppData apdat_ => AppData.GetInstance();
    static PlayerData p_data => PlayerData.GetInstance();
    static Map Building => Map.GetInstance();

    public readonly Human_K[] human_k = new Human_K[HUMAN_MAX];
    public int frame_;

    HumanManager() => Reset();

    public static HumanManager GetInstance() => instance ??= new();

    /// <summary>Nobody is there, as before the first game.</summary>
    public void Reset()
    {
        for (int i = 0; i < human_k.Length; i++) human_k[i] = new(i);
        frame_ = draw_index = 0;
        Array.Clear(SUM_HASHIGO);
        Array.Clear(NUM_HASHIGO_CUSTOMER);
    }

    /// <summary>One step of the simulation for everybody.</summary>
    public void Update()
    {
        frame_ = (frame_ + 1) % FrameCycle;
        foreach (Human_K person in human_k)
            if (person.flg_exist != 0) person.Update();
        if (!p_data.ChReturnHour_entrance()) Update_arrivals();
        if (frame_ % ClerkInterval == 0) SendClerks();
    }

    void SendClerks()
    {
        for (int i = 0; i < OFF_CUSTOMER; i++)
        {
            if (p_data.clerk_id[i] == PlayerData.CLERK_ID_NONE || human_k[i].flg_exist != 0) continue;
            human_k[i].SetBaseData();
            SendIn(human_k[i]);
        }
    }

    /// <summary>Puts a clerk to work on the floors of a place.</summary>
    public void SetClerkData(int index, Clerk clerk)
    {
        Human_K person = human_k[index];
        if (person.flg_exist != 0) TakeAway(person);
        p_data.SetClerk(index, clerk.id_);
        person.c_data = apdat_.customer[0];
        person.c_data.regular_info = Customer.CUSTOMER_ID_CLERK;
        person.clerk_id = clerk.id_;
        person.SetBaseData();
        SendIn(person);
    }

    void SendIn(Human_K clerk)
    {
        if (!SetMoveRoute(clerk, ROUTE_MODE_GO)) return;
        OpenDoor(clerk);
        clerk.flg_exist = 1;
    }

    static void OpenDoor(Human_K person) => Building.tenant[person.address[1]][person.address[0]].entrance?.OpenCommand();

    /// <summary>
    /// Takes a person out of the store, and out of every line, till and elevator that would go on waiting for it. The view
    /// no longer follows it. A customer may come again.
    /// </summary>
    public void TakeAway(Human_K person)
    {
        person.flg_exist = 0;
        if (person.id >= OFF_CUSTOMER) person.c_data?.Depart_out();
        foreach (Tenant[] row in Building.tenant)
            foreach (Tenant cell in row) cell.Forget(person.id);
        var camera = Camera.GetInstance();
        if (camera.scope_obj == person) camera.scope_obj = null;    // its place may be somebody else's within this step
    }

    /// <summary>Somebody for a new customer, or null in a full store. The place is taken when the customer gets in.</summary>
    public Human_K? GenerateCustomer()
    {
        for (int i = OFF_CUSTOMER; i < human_k.Length; i++)
            if (human_k[i].flg_exist == 0) return human_k[i];
        return null;
    }

    /// <summary>The nearest person in the store whose figure, widened by the margins, covers a point of the map.</summary>
    public Human_K? GetHuman(int x, int y, int px = 6, int py = 6)
    {
        Human_K? nearest = null;
        int best = int.MaxValue;
        foreach (var person in human_k)
        {
            if (person.flg_exist == 0) continue;
            float left = person.screen_pos.x, top = person.screen_pos.y;
            if (!RuvodMath.CheckHitPointRect(x, y, (int)left - (px + 16) / 2, (int)(top - px), px + 16, py + 28)) continue;
            int dx = (int)(left - x), dy = (int)(top - 15 - y), distance = dx * dx + dy * dy;
            if (distance >= best) continue;
            (nearest, best) = (person, distance);
        }
        return nearest;
    }

    /// <summary>Customers in the store.</summary>
    public int GetActiveHumanNum()
    {
        int number = 0;
        for (int i = OFF_CUSTOMER; i < human_k.Length; i++) number += human_k[i].flg_exist != 0 ? 1 : 0;
        return number;
    }

    public void Serialize(OutputStream os)
    {
        foreach (Human_K person in human_k)
            if (IsStored(new(os), person)) person.Serialize(os);
    }

    public void Deserialize(InputStream stream)
    {
        foreach (Human_K person in human_k)
            if (IsStored(new(stream), person)) person.Deserialize(stream);
    }

    /// <summary>Clerks always, customers only while they are there.</summary>
    static bool IsStored(RecordFields fields, Human_K person)
    {
        fields.Int(ref person.flg_exist, 0, 1);
        return person.id < OFF_CUSTOMER || person.flg_exist != 0;
    }
}
