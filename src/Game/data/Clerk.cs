namespace data_lumo;

public partial class Clerk : BaseData;
