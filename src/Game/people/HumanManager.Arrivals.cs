namespace game_lumo;

public partial class HumanManager
{
    public void Customer_comeDepart(Human_K? h) => throw new NotImplementedException();
    public void AppearCustomer_fromTrain(int customer_num, int address_x, int address_y) => throw new NotImplementedException();
    public void AppearCustomer_fromBus(int customer_num, int address_x, int address_y) => throw new NotImplementedException();
    public void AppearCustomer_fromHeli(int customer_num, int address_x, int address_y) => throw new NotImplementedException();
}
