namespace ruvod.vavoz.ui;

public partial class IApplication
{
    public static string dataPath_ = "";
}
