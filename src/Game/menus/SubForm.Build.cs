namespace form;

// The list of what can be built, and tearing down.
public partial class SubForm
{
    /// <summary>Frames left of a touched tab's flash; the tab that flashed last, and the one shown now.</summary>
    public static int touchBuildTab, oldTouchBuildTab = -1, newTouchBuildTab;

    /// <summary>The open tab.</summary>
    static int buildCategory_;

    static void AddBuildPages()
    {
    }
}
