namespace data_lumo;

public partial class Customer : BaseData;
