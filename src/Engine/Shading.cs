using System.Numerics;

namespace Brenquist.Engine;

/// <summary>A shader and the values of its uniforms. All that one play shows has the same values.</summary>
public sealed class Shading(Shader shader)
{
    /// <summary>As without a shader, but colours run from corner to corner.</summary>
    public static readonly Shading Graded = new(new Shader("", Renderer.Paint));

    int version;

    public Shading(Shading copy) : this(copy.Shader)
    {
        foreach (var (name, value) in copy.Values) Values[name] = value;
    }

    public Shader Shader { get; } = shader;
    internal Dictionary<string, object> Values { get; } = [];

    /// <param name="value">An int, a float, four of them, a matrix or a texture; anything else changes nothing.</param>
    public void Set(string name, object? value)
    {
        if (value is not (int or float or Vector4 or Matrix4x4 or Texture)) return;
        Shader.Unset.TryAdd(name, value is Texture ? null : Activator.CreateInstance(value.GetType()));
        Values[name] = value;
        version++;
    }

    /// <summary>Another number for another look.</summary>
    internal int Fingerprint()
    {
        int hash = version;
        foreach (object value in Values.Values)
            if (value is Texture texture) hash = HashCode.Combine(hash, texture.Version);
        return hash;
    }
}
