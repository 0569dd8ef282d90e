namespace data_lumo;

public partial class PlayerData
{
    public void SetNowWeather() => throw new NotImplementedException();
    public void ChangeWeather() => throw new NotImplementedException();
    public void Update_business() => throw new NotImplementedException();
    public void SetBusinessValue_middleWindow() => throw new NotImplementedException();
    public void Update_priMiddleWindow() => throw new NotImplementedException();
}
