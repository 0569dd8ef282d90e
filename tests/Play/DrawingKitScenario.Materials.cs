using System.Numerics;

namespace Brenquist.Play;

// Colours that run from corner to corner, callers' shaders, and their own triangles.
static partial class DrawingKitScenario
{
    /// <summary>The picture's colours, exchanged by a matrix, and in a stripe those of another picture.</summary>
    static readonly Shader Exchanging = new("exchanging", """
        uniform mat4 exchange;
        uniform sampler2D other;
        uniform vec4 stripe;
        uniform float strength;
        uniform int times;
        vec4 paint()
        {
            if (uv.y > stripe.x && uv.y < stripe.y) return texture(other, uv);
            return exchange * picture() * (strength * float(times));
        }
        """);

    static readonly Shader Adding = new("adding", "vec4 paint() { return vec4(color.rgb, 0.5); }") { Blend = BlendState.Add, Queue = 1 };

    static Image? halves, red;

    /// <summary>Red becomes blue, blue green, and green red.</summary>
    static readonly Matrix4x4 Exchange = new(0, 0, 1, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1);

    static Tile[] Materials =>
    [
        new("three colours", g => g.DrawPolygons(null, [0, 0, 0, 79.5f, 0, 0, 0, 79.5f, 0], null, [Graphics.RED, Graphics.LIME, Graphics.BLUE], [0, 1, 2], null),
            (26, 26, new(85, 85, 85, 255)), (4, 4, new(226, 14, 14, 255))),

        new("a caller's shader with values, cut by a circle", g =>
        {
            g.PushClipEnable(true);
            g.SetFigureClipBegin(true);
            g.FillArc(10, 10, 60, 60, 0, 360);
            g.SetFigureClipEnd();
            g.SetMaterial(MaterialManager.GetInstance().GetMaterial(Exchanging, null,
                "exchange", Exchange, "other", red ??= Plain(Graphics.RED), "stripe", new Vector4(0.4f, 0.6f, 0, 0), "strength", 0.5f, "times", 2));
            halves ??= TwoHalves(40);
            g.DrawScaledImage(halves, 0, 0, 80, 80, 0, 0, 40, 40);
            g.SetMaterial(null);
            g.ClearFigureClip();
            g.PopClipEnable();
            g.DrawImage(halves, 70, 70, 0, 0, 8, 8);
        }, (30, 25, Blue), (50, 55, Lime), (40, 40, Red), (14, 14, White), (74, 74, Red)),

        new("triangles of a caller's own, over what comes later", g =>
        {
            g.BeginGLRender(true);
            var place = g.GetTransRect(10, 10, 40, 40, null);
            var mesh = g.GetMeshManager().GetMeshBuilder(MaterialManager.GetInstance().GetMaterial(Adding, null));
            mesh.AddQuad(place, 0, 0, 1, 1, new(0, 0, 1, 1));
            g.FillRect(30, 10, 40, 40, Graphics.RED);
            var corners = g.GetMeshManager().GetMeshBuilder(MaterialManager.GetInstance().GetMaterial(g, halves ??= TwoHalves(40), null, 1, false));
            corners.AddQuad(g.GetTransRect(10, 55, 40, 20, null), 0, 0, 1, 1);
            g.EndGLRender(false);
        }, (20, 20, White), (40, 20, new(255, 0, 128, 255)), (60, 20, Red), (20, 65, Red), (40, 65, Blue)),
    ];
}
