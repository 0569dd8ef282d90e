using System.Text;
using Raylib_cs;

namespace Brenquist.Engine;

// What the card runs for each corner and each pixel.
sealed unsafe partial class Renderer
{
    /// <param name="View">With the next two, where it wants to be told of the target and the mask.</param>
    readonly record struct Program(uint Id, int View, int Mask, int MaskUse);

    const string VertexShader = """
        #version 330
        layout(location = 0) in vec2 vertexPosition;
        layout(location = 1) in vec2 vertexTexCoord;
        layout(location = 2) in vec4 vertexColor;
        layout(location = 3) in vec4 vertexMix;
        uniform vec4 view;
        out vec2 uv;
        flat out vec4 color;
        flat out vec4 tint;
        void main()
        {
            uv = vertexTexCoord;
            color = vertexColor;
            tint = vertexMix;
            gl_Position = vec4(vertexPosition * view.xy + view.zw, 0.0, 1.0);
        }
        """;

    const string FragmentShader = """
        #version 330
        in vec2 uv;
        flat in vec4 color;
        flat in vec4 tint;
        uniform sampler2D texture0;
        out vec4 result;
        //MASK
        // A pixel of the picture keeps its hard edges and is everywhere equally wide, by whatever it is enlarged:
        // only where an edge runs through a pixel of the screen do its two neighbours mix, if the picture is smooth.
        vec4 picture()
        {
            vec2 size = vec2(textureSize(texture0, 0)), place = uv * size, edge = floor(place + 0.5);
            return texture(texture0, (edge + clamp((place - edge) / max(fwidth(place), 0.0001), -0.5, 0.5)) / size);
        }
        //PAINT
        void main()
        {
            result = paint();
            //RULE
        }
        """;

    internal const string Paint = """
        vec4 paint()
        {
            vec4 t = picture();
            return vec4((t.rgb * (1.0 - tint.a) + tint.rgb * t.a * tint.a) * color.rgb, t.a * color.a);
        }
        """;

    /// <summary>The same for pictures that are neither smooth nor mixed with a colour, most of all: far less to compute a pixel.</summary>
    const string PlainShader = """
        #version 330
        in vec2 uv;
        flat in vec4 color;
        uniform sampler2D texture0;
        out vec4 result;
        void main()
        {
            result = texture(texture0, uv) * color;
        }
        """;

    static string Fragment(string paint, bool isMasked)
    {
        string text = FragmentShader.Replace("//PAINT", paint);
        return isMasked ? text.Replace("//MASK", MaskUniforms).Replace("//RULE", MaskRule) : text;
    }

    /// <param name="flat">All corners of a quad have the colour of one, which is faster.</param>
    static Program MakeProgram(string fragmentShader, bool flat = true)
    {
        uint id;
        fixed (byte* vertex = Text(VertexShader), fragment = Text(fragmentShader)) id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        return new(id, Uniform(id, "view"), Uniform(id, "renderMask"), Uniform(id, "maskUse"));

        byte[] Text(string shader) => Encoding.UTF8.GetBytes((flat ? shader : shader.Replace("flat ", "")) + "\0");
    }

    static int Uniform(uint program, string name)
    {
        Span<byte> bytes = stackalloc byte[Encoding.UTF8.GetMaxByteCount(name.Length) + 1];
        bytes[Encoding.UTF8.GetBytes(name, bytes)] = 0;
        fixed (byte* text = bytes) return Rlgl.GetLocationUniform(program, (sbyte*)text);
    }
}
