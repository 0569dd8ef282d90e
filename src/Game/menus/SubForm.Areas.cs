namespace form;

// The town and its districts.
public partial class SubForm
{
    /// <summary>The round badge of a plan, with its number.</summary>
    void DrawIconProject(Graphics g, int x, int y, int value) => DrawCommonSheet(g, x, y, 37, 69, value);

    static void AddAreaPages()
    {
    }
}
