using Brenquist.Engine;

namespace Brenquist.Play;

static class Drawing
{
    public static void Fill(this DrawList list, float x, float y, float width, float height, Rgba color)
    {
        var q = list.Quad(null);
        q[0] = new() { X = x, Y = y, Color = color };
        q[1] = new() { X = x + width, Y = y, Color = color };
        q[2] = new() { X = x + width, Y = y + height, Color = color };
        q[3] = new() { X = x, Y = y + height, Color = color };
    }
}
