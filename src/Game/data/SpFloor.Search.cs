namespace data_lumo;

// Looking for neighbours that raise each other.
public partial class SpFloor
{
    public static Tenant? ChPutTenant(Tenant base_t2, int direct) => throw new NotImplementedException();
    public static int Ch_spFloor(Tenant t1, Tenant t2, Tenant t3) => throw new NotImplementedException();
    public static void Ch_spFloorMain(Tenant build_tenant) => throw new NotImplementedException();
    public static void SetSpFloorData(int floor, int flg_effect) => throw new NotImplementedException();
    public static void SetDepartSpFloorInfo() => throw new NotImplementedException();
    public static void SetDepartSpFloorBuild() => throw new NotImplementedException();
    public static void SetEquipmentBonus(int floor, int flg_ef) => throw new NotImplementedException();
}
