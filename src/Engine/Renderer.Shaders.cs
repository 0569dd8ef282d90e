using System.Text;
using Raylib_cs;

namespace Brenquist.Engine;

// What the card runs for each corner and each pixel.
sealed unsafe partial class Renderer
{
    const string VertexShader = """
        #version 330
        in vec2 vertexPosition;
        in vec2 vertexTexCoord;
        in vec4 vertexColor;
        in vec4 vertexMix;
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
        void main()
        {
            vec2 size = vec2(textureSize(texture0, 0)), place = uv * size, edge = floor(place + 0.5);
            vec4 t = texture(texture0, (edge + clamp((place - edge) / max(fwidth(place), 0.0001), -0.5, 0.5)) / size);
            result = vec4((t.rgb * (1.0 - tint.a) + tint.rgb * t.a * tint.a) * color.rgb, t.a * color.a);
            //RULE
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

    static uint MakeProgram(string fragmentShader)
    {
        fixed (byte* vertex = Encoding.ASCII.GetBytes(VertexShader + "\0"), fragment = Encoding.ASCII.GetBytes(fragmentShader + "\0"))
            return Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
    }

    static int Uniform(uint program, string name)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(name + "\0")) return Rlgl.GetLocationUniform(program, (sbyte*)text);
    }
}
