namespace form;

public partial class TitleForm
{
    /// <summary>The same frame again and again across the page. Nothing calls it.</summary>
    public void DrawRepeat(Graphics g, int sheet, int x, int y, int w, int frame)
    {
        for (x = x % w > 0 ? x % w - w : x % w; x < PageSize; x += w) resTitle_.DrawSeb(g, x, y, sheet, frame);
    }
}
