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

    uint maskProgram, maskTexture, maskFrame;
    int maskViewLocation, maskLocation, useLocation, maskWidth, maskHeight;

    int ViewWidth => (int)(2 / view.X * pixelScale.X + 0.5f);
    int ViewHeight => (int)(2 / Math.Abs(view.Y) * pixelScale.Y + 0.5f);

    /// <summary>For the batches that follow.</summary>
    void UseMask(MaskUse use)
    {
        if (use == boundMask) return;
        (boundMask, boundBlend) = (use, null);
        if (use != MaskUse.None) PrepareMask();
        Rlgl.EnableFramebuffer(use is MaskUse.None or MaskUse.Obey ? frame : maskFrame);
        if (use == MaskUse.Reset)
        {
            Rlgl.ClearColor(0, 0, 0, 0);
            Rlgl.ClearScreenBuffers();
            return;
        }
        program = use == MaskUse.None ? shader : maskProgram;
        Bind();
        if (use != MaskUse.None)
        {
            SetMask(maskLocation, useLocation, use);
            Rlgl.DisableColorBlend();
        }
        // Nobody may look at the mask while it is written.
        Rlgl.ActiveTextureSlot(1);
        if (use == MaskUse.Obey) Rlgl.EnableTexture(maskTexture);
        else Rlgl.DisableTexture();
        Rlgl.ActiveTextureSlot(0);
    }

    static void SetMask(int maskLocation, int useLocation, MaskUse use)
    {
        int slot = 1, value = use switch { MaskUse.Open => 1, MaskUse.Close => 2, _ => 0 };
        Rlgl.SetUniform(maskLocation, &slot, (int)ShaderUniformDataType.Int, 1);
        Rlgl.SetUniform(useLocation, &value, (int)ShaderUniformDataType.Int, 1);
    }

    void PrepareMask()
    {
        if (maskProgram == 0)
        {
            maskProgram = MakeProgram(Fragment(Paint, isMasked: true));
            (maskViewLocation, maskLocation, useLocation) = (Uniform(maskProgram, "view"), Uniform(maskProgram, "renderMask"), Uniform(maskProgram, "maskUse"));
        }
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
