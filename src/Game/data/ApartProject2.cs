namespace data_lumo;

public partial class ApartProject2 : BaseData;
