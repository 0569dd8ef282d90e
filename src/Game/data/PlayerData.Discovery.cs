namespace data_lumo;

public partial class PlayerData
{
    public void SetFlgStore(int chipModel_id) => chipModel_store[chipModel_id] = true;
    public void SetFlgSpFloor(int spFloor_id) => spFloor_store[spFloor_id] = true;
    public void SetFlgItem(int item_id) => item_store[item_id] = true;
    public void DiscoverTenant(ChipModel new_model) => throw new NotImplementedException();
    public void LostTenant(ChipModel lost_model) => throw new NotImplementedException();
    public void DiscoverClerk(Clerk new_clerk) => clerk_find[new_clerk.id_] = true;
    public void DiscovertCustomer(Customer new_customer) => customer_find[new_customer.id_] = true;
    public bool ChExistModel(int model_id) => throw new NotImplementedException();
    public void ChSpecialModel() => throw new NotImplementedException();
    public void CreateEquipBuildV() => throw new NotImplementedException();
    public ChipModel GetEquipBuildModel(int equipBuild_id) => equipBuild_v[equipBuild_id];
    public int GetEquipBuildIndex(ChipModel model) => equipBuild_v.IndexOf(model);
    public int GetClerkIdFromFloor(int floor) => throw new NotImplementedException();
    public void AddHeart(int value) => throw new NotImplementedException();
    public void SubHeart(int value) => throw new NotImplementedException();
    public void CntCustomerAllTime() => throw new NotImplementedException();
    public void CntLostItem(TenantData t_data) => throw new NotImplementedException();
    public int GetNumberShop(int purpose_tenantId) => throw new NotImplementedException();
    public bool ChTenantExistDepart(int model_id) => throw new NotImplementedException();
}
