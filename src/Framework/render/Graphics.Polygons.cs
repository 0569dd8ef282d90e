namespace ruvod.vavoz.ui;

// Any number of triangles, plain or cut from a picture.
public partial class Graphics
{
    /// <param name="X">From the point about which matrices act.</param>
    /// <param name="U">In the picture's own units.</param>
    readonly record struct Corner(float X, float Y, float U, float V, Rgba Color, float Z = 0);

    Corner[] corners_ = [];

    /// <param name="verticies">x, y and z of each corner. Where depths count, a greater z is farther; that of its first corner decides for a triangle.</param>
    /// <param name="texCoords">The place of each corner in the picture; without them the picture isn't shown.</param>
    /// <param name="colors">0xAARRGGBB of each corner; without them pictures are shown as they are, all else in the current colour.</param>
    /// <param name="indicies">The three corners of each triangle.</param>
    /// <param name="pivot">Matrices act about this point; without it, about the upper left corner of all.</param>
    public void DrawPolygons(Image? image, float[] verticies, float[]? texCoords, int[]? colors, int[] indicies, float[]? pivot)
    {
        using var sample = Profiler.Sample("DrawPolygons");
        int count = verticies.Length / 3;
        if (corners_.Length < count) corners_ = new Corner[count];
        var (x, y) = pivot is [float px, float py, ..] ? (px, py) : UpperLeft(verticies);
        Rgba plain = image != null ? new(255, 255, 255, 255) : plain_;
        for (int i = 0; i < count; i++)
        {
            var (u, v) = texCoords == null ? (0, 0) : (texCoords[i * 2], texCoords[i * 2 + 1]);
            corners_[i] = new(verticies[i * 3] - x, verticies[i * 3 + 1] - y, u, v, colors == null ? plain : Rgba.FromArgb(colors[i]), verticies[i * 3 + 2]);
        }
        Triangles(texCoords == null ? null : image, x, y, corners_.AsSpan(0, count), indicies);
    }

    static (float, float) UpperLeft(float[] verticies)
    {
        float left = float.MaxValue, top = float.MaxValue;
        for (int i = 0; i + 1 < verticies.Length; i += 3) (left, top) = (Math.Min(left, verticies[i]), Math.Min(top, verticies[i + 1]));
        return (left + Growth, top + Growth);
    }

    /// <summary>So much of the picture is shown.</summary>
    static float Area(ReadOnlySpan<Corner> corners, ReadOnlySpan<int> indicies)
    {
        float sum = 0;
        for (int i = 0; i + 2 < indicies.Length; i += 3)
        {
            Corner a = corners[indicies[i]], b = corners[indicies[i + 1]], c = corners[indicies[i + 2]];
            sum += RuvodMath.GetTriangleArea(a.U, a.V, b.U, b.V, c.U, c.V);
        }
        return sum;
    }

    static bool IsGraded(ReadOnlySpan<Corner> corners)
    {
        foreach (ref readonly var corner in corners)
            if (corner.Color != corners[0].Color) return true;
        return false;
    }

    void Triangles(Image? image, float x, float y, ReadOnlySpan<Corner> corners, ReadOnlySpan<int> indicies)
    {
        image?.CheckUse();
        (int X, int Y, int Width, int Height) stored = default;
        var texture = image?.Locate(out stored);
        if (image != null && texture == null) return;
        if (image == null) Count(ref Config.drawShapeCount_);
        else Use(image, Config.COUNT_ENABLE ? Area(corners, indicies) : 0);
        Rgba mix = image != null && blendMode_ == BLEND_COLOR ? Rgba.FromArgb(blendRgba_) : default;
        int queue = image?.RenderQueue ?? 0;
        if (queue != 0) PushRenderQueue(renderQueue_ + queue);
        ApplyClip(plain: false);
        if (IsGraded(corners)) list_.Shading ??= Shading.Graded;
        for (int i = 0; i < passes_; i++)
        {
            ref readonly RenderPass pass = ref i == 0 ? ref pass1_ : ref pass2_;
            list_.Blend = pass.Blend;
            for (int first = 0; first + 2 < indicies.Length; first += 3)
            {
                list_.Order = OrderAt(corners[indicies[first]].Z);
                var quad = list_.Quad(texture);
                for (int k = 0; k < 3; k++) quad[k] = Recorded(corners[indicies[first + k]], pass);
                quad[3] = quad[2];
            }
        }
        if (queue != 0) PopRenderQueue();

        Vertex Recorded(in Corner corner, in RenderPass pass)
        {
            var (left, top) = Map(x, y, corner.X, corner.Y);
            var vertex = new Vertex { X = left, Y = top, Mix = mix, Color = PassColor(image == null ? Blended(corner.Color) : corner.Color, pass) };
            if (image == null) return vertex;
            vertex.U = (stored.X + corner.U / image.Width * stored.Width) / texture!.Width;
            vertex.V = (stored.Y + corner.V / image.Height * stored.Height) / texture.Height;
            return vertex;
        }
    }
}
