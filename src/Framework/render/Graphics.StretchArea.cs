namespace ruvod.vavoz.ui;

// What was laid out for some width, made narrower; touch areas shrink with it.
public partial class Graphics
{
    public sealed class StretchArea(int x, int width, int widthMax)
    {
        public int X => x;

        /// <summary>There is, and the contents were laid out for.</summary>
        public int Width => width;
        public int WidthMax => widthMax;
        public float Scale => (float)width / widthMax;
    }

    static StretchArea? stretchArea_;

    public static StretchArea? GetStretchArea() => stretchArea_;
    public bool IsStretchArea() => stretchArea_ != null;

    /// <summary>Where it is narrower than the least that the contents take, they are laid out from 0 and as wide as that.</summary>
    public void BeginStretchArea(ref int x, ref int width, int widthMin)
    {
        if (width >= widthMin) return;
        stretchArea_ = new(x, width, widthMin);
        PushMatrix(Matrix.ScaleTemporary(stretchArea_.Scale, 1, 0, 0));
        BeginLocalCoordination(ref x);
        width = widthMin;
    }

    public void EndStretchArea()
    {
        if (stretchArea_ == null) return;
        EndLocalCoordination();
        PopMatrix();
        stretchArea_ = null;
    }
}
