namespace data_lumo;

public partial class PlayerData;
