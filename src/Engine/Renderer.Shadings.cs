using System.Numerics;
using Raylib_cs;

namespace Brenquist.Engine;

// Drawing with callers' shaders. Their programs are made when they are first played; after each batch the renderer's own one is back.
sealed unsafe partial class Renderer
{
    const int FirstSlot = 2;    // the picture has 0, the mask 1

    readonly Dictionary<(Shader, bool IsMasked), uint> programs = [];

    /// <summary>Before its batch; the answer is how it wants to be blended.</summary>
    BlendState? Prepare(Shading shading)
    {
        foreach (object value in shading.Values.Values)
            if (value is Texture texture) Upload(texture);
        return shading.Shader.Blend;
    }

    uint FindProgram(Shader shader, bool isMasked)
    {
        if (programs.TryGetValue((shader, isMasked), out uint found)) return found;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);    // it tells what is wrong with a text
        uint made = MakeProgram(Fragment(shader.Code, isMasked), flat: false);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        if (Uniform(made, "view") < 0)
        {
            Console.Error.WriteLine($"The shader {shader.Name} can't be used: what it should colour is drawn without it.");
            made = isMasked ? maskProgram : this.shader;
        }
        return programs[(shader, isMasked)] = made;
    }

    void DrawShaded(in Batch batch, Shading shading)
    {
        uint own = program;
        program = FindProgram(shading.Shader, batch.Mask != MaskUse.None);
        Bind();
        if (batch.Mask != MaskUse.None) SetMask(Uniform(program, "renderMask"), Uniform(program, "maskUse"), batch.Mask);
        int slot = FirstSlot;
        foreach (var (name, unset) in shading.Shader.Unset)
            SetValue(Uniform(program, name), shading.Values.GetValueOrDefault(name) ?? unset, ref slot);
        DrawElements(batch);
        while (slot-- > FirstSlot)
        {
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.DisableTexture();
        }
        program = own;
        Bind();
    }

    void SetValue(int place, object? value, ref int slot)
    {
        switch (value)
        {
            case int number:
                Rlgl.SetUniform(place, &number, (int)ShaderUniformDataType.Int, 1);
                break;
            case float number:
                Rlgl.SetUniform(place, &number, (int)ShaderUniformDataType.Float, 1);
                break;
            case Vector4 vector:
                Rlgl.SetUniform(place, &vector, (int)ShaderUniformDataType.Vec4, 1);
                break;
            case Matrix4x4 matrix:
                Rlgl.SetUniformMatrix(place, Matrix4x4.Transpose(matrix));    // the card has its vectors on the right
                break;
            default:
                int own = slot++;
                Rlgl.ActiveTextureSlot(own);
                Rlgl.EnableTexture(value is Texture { CardTexture: not 0 } texture ? texture.CardTexture : white);
                Rlgl.SetUniform(place, &own, (int)ShaderUniformDataType.Int, 1);
                Rlgl.ActiveTextureSlot(0);
                break;
        }
    }
}
