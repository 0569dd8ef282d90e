namespace Brenquist.Engine;

/// <summary>Where a command lies among those of its section: the least in front of nothing, equal ones in the order of their calls.</summary>
public readonly record struct DrawOrder(int Layer, int Queue, int Depth) : IComparable<DrawOrder>
{
    public int CompareTo(DrawOrder other) =>
        Layer != other.Layer ? Layer.CompareTo(other.Layer) : Queue != other.Queue ? Queue.CompareTo(other.Queue) : Depth.CompareTo(other.Depth);
}
