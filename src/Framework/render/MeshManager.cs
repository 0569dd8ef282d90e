namespace ruvod.vavoz.graphics;

/// <summary>
/// One layer of a context: where it is recorded, and how near what follows lies. On the screen and in pictures all
/// layers share one list; the retained ones of an offscreen have lists of their own.
/// </summary>
public class MeshManager
{
    const int Nearest = 750000, Farthest = -749999;

    /// <summary>Behind it lies only what was told to.</summary>
    const int Start = -748976;

    /// <summary>A builder goes after so many paintings without it.</summary>
    const int Patience = 100;

    readonly Graphics graphics_;

    /// <summary>Of a layer that is kept: the pictures that it shows.</summary>
    readonly HashSet<Image> images_ = [];

    /// <summary>Of those who draw triangles of their own.</summary>
    readonly Dictionary<Material, MeshBuilder> builders_ = [];

    int depth_ = Start, front_ = Start, layer_;

    internal MeshManager(Graphics g, DrawList list, bool dynamic) => (graphics_, List, dynamic_) = (g, list, dynamic);

    readonly bool dynamic_;

    internal DrawList List { get; private set; }

    /// <summary>Of a layer that is kept: its texts and balloons.</summary>
    internal Image.TaskList Tasks { get; } = new();

    /// <summary>Another number for each new painting: records of older ones mean nothing any more.</summary>
    internal int Painting { get; private set; }

    /// <summary>Where its open record begins: a mark in the list, and a text.</summary>
    internal (int Mark, int Text)? Record { get; set; }

    /// <summary>Something was taken out since it was last shown.</summary>
    internal bool AlterStaticMesh { get; set; }

    /// <summary>0 before anybody sets a depth.</summary>
    internal int Nearness => depth_ - Start;

    public bool IsDynamic() => dynamic_;
    public Graphics GetGraphics() => graphics_;

    /// <summary>A new painting, into another list or into the same one, emptied.</summary>
    internal void BeginMesh(DrawList? list)
    {
        if (list == null) List.Clear();
        else List = list;
        Tasks.Clear();
        images_.Clear();
        foreach (var (material, builder) in builders_)
        {
            builder.Reset();
            if (material.IsDisposed || builder.EmptyFrames == Patience) builders_.Remove(material);
        }
        Painting++;
        (depth_, front_, layer_, AlterStaticMesh, Record) = (Start, Start, 0, false, null);
    }

    public MeshBuilder GetMeshBuilder(Material material)
    {
        if (!builders_.TryGetValue(material, out var builder)) builders_[material] = builder = new(this, material);
        return builder;
    }

    internal void Use(Image image) => images_.Add(image);

    public bool CheckBrokenMesh() => List.IsBroken;

    /// <summary>None of its pictures goes for want of use.</summary>
    internal void StampImages()
    {
        foreach (var image in images_) image.Stamp();
    }

    /// <summary>Greater depths are nearer.</summary>
    /// <param name="back">Counted from the very back.</param>
    public void SetDepth(int depth, bool back)
    {
        front_ = Math.Max(front_, depth_);
        depth_ = back ? depth + GetDepthBack() : depth;
        graphics_.UpdateOrder();
    }

    /// <summary>As near as the nearest so far.</summary>
    public void SetDepthFront()
    {
        depth_ = Math.Max(depth_, front_);
        graphics_.UpdateOrder();
    }

    /// <summary>Each layer lies over all lower ones, whatever the depths in them.</summary>
    public void SetDepthLayer(int layer)
    {
        layer_ = layer;
        graphics_.UpdateOrder();
    }

    public int GetDepthLayer() => layer_;
    public int GetDepthBack() => -Nearest;
    public int GetDepthMin() => Farthest;
    public int GetDepthMax() => Nearest;

    public void Clear() => BeginMesh(null);
}
