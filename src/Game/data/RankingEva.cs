namespace data_lumo;

public partial class RankingEva : BaseData;
