namespace surface;

// What forms call while they draw. Places are in units, relative to the origin of the graphics that they draw with.
public partial class GameView
{
    /// <summary>The whole view.</summary>
    public static TouchComponent? AddTouch(int id, int value = 0, TouchOption? option = null) => throw new NotImplementedException();
    public static TouchComponent? AddTouch(int id, TouchOption? option) => AddTouch(id, 0, option);

    public static TouchComponent? AddTouch(Graphics? g, int id, int x, int y, int w, int h, int value = 0, TouchOption? option = null) =>
        throw new NotImplementedException();

    /// <summary>Draws a piece of an image and registers its place.</summary>
    public static TouchComponent? AddTouch(Graphics? g, int id, Image image, int x, int y, int u, int v, int w, int h, int value = 0,
        TouchOption? option = null) => throw new NotImplementedException();

    /// <summary>Registers the place of a sheet's frame; arrows are drawn, other frames are the caller's.</summary>
    public static TouchComponent? AddTouch(Graphics? g, int id, int x, int y, Seb seb, int frame, int value = 0, TouchOption? option = null) =>
        throw new NotImplementedException();
}
