namespace data_lumo;

public partial class EventData : BaseData;
