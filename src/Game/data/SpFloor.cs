namespace data_lumo;

public partial class SpFloor : BaseData;
