using System.Text;

namespace ruvod.vavoz.graphics;

// The shaders themselves.
public partial class ShaderBuilder
{
    internal const string BlendColor = "_BlendColor", BlendAlpha = "_BlendAlpha";

    public string GetCode() => GetCode(bits_);

    public static string GetCode(int nameId)
    {
        bool draws = !Has(NAMEBIT_CLEAR | NAMEBIT_SETCLIP), blends = draws && Has(NAMEBIT_TEXTURE) && Has(NAMEBIT_BLEND);
        var text = new StringBuilder();
        if (blends) text.Append($"uniform vec4 {BlendColor};\nuniform float {BlendAlpha};\n");
        text.Append("vec4 paint()\n{\n");
        if (Has(NAMEBIT_CLEAR) && !Has(NAMEBIT_CLEAR_COLOR | NAMEBIT_CLEAR_STENCIL)) text.Append("    discard;\n");
        text.Append($"    vec4 c = {(Has(NAMEBIT_CLEAR) || !Has(NAMEBIT_TEXTURE) ? "color" : "picture()")};\n");
        if (blends) text.Append($"    c = mix(c, {BlendColor} * c.a, {BlendAlpha});\n");
        if (draws && Has(NAMEBIT_TEXTURE) && !Has(NAMEBIT_UNTICOLOR)) text.Append("    c *= color;\n");
        if (Has(NAMEBIT_OPATRANS1)) text.Append("    if (c.a <= 0.99) discard;\n");
        else if (Has(NAMEBIT_OPATRANS2)) text.Append("    if (c.a > 0.99) discard;\n");
        else if (Has(NAMEBIT_ALPHATEST)) text.Append("    if (c.a < 0.01) discard;\n");
        return text.Append("    return c;\n}\n").ToString();

        bool Has(int bits) => (nameId & bits) != 0;
    }

    public Shader ToShader()
    {
        if (Config.PRINT) Log.Info($"ｼｪｰﾀﾞｰのﾗﾝﾀｲﾑ生成:{GetName()}");
        return new(GetName(), GetCode()) { Blend = Blend(bits_), Mask = Mask(bits_) };
    }

    static BlendState Blend(int bits) => (bits & (NAMEBIT_ADD | NAMEBIT_SUB | NAMEBIT_INDEX0 | NAMEBIT_INDEX1 | NAMEBIT_INDEX2)) switch
    {
        0 => (bits & (NAMEBIT_OPAQUE | NAMEBIT_CLEAR)) != 0 ? BlendState.Copy : BlendState.Over,
        NAMEBIT_ADD | NAMEBIT_INDEX0 => BlendState.Over,
        NAMEBIT_ADD | NAMEBIT_INDEX1 => BlendState.Add,
        NAMEBIT_SUB | NAMEBIT_INDEX0 => BlendState.SubtractOver,
        NAMEBIT_SUB | NAMEBIT_INDEX1 => BlendState.Subtract,
        _ => BlendState.Dim,
    };

    /// <summary>Null: the context's own.</summary>
    static MaskUse? Mask(int bits) => (bits & (NAMEBIT_SETCLIP | NAMEBIT_MASKMODE | NAMEBIT_CLEAR)) switch
    {
        NAMEBIT_SETCLIP => MaskUse.Open,
        NAMEBIT_SETCLIP | NAMEBIT_MASKMODE or NAMEBIT_CLEAR_STENCIL or NAMEBIT_CLEAR_STENCIL | NAMEBIT_CLEAR_DEPTH => MaskUse.Close,
        _ => null,
    };

    /// <summary>Writes all of them into the player's data folder, for developers to read.</summary>
    public static void OutputShaders()
    {
        int[] clips = [NAMEBIT_SETCLIP, NAMEBIT_SETCLIP | NAMEBIT_MASKMODE], parts = [0, NAMEBIT_OPATRANS1, NAMEBIT_OPATRANS2];
        int[] replacing = [0, NAMEBIT_OPAQUE], tests = [0, NAMEBIT_TRANSPARENT, NAMEBIT_ALPHATEST];
        int[] mixing = Each([NAMEBIT_ADD, NAMEBIT_SUB], [NAMEBIT_INDEX0, NAMEBIT_INDEX1, NAMEBIT_INDEX2]);
        int[] looks = Each([0, NAMEBIT_USECLIP], [0, NAMEBIT_BLEND, NAMEBIT_UNTICOLOR], [.. replacing, .. mixing]);
        int[] clears = Each([0, NAMEBIT_CLEAR_COLOR], [0, NAMEBIT_CLEAR_DEPTH], [0, NAMEBIT_CLEAR_STENCIL]);
        int[] all = [.. clears[1..], .. Each([0, NAMEBIT_TEXTURE], [.. Each([NAMEBIT_GUI], [.. clips, .. looks]), .. clips, .. Each(looks, tests, parts)])];
        foreach (int bits in all) Storage.Write(Storage.MEDIA_DATAFOLDER, false, $"shader/{GetName(bits)}.shader", Encoding.UTF8.GetBytes(GetCode(bits)));

        static int[] Each(params int[][] choices) =>
            choices.Aggregate(new[] { 0 }, (all, choice) => [.. all.SelectMany(bits => choice.Select(bit => bits | bit))]);
    }
}
