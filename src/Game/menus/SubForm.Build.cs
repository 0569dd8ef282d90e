namespace form;

public partial class SubForm
{
    /// <summary>Frames left of a touched tab's flash; the tab that flashed last, and the one shown now.</summary>
    public static int touchBuildTab, oldTouchBuildTab = -1, newTouchBuildTab;
}
