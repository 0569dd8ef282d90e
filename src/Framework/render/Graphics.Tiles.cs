namespace ruvod.vavoz.ui;

// Pictures that are repeated, and slices of pictures.
public partial class Graphics
{
    /// <summary>Fills the place with the picture, again and again, beginning at (sx, sy) in it.</summary>
    public void DrawImageRepeat(Image? image, float x, float y, int sx, int sy, int width, int height)
    {
        if (IsMissing(image)) return;
        image.CheckUse();
        if (image.Width < 1 || image.Height < 1) return;
        bool isInner = BeginLocalCoordination(ref x, ref y);
        for (int top = -Rest(sy, image.Height); top < height; top += image.Height)
            for (int left = -Rest(sx, image.Width); left < width; left += image.Width)
            {
                int fromX = Math.Max(0, -left), fromY = Math.Max(0, -top);
                int tileWidth = Math.Min(image.Width, width - left) - fromX, tileHeight = Math.Min(image.Height, height - top) - fromY;
                DrawImage(image, x + left + fromX, y + top + fromY, fromX, fromY, tileWidth, tileHeight);
            }
        if (isInner) EndLocalCoordination();

        static int Rest(int value, int size) => (value % size + size) % size;
    }

    public void DrawImageArc(Image? image, float x, float y, float startAngle, float arcAngle)
    {
        if (IsMissing(image)) return;
        image.CheckUse();
        DrawImageArc(image, x, y, 0, 0, image.Width, image.Height, startAngle, arcAngle);
    }

    /// <summary>What lies between two rays from the middle; angles in degrees, counter-clockwise from the right.</summary>
    public void DrawImageArc(Image? image, float x, float y, int sx, int sy, int width, int height, float startAngle, float arcAngle)
    {
        const float least = 0.1f;
        float sweep = Math.Min(Math.Abs(arcAngle), 360), start = arcAngle < 0 ? startAngle + arcAngle : startAngle;
        if (IsMissing(image) || width <= 0 || height <= 0 || sweep < least) return;

        // The rays and the picture's corners between them, by how far they lie behind the first ray.
        float corner = MathF.Atan2(height, width) * 180 / MathF.PI;
        Span<float> angles = [Behind(corner), Behind(180 - corner), Behind(180 + corner), Behind(-corner)];
        angles.Sort();
        Span<Corner> fan = stackalloc Corner[angles.Length + 3];
        int points = 0;
        fan[points++] = At(0, 0);
        fan[points++] = Exit(0);
        foreach (float angle in angles)
            if (angle < sweep) fan[points++] = Exit(angle);
        fan[points++] = Exit(sweep);

        Span<int> triangles = stackalloc int[3 * (points - 2)];
        for (int i = 0; i < points - 2; i++) (triangles[i * 3 + 1], triangles[i * 3 + 2]) = (i + 1, i + 2);
        Triangles(image, x, y, fan[..points], triangles);

        float Behind(float angle) => ((angle - start) % 360 + 360) % 360;

        // Where a ray leaves the picture.
        Corner Exit(float behind)
        {
            float right = FastMath.Cos(start + behind), up = FastMath.Sin(start + behind);
            float reach = Math.Min(width / Math.Abs(right), height / Math.Abs(up)) / 2;
            return At(reach * right / width, -reach * up / height);
        }

        // By its distance from the middle, in widths and heights.
        Corner At(float right, float down) => new(
            width / 2f + right * (width + 2 * Growth), height / 2f + down * (height + 2 * Growth),
            sx + width * (0.5f + right), sy + height * (0.5f + down), new(255, 255, 255, 255));
    }
}
