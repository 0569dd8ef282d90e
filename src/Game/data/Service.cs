namespace data_lumo;

public partial class Service : BaseData;
