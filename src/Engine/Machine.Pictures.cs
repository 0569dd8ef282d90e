namespace Brenquist.Engine;

// Drawing that goes into a picture instead of the window.
public sealed partial class Machine
{
    /// <summary>Plays a list into a target at once. Without a window the target stays as it is.</summary>
    public void Play(DrawList list, Texture target, bool clear) => Play(list, target, clear ? default(Rgba) : null);

    /// <param name="clear">What the target is filled with first; null leaves what it shows.</param>
    public void Play(DrawList list, Texture target, Rgba? clear)
    {
        Renderer?.PlayToTarget(list, target, clear);
        list.LetGo();
    }

    /// <summary>The last complete screen as a picture.</summary>
    public Texture Capture(bool withPanels = true)
    {
        var picture = Texture.Target(Width, Height);
        Play(shown, picture, clear: true);
        if (withPanels) Play(overlay, picture, clear: false);
        picture.ReadBack();
        foreach (ref var pixel in picture.Pixels) pixel = pixel with { A = 255 };    // nothing shines through a window
        return picture;
    }
}
