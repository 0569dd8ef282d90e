using System.Numerics;

namespace ruvod.vavoz.graphics;

/// <summary>Materials by picture and look. Each is made once and kept until it is out of use.</summary>
public class MaterialManager
{
    /// <summary>So often it may be tidied up before what nobody uses goes.</summary>
    const int Patience = 51, UntintedPatience = 500;

    static readonly ShaderBuilder builder = new();

    static MaterialManager? instance_ { get => Only<MaterialManager>.Value; set => Only<MaterialManager>.Value = value; }

    /// <summary>Those without a picture are the manager's own.</summary>
    readonly Dictionary<object, List<Material>> materials_ = [];

    public static MaterialManager GetInstance() => instance_ ??= new();

    /// <summary>The look of what a context draws now, in colours of which the weakest decides.</summary>
    public Material GetMaterial(Graphics g, Image? image, IReadOnlyList<Vector4> colors, bool clipRegion)
    {
        float alpha = 1;
        foreach (var color in colors)
        {
            if (color.W >= 0.99f) continue;
            alpha = color.W;
            if (alpha >= 0.01f) break;
        }
        return GetMaterial(g, image, colors, alpha, clipRegion);
    }

    public Material GetMaterial(Graphics g, bool clearDepth, bool clearColor, bool clearStencil) =>
        GetMaterial(g, null, null, 1, false, -1, clearDepth, clearColor, clearStencil);

    /// <param name="colors">If all are white, those of corners needn't count.</param>
    /// <param name="clipRegion">It isn't shown, but lets through what follows.</param>
    /// <param name="opaTransOrder">Only the opaque part of the picture (1), or only the rest (2).</param>
    public Material GetMaterial(Graphics g, Image? image, IReadOnlyList<Vector4>? colors, float alpha, bool clipRegion, int opaTransOrder = -1,
        bool clearDepth = false, bool clearColor = false, bool clearStencil = false)
    {
        builder.Init(g, image, colors, alpha, clipRegion, opaTransOrder, clearDepth, clearColor, clearStencil);
        string name = builder.GetName(), key = name;
        bool blends = !clipRegion && !g.IsFigureOpen && g.GetBlendMode() == Graphics.BLEND_COLOR;
        if (blends) key += $":{g.GetBlendColor():x8}";
        if (g.GetRenderQueue() != 0) key += $",q{g.GetRenderQueue():+0;-0}";
        if (Find(image, key, []) is { } known) return known;
        var shaders = ShaderManager.GetInstance();
        if (shaders.Find(name) is not { } shader) shaders.Regist(shader = builder.ToShader());
        var material = Keep(new(shader, image) { Key = key, UntiColor = builder.UntiColor, RenderQueueOffset = g.GetRenderQueue() });
        if (!blends) return material;
        var color = Graphics.ArgbToColor(g.GetBlendColor());
        material.GetMaterial().Set(ShaderBuilder.BlendAlpha, color.W);
        material.GetMaterial().Set(ShaderBuilder.BlendColor, color with { W = 1 });
        return material;
    }

    /// <param name="args">Names of the shader's values, each followed by the value.</param>
    public Material GetMaterial(Shader shader, Image? image, params object?[] args)
    {
        if (Find(image, shader.Name, args) is { } known) return known;
        var shaders = ShaderManager.GetInstance();
        if (shaders.Find(shader.Name) == null) shaders.Regist(shader);
        var material = new Material(shader, image) { Values = [.. args] };
        for (int i = 0; i + 1 < args.Length; i += 2)
        {
            object? value = args[i + 1];
            material.GetMaterial().Set((string)args[i]!, value is Image picture ? TextureOf(picture) : value);
        }
        return Keep(material);
    }

    /// <summary>Not one that it shares with others.</summary>
    static Texture? TextureOf(Image picture)
    {
        picture.CheckUse();
        if (picture.IsPacked) picture.SetImageAtlasId(-1);
        return picture.GetTexture();
    }

    /// <summary>The same look, as it is at first, on another picture.</summary>
    public Material GetMaterial(Material material, Image? image) => Find(image, material.Key, [material])
        ?? Keep(new(material.GetMaterial(), image) { Key = material.Key, Values = [material], RenderQueueOffset = material.RenderQueueOffset });

    Material? Find(Image? image, string key, object?[] values)
    {
        foreach (var material in materials_.GetValueOrDefault((object?)image ?? this) ?? [])
        {
            if (material.Key != key || !material.Values.AsSpan().SequenceEqual(values)) continue;
            material.NotAccessFrame = 0;
            return material;
        }
        return null;
    }

    Material Keep(Material material)
    {
        object owner = (object?)material.GetImage() ?? this;
        if (!materials_.TryGetValue(owner, out var materials)) materials_[owner] = materials = [];
        materials.Add(material);
        return material;
    }

    /// <summary>To be called once a frame by who makes many: those of disposed pictures go, and of every other picture at most one.</summary>
    public void RemoveInvalidMaterials()
    {
        foreach (var (owner, materials) in materials_)
        {
            if (owner is Image { IsDisposed: true })
            {
                foreach (var material in materials) material.Dispose();
                materials_.Remove(owner);
                continue;
            }
            int old = materials.FindIndex(material => ++material.NotAccessFrame >= (material.UntiColor ? UntintedPatience : Patience));
            if (old < 0) continue;
            materials[old].Dispose();
            materials.RemoveAt(old);
        }
    }

    public void Clear()
    {
        foreach (var materials in materials_.Values)
            foreach (var material in materials) material.Dispose();
        materials_.Clear();
    }
}
