namespace surface;

// Nothing calls these.
public partial class GamePad
{
    /// <summary>Does the key show a soft key's label?</summary>
    public static bool IsSoftLabelID(int id) => id is ID_SOFT1 or ID_SOFT2 or ID_SOFT3 or ID_SOFT4 or ID_WEB;

    public int GetOptionPage() => GameTools.Current?.optionPage_ ?? 0;

    public void SetOptionPage(int page)
    {
        if (GameTools.Current is { } tools) tools.optionPage_ = page;
    }

    public int GetMode() => mode_;
    public void SetMode(int mode) => mode_ = mode;
}
