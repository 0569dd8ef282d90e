using System.Numerics;
using Raylib_cs;

namespace Brenquist.Engine;

// Drawing with callers' shaders, whose programs are made when they are first played.
sealed unsafe partial class Renderer
{
    const int FirstSlot = 2;    // the picture has 0, the mask 1

    readonly Dictionary<(Shader, bool IsMasked), Program> programs = [];
    int freeSlot = FirstSlot;

    void Upload(Shading shading)
    {
        foreach (object value in shading.Values.Values)
            if (value is Texture texture) Upload(texture);
    }

    Program FindProgram(Shader shader, bool isMasked)
    {
        if (programs.TryGetValue((shader, isMasked), out var found)) return found;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);    // it tells what is wrong with a text
        var made = MakeProgram(Fragment(shader.Code, isMasked), flat: false);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        if (made.View < 0)
        {
            Console.Error.WriteLine($"The shader {shader.Name} can't be used: what it should colour is drawn without it.");
            made = isMasked ? masked : full;
        }
        return programs[(shader, isMasked)] = made;
    }

    /// <summary>Of the program in use.</summary>
    void SetValues(Shading shading)
    {
        foreach (var (name, unset) in shading.Shader.Unset)
            SetValue(Uniform(boundProgram, name), shading.Values.GetValueOrDefault(name) ?? unset);
    }

    void SetValue(int place, object? value)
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
                int slot = freeSlot++;
                Rlgl.ActiveTextureSlot(slot);
                Rlgl.EnableTexture(value is Texture { CardTexture: not 0 } texture ? texture.CardTexture : white);
                Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1);
                Rlgl.ActiveTextureSlot(0);
                break;
        }
    }

    /// <summary>Their pictures may be painted next.</summary>
    void FreeSlots()
    {
        while (freeSlot > FirstSlot)
        {
            Rlgl.ActiveTextureSlot(--freeSlot);
            Rlgl.DisableTexture();
        }
        Rlgl.ActiveTextureSlot(0);
    }
}
