namespace form;

// Windows whose content has several pages. They look like all others, and nothing calls these forms.
public partial class MyFormBase
{
    public int[] DrawWindow(Graphics g, int width, int height, string title, int sideSpace, int topSpace, int bottomSpace, int flag, int page, int pageMax) =>
        DrawWindow(g, width, height, title, sideSpace, topSpace, bottomSpace, flag);

    public int[] DrawWindow(Graphics g, int width, int height, string title, int sideSpace, int topSpace, int bottomSpace, int barArwSpace, int flag, int page, int pageMax) =>
        DrawWindow(g, width, height, title, sideSpace, topSpace, bottomSpace, barArwSpace, flag);
}
