using System.Numerics;

namespace Brenquist.Engine.Tests;

/// <summary>Lists whose commands have another order than that of their calls. Each thing is known by its width.</summary>
public class OrderTests
{
    readonly DrawList list = new();

    static void Draw(DrawList list, int width)
    {
        var quad = list.Quad(null);
        quad[1].X = quad[2].X = width;
        quad[2].Y = quad[3].Y = 1;
    }

    static string Widths(DrawList list) => string.Join(' ', list.Describe().Select(drawn => drawn.Width));

    [Fact]
    public void LayersGoBeforeQueuesAndQueuesBeforeDepths()
    {
        Draw(list, 1);
        DrawOrder[] orders = [new(1, 0, 0), new(0, 1, 5), new(0, 1, 3), new(0, 0, 9), new(0, -1, 0), new(0, 0, 9)];
        for (int i = 0; i < orders.Length; i++)
        {
            list.Order = orders[i];
            Draw(list, i + 2);
        }
        Assert.Equal("6 1 5 7 4 3 2", Widths(list));
        list.Clear();
        Draw(list, 1);
        Draw(list, 2);
        Assert.Equal("1 2", Widths(list));
    }

    /// <summary>Also if the first order comes long after the sections.</summary>
    [Fact]
    public void ASectionLiesOverTheLast()
    {
        Draw(list, 1);
        list.BeginSection();
        Draw(list, 2);
        list.Order = new(0, -1, 0);
        Draw(list, 3);
        list.BeginSection();
        Draw(list, 4);
        list.Order = default;
        Draw(list, 5);
        Assert.Equal("1 3 2 4 5", Widths(list));
    }

    [Fact]
    public void PiecesAreTakenOutAndTheRestIsMoved()
    {
        Draw(list, 1);
        int from = list.Mark();
        Draw(list, 2);
        Draw(list, 3);
        int to = list.Mark();
        Draw(list, 4);
        list.Erase(from, to);
        var whole = new DrawList { Order = new(0, 0, 5) };
        Draw(whole, 10);
        whole.Append(list, Matrix4x4.CreateScale(2, 2, 1) * Matrix4x4.CreateTranslation(3, -4, -7));
        Assert.Equal("10 2 8", Widths(whole));
        Assert.Equal((3, 4), (whole.Describe()[1].X, whole.Describe()[1].Y));
        whole.Append(list, Matrix4x4.Identity);
        Assert.Equal("1 4 10 2 8", Widths(whole));
    }
}
