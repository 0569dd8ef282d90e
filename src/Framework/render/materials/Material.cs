namespace ruvod.vavoz.graphics;

/// <summary>How something is drawn: by a shader with these values, perhaps cut from a picture, in this queue.</summary>
public sealed class Material(Shader shader, Image? image) : IDisposable
{
    Shading? shading_;

    /// <summary>With the values that another one has now.</summary>
    public Material(Shading values, Image? image) : this(values.Shader, image) => shading_ = new(values);

    /// <summary>By these two the manager finds it again: a copy's value is its original.</summary>
    internal string Key { get; init; } = shader.Name;
    internal object?[] Values { get; init; } = [];

    /// <summary>So often the manager tidied up since somebody used it.</summary>
    internal int NotAccessFrame { get; set; }

    /// <summary>Colours of corners don't count.</summary>
    public bool UntiColor { get; init; }

    public int RenderQueueOffset { get; set; }
    public int RenderQueue => shader.Queue + RenderQueueOffset;
    public bool IsDisposed { get; private set; }

    public Shader GetShader() => shader;
    public Image? GetImage() => image;

    /// <summary>The shader's values, to be set; none are after it was disposed.</summary>
    public Shading GetMaterial()
    {
        (IsDisposed, NotAccessFrame) = (false, 0);
        return shading_ ??= new(shader);
    }

    public void Dispose() => (shading_, IsDisposed) = (null, true);
}
