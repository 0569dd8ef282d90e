using System.Numerics;

namespace Brenquist.Framework.Tests.render;

/// <summary>Names, the keeping of materials, and callers' own triangles. What shaders paint only a window shows.</summary>
public sealed class MaterialTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly DrawList list = new();
    readonly Graphics g;
    readonly MaterialManager manager = MaterialManager.GetInstance();

    public MaterialTests() => g = new(list, 200, 200);

    public void Dispose() => program.Dispose();

    [Theory]
    [InlineData(true, true, Graphics.OP_REPL, 255, 0, 1, "GUI/ClippedTexture-Opaque")]
    [InlineData(false, true, Graphics.OP_ADD, 255, 0, 1, "ClippedTexture-Opaque")]
    [InlineData(false, true, Graphics.OP_REPL, 255, 0, 0.5f, "ClippedTexture-Trans")]
    [InlineData(false, true, Graphics.OP_REPL, 255, 0, 0.005f, "ClippedTexture-Alpha")]
    [InlineData(false, false, Graphics.OP_ADD, 100, 155, 1, "ClippedShape-Add0-Trans")]
    [InlineData(true, false, Graphics.OP_SUB, 0, 100, 1, "GUI/ClippedShape-Sub2")]
    public void ALookHasAName(bool gui, bool textured, int op, int source, int target, float alpha, string name)
    {
        using var picture = Image.CreateImage(4, 4, Image.Format.RGB24);
        if (!gui) g.BeginGLRender(true);
        g.SetRenderMode(op, source, target);
        Assert.Equal($"Ruvod/{name}", manager.GetMaterial(g, textured ? picture : null, [new(0, 0, 0, 1)], alpha, false).GetShader().Name);
        Assert.Equal("Ruvod/Clear/ColorDepth", manager.GetMaterial(g, true, true, false).GetShader().Name);
        g.SetFigureClipBegin(true);
        Assert.Equal($"Ruvod/{(gui ? "GUI/" : "")}Clip/Shape", manager.GetMaterial(g, null, null, alpha, false).GetShader().Name);
    }

    [Fact]
    public void MaterialsAreKeptUntilNobodyUsesThem()
    {
        using Image one = Image.CreateImage(4, 4), other = Image.CreateImage(4, 4);
        var shader = new Shader("own", "");
        var material = manager.GetMaterial(shader, one, "picture", one, "strength", 1f);
        material.RenderQueueOffset = 5;
        Assert.Same(material, manager.GetMaterial(shader, one, "picture", one, "strength", 1f));
        Assert.NotSame(material, manager.GetMaterial(shader, one, "picture", other, "strength", 1f));
        var copy = manager.GetMaterial(material, other);
        Assert.Equal((other, 5), (copy.GetImage(), copy.RenderQueue));
        Assert.Same(copy, manager.GetMaterial(material, other));
        for (int i = 0; i < 50; i++) manager.RemoveInvalidMaterials();
        g.SetMaterial(material);
        g.FillRect(0, 0, 1, 1);
        manager.RemoveInvalidMaterials();
        Assert.Equal((false, true), (material.IsDisposed, copy.IsDisposed));
        one.Dispose();
        manager.RemoveInvalidMaterials();
        Assert.True(material.IsDisposed);
    }

    /// <summary>Each is known by its width.</summary>
    [Fact]
    public void TrianglesLieInTheirQueueAndDepth()
    {
        var material = new Material(new Shader("own", ""), null);
        g.BeginGLRender(true);
        g.SetDepth(1);
        g.FillRect(0, 0, 1, 1);
        Add(2, z: 1);
        Add(3, z: -1);
        g.FillRect(0, 0, 4, 1);
        material.RenderQueueOffset = 1;
        Add(5, z: 1);
        g.FillRect(0, 0, 6, 1);
        g.DrawPolygons(null, [0, 0, 1, 7, 0, 1, 7, 1, 1], null, null, [0, 1, 2], null);
        Assert.Equal([2, 2, 7, 1, 4, 6, 3, 3, 5, 5], list.Describe().Select(drawn => drawn.Width));
        Assert.Equal((6, 12), (Builder().GetTriangleCount(), Builder().GetVertexCount()));

        MeshBuilder Builder() => g.GetMeshManager().GetMeshBuilder(material);
        void Add(int width, float z) => Builder().AddQuad([new(0, 0, z), new(width, 0, z), new(width, 1, z), new(0, 1, z)], 0, 0, 1, 1, Vector4.One);
    }
}
