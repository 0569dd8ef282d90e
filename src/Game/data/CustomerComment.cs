namespace data_lumo;

public partial class CustomerComment : BaseData;
