namespace surface;

// Nothing calls these.
public partial class GameView
{
    public static TouchComponent? AddTouch(int id, TouchOption? option) => AddTouch(id, 0, option);

    /// <summary>Draws a piece of an image and registers its place.</summary>
    public static TouchComponent? AddTouch(Graphics? g, int id, Image image, int x, int y, int u, int v, int w, int h, int value = 0,
        TouchOption? option = null)
    {
        g?.DrawImage(image, x, y, u, v, w, h);
        return SetPaint(AddTouch(g, id, x, y, w, h, value, option), g, x, y, 0);
    }

    public static int Join(int type, int v) => TouchValues.Join(type, v);
}
