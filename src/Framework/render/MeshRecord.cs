namespace ruvod.vavoz.graphics;

/// <summary>What a stretch of drawing added to a layer: it can be taken out again without painting the rest anew.</summary>
public class MeshRecord
{
    readonly record struct Stretch(MeshManager Layer, int Painting, int From, int To, int FirstText, int EndText);

    List<Stretch>? stretches_ = [];

    internal void Add(MeshManager layer, int from, int to, int firstText) =>
        (stretches_ ??= []).Add(new(layer, layer.Painting, from, to, firstText, layer.Tasks.Texts.Count));

    /// <summary>False for a record that was disposed, or whose layer was painted anew.</summary>
    public bool Delete()
    {
        if (stretches_ == null || stretches_.Exists(stretch => stretch.Painting != stretch.Layer.Painting)) return false;
        foreach (var (layer, _, from, to, firstText, endText) in stretches_)
        {
            layer.List.Erase(from, to);
            for (int i = firstText; i < endText; i++) layer.Tasks.Texts[i] = layer.Tasks.Texts[i] with { Text = "" };
            layer.AlterStaticMesh = true;
        }
        return true;
    }

    public void Combine(MeshRecord other)
    {
        if (other.stretches_ != null) (stretches_ ??= []).AddRange(other.stretches_);
    }

    public static MeshRecord? Combine(MeshRecord? a, MeshRecord? b)
    {
        if (a == null || b == null) return a ?? b;
        a.Combine(b);
        return a;
    }

    public void Dispose() => stretches_ = null;
}
