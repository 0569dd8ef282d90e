namespace data_lumo;

public partial class ApartArea : BaseData;
