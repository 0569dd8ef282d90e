namespace game_lumo;

public partial class HumanManager
{
    /// <summary>Why somebody looks for a way: in, on to the next shop, home, or off a vehicle.</summary>
    public const int ROUTE_MODE_GO = 0, ROUTE_MODE_HASHIGO = 1, ROUTE_MODE_RETURN = 2, ROUTE_MODE_FROMTRAIN = 3;

    public int GetGoingTenantNew(int route_mode, Human_K human_k) => throw new NotImplementedException();
    public bool Ch_goHashigo(Human_K human_k) => throw new NotImplementedException();
    public Vector<Tenant> GetEntrancesTenant() => throw new NotImplementedException();
}
