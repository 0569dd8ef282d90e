namespace data_lumo;

// Nothing calls these.
public partial class ChipModel
{
    public int GetWidthNum() => size_yoko_;
    public int GetHeightNum() => size_tate_;
}
