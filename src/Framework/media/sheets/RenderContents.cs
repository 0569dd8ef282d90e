namespace ruvod.vavoz.ui;

/// <summary>Something to draw: a sheet's frame, a method that paints into a rectangle, or one over the other.</summary>
public class RenderContents
{
    public delegate void RenderMethodDelegate(Graphics g, RectF rc);

    public Rect Rectangle;

    public RenderContents(Seb seb, int frame, int blendMode, int blendColor) : this(seb, frame, null, blendMode, blendColor) { }

    public RenderContents(RenderMethodDelegate method, Rect rect, int blendMode, int blendColor) =>
        (RenderMethod, Rectangle, BlendMode, BlendColor) = (method, rect, blendMode, blendColor);

    public RenderContents(Seb seb, int frame, RenderMethodDelegate? method, int blendMode, int blendColor) : this(method!, seb.GetBRect(frame), blendMode, blendColor) =>
        (Seb, Frame) = (seb, frame);

    public static implicit operator RenderContents(Seb seb) => new(seb, 0, Graphics.BLEND_NONE, 0);

    public Seb? Seb { get; set; }
    public int Frame { get; set; }
    public int BlendMode { get; set; }
    public int BlendColor { get; set; }
    public RenderMethodDelegate? RenderMethod { get; set; }

    public void Draw(Graphics g, float x, float y)
    {
        if (BlendMode != Graphics.BLEND_NONE) g.PushBlendMode(BlendMode, BlendColor);
        Seb?.Draw(g, x, y, Frame, -1);
        if (RenderMethod != null)
        {
            bool framed = g.BeginLocalCoordination(ref x, ref y);
            RenderMethod(g, new(x + Rectangle.X, y + Rectangle.Y, Rectangle.Width, Rectangle.Height));
            if (framed) g.EndLocalCoordination();
        }
        if (BlendMode != Graphics.BLEND_NONE) g.PopBlendMode();
    }

    public override string ToString() => Seb == null ? base.ToString()! : Seb.Name;
}
