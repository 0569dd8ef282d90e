/*
 * Draws the common look of the framework's windows: a shade over the screen, a framed window with
 * its title, and buttons. DrawShade hands back the size it got from GetScreenSize, so a form can
 * centre its window without asking again. DrawShade and DrawWindow leave their colour set on the
 * Graphics, which matters to whatever is filled next.
 */
namespace ruvod.vavoz.form;

// How their windows look.
public partial class LibraryFormBase
{
    protected const int ButtonTextHeight = 16, WindowBorder = 8;
    protected static readonly int TextColor = Graphics.GetColorOfRGB(44, 21, 10), SelectedColor = Graphics.GetColorOfRGB(48, 181, 236),
        TitleColor = Graphics.GetColorOfRGB(250, 250, 225);

    /// <summary>The whole screen in units.</summary>
    protected static (int Width, int Height) GetScreenSize()
    {
        var app = IApplication.GetCurrentApp();
        // The ratio counts in hundredths: 750 at a ratio of 200 makes 375 units, and fractions are
        // cut off.
        float ratio = app.GetScaleRatio(false);
        return ((int)(app.GetWidth() / ratio * 100), (int)(app.GetHeight() / ratio * 100));
    }

    /// <summary>Darkens all that lies below.</summary>
    /// <returns>The screen's size.</returns>
    protected static (int Width, int Height) DrawShade(Graphics g, int alpha)
    {
        var screen = GetScreenSize();
        g.SetColor(0, 0, 0, alpha);
        g.FillRect(0, 0, screen.Width, screen.Height);
        return screen;
    }

    /// <summary>A window and its title. The border lies around the given place.</summary>
    protected static void DrawWindow(Graphics g, string title, int x, int y, int width, int height)
    {
        // The frame reaches 8 units beyond the given place on each side, so a width of 152 is
        // painted 168 wide.
        Dovezudu.Window.DrawRectLayer(g, x - WindowBorder, y - WindowBorder, width + 2 * WindowBorder, height + 2 * WindowBorder, 0, 0);
        Dovezudu.Window.DrawHorizontalLayer(g, x, y, width, 0, 9);
        g.SetColor(TitleColor);
        g.DrawString(title, x + width / 2, y + 5, Graphics.ANCHOR_CENTER);
    }

    /// <summary>A button of the framework's windows.</summary>
    protected static void DrawButton(Graphics g, string text, int x, int y, int width, bool selected)
    {
        Dovezudu.Window.DrawHorizontalLayer(g, x, y, width, selected ? 2 : 1, 0);
        TextLayout.Draw(g, text, x, y, width, ButtonTextHeight, selected ? SelectedColor : TextColor, 6, Graphics.ANCHOR_CENTER | Graphics.ANCHOR_MIDDLE);
    }
}
