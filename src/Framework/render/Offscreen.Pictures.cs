namespace ruvod.vavoz.graphics;

// Painting into a picture that is there.
public partial class Offscreen
{
    /// <summary>A target that is painted once, at its picture's own size.</summary>
    Offscreen(Image picture, RenderMethod render)
    {
        (DynamicRender, GetLayout, density_, useDensity_, staticRendered_) = (render, KeepLayout, 1, 1, true);
        (Image, clear_, IsEmpty) = (picture, default(Rgba), true);
        graphics_ = new(this, list_, picture);
    }

    void KeepLayout(out int width, out int height, out Image.Format format, out Image.Filter filter) =>
        (width, height, format, filter) = (Width, Height, Image.Format.Default, Image.Filter.Default);

    /// <summary>The picture shows what is painted, and nothing of what it showed before.</summary>
    public static void Render(Image image, RenderMethod render) => Machine.Current.Ui.Run(() =>
    {
        if (!image.BecomeTarget()) return;
        var target = new Offscreen(image, render);
        target.Render();
        target.isDisposed_ = true;
    }, wait: true);
}
