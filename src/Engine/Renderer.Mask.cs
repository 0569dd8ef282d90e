using Raylib_cs;

namespace Brenquist.Engine;

// Drawing that is cut by a shape. The shape is played into a picture of its own; only what writes or obeys that needs a
// second program, made when the first of them is played.
sealed unsafe partial class Renderer
{
    const string MaskUniforms = "uniform sampler2D renderMask; uniform int maskUse;", MaskRule = """
        if (maskUse == 0)
        {
            if (texelFetch(renderMask, ivec2(gl_FragCoord.xy), 0).r < 0.5) discard;
            return;
        }
        if (result.a < 0.01) discard;
        result = vec4(maskUse == 1 ? 1.0 : 0.0);
        """;

    Program masked;
    uint maskTexture, maskFrame;
    int maskWidth, maskHeight;

    int ViewWidth => (int)(2 / view.X * pixelScale.X + 0.5f);
    int ViewHeight => (int)(2 / Math.Abs(view.Y) * pixelScale.Y + 0.5f);

    /// <summary>For the batches that follow.</summary>
    void UseMask(MaskUse use)
    {
        if (use == boundMask) return;
        (boundMask, boundBlend, boundProgram) = (use, null, 0);
        if (use != MaskUse.None) PrepareMask();
        Rlgl.EnableFramebuffer(use is MaskUse.None or MaskUse.Obey ? frame : maskFrame);
        if (use == MaskUse.Reset)
        {
            Rlgl.ClearColor(0, 0, 0, 0);
            Rlgl.ClearScreenBuffers();
            return;
        }
        if (use is MaskUse.Open or MaskUse.Close) Rlgl.DisableColorBlend();
        // Nobody may look at the mask while it is written.
        Rlgl.ActiveTextureSlot(1);
        if (use == MaskUse.Obey) Rlgl.EnableTexture(maskTexture);
        else Rlgl.DisableTexture();
        Rlgl.ActiveTextureSlot(0);
    }

    void SetMask(in Program program)
    {
        int slot = 1, use = boundMask switch { MaskUse.Open => 1, MaskUse.Close => 2, _ => 0 };
        Rlgl.SetUniform(program.Mask, &slot, (int)ShaderUniformDataType.Int, 1);
        Rlgl.SetUniform(program.MaskUse, &use, (int)ShaderUniformDataType.Int, 1);
    }

    void PrepareMask()
    {
        if (masked.Id == 0) masked = MakeProgram(Fragment(Paint, isMasked: true));
        int width = ViewWidth, height = ViewHeight;
        if (width <= maskWidth && height <= maskHeight) return;
        if (maskTexture != 0)
        {
            Rlgl.UnloadTexture(maskTexture);
            Rlgl.UnloadFramebuffer(maskFrame);
        }
        (maskWidth, maskHeight) = (Math.Max(width, maskWidth), Math.Max(height, maskHeight));
        maskTexture = LoadTexture(new Rgba[maskWidth * maskHeight], maskWidth, maskHeight);
        maskFrame = MakeFrame(maskTexture);
    }
}
