namespace form;

// Settings and saving.
public partial class SubForm
{
    static void AddSettingPages()
    {
    }
}
