namespace data_lumo;

public partial class ChipModel : BaseData;
