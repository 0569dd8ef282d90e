using System.Numerics;

namespace ruvod.vavoz.graphics;

/// <summary>Reduces what a context draws now to a few bits, which give the shader of this look its name and its text.</summary>
public partial class ShaderBuilder
{
    public const int NAMEBIT_GUI = 1, NAMEBIT_SETCLIP = 2, NAMEBIT_USECLIP = 4, NAMEBIT_MASKMODE = 8, NAMEBIT_TEXTURE = 16, NAMEBIT_BLEND = 32,
        NAMEBIT_ADD = 64, NAMEBIT_SUB = 128, NAMEBIT_OPAQUE = 256, NAMEBIT_TRANSPARENT = 512, NAMEBIT_ALPHATEST = 1024,
        NAMEBIT_OPATRANS1 = 2048, NAMEBIT_OPATRANS2 = 4096, NAMEBIT_INDEX0 = 8192, NAMEBIT_INDEX1 = 16384, NAMEBIT_INDEX2 = 32768,
        NAMEBIT_UNTICOLOR = 65536, NAMEBIT_CLEAR_COLOR = 131072, NAMEBIT_CLEAR_DEPTH = 262144, NAMEBIT_CLEAR_STENCIL = 524288,
        NAMEBIT_CLEAR = NAMEBIT_CLEAR_COLOR | NAMEBIT_CLEAR_DEPTH | NAMEBIT_CLEAR_STENCIL;

    /// <summary>In the order in which they stand in a name.</summary>
    static readonly (int Bit, string Name)[] Words =
    [
        (NAMEBIT_CLEAR, "Clear/"), (NAMEBIT_CLEAR_COLOR, "Color"), (NAMEBIT_CLEAR_DEPTH, "Depth"), (NAMEBIT_CLEAR_STENCIL, "Stencil"),
        (NAMEBIT_GUI, "GUI/"), (NAMEBIT_MASKMODE, "Mask/"), (NAMEBIT_SETCLIP, "Clip/"), (NAMEBIT_UNTICOLOR, "Unc/"), (NAMEBIT_USECLIP, "Clipped"),
        (NAMEBIT_TEXTURE, "Texture"), (Shape, "Shape"), (NAMEBIT_BLEND, "Blend"), (NAMEBIT_ADD, "-Add"), (NAMEBIT_SUB, "-Sub"),
        (NAMEBIT_INDEX0, "0"), (NAMEBIT_INDEX1, "1"), (NAMEBIT_INDEX2, "2"), (NAMEBIT_OPAQUE, "-Opaque"), (NAMEBIT_TRANSPARENT, "-Trans"),
        (NAMEBIT_ALPHATEST, "-Alpha"), (NAMEBIT_OPATRANS1, "OT1"), (NAMEBIT_OPATRANS2, "OT2"),
    ];

    /// <summary>No picture; only names know it.</summary>
    const int Shape = 1 << 30;

    static readonly Dictionary<int, string> nameCache_ = [];

    int bits_;

    internal bool UntiColor => (bits_ & NAMEBIT_UNTICOLOR) != 0;

    /// <summary>The manager tells what all this means.</summary>
    public void Init(Graphics g, Image? img, IReadOnlyList<Vector4>? colors, float alpha, bool clipRegion, int opaTransOrder,
        bool clearDepth, bool clearColor, bool clearStencil)
    {
        bits_ = Bit(clearColor, NAMEBIT_CLEAR_COLOR) | Bit(clearDepth, NAMEBIT_CLEAR_DEPTH) | Bit(clearStencil, NAMEBIT_CLEAR_STENCIL);
        if (bits_ != 0) return;
        bits_ = Bit(g.IsRenderGUIMode(), NAMEBIT_GUI) | Bit(img != null, NAMEBIT_TEXTURE);
        if (clipRegion || g.IsFigureOpen)
        {
            bits_ |= NAMEBIT_SETCLIP | Bit(g.IsFigureMask, NAMEBIT_MASKMODE);
            return;
        }
        int mode = Mode(g.GetRenderModeOperator(), g.GetRenderModeSrcRatio(), g.GetRenderModeDstRatio());
        bool plain = img != null && alpha >= 0.99f && mode == 0 && g.GetRenderModeSrcRatio() >= 255 && g.GetBlendMode() == Graphics.BLEND_NONE
            && colors?.Any(color => Math.Min(color.X, Math.Min(color.Y, color.Z)) < 1) != true;
        bits_ |= mode | Bit(g.IsClipEnable(), NAMEBIT_USECLIP) | Bit(g.GetBlendMode() == Graphics.BLEND_COLOR, NAMEBIT_BLEND) | Bit(plain, NAMEBIT_UNTICOLOR);
        int type = mode != 0 ? Image.ALPHATYPE_TRANSPARENT : opaTransOrder is 1 or 2 ? opaTransOrder : img?.GetAlphaType() ?? -1;
        if (alpha < 0.01f) type = type == Image.ALPHATYPE_OPAQUE ? Image.ALPHATYPE_ALPHATEST : type;
        else if (alpha <= 0.99f) type = Image.ALPHATYPE_TRANSPARENT;
        bits_ |= Bit(type == Image.ALPHATYPE_OPAQUE, NAMEBIT_OPAQUE);
        if (g.IsRenderGUIMode()) return;
        bits_ |= Bit(type == Image.ALPHATYPE_TRANSPARENT, NAMEBIT_TRANSPARENT) | Bit(type == Image.ALPHATYPE_ALPHATEST, NAMEBIT_ALPHATEST)
            | Bit(opaTransOrder == 1, NAMEBIT_OPATRANS1) | Bit(opaTransOrder == 2, NAMEBIT_OPATRANS2);
    }

    static int Bit(bool holds, int bit) => holds ? bit : 0;

    /// <summary>0 for what replaces.</summary>
    static int Mode(int op, int source, int target) => op switch
    {
        Graphics.OP_ADD when source >= 255 && target == 0 => 0,
        Graphics.OP_ADD => NAMEBIT_ADD | (source + target == 255 ? NAMEBIT_INDEX0 : target == 255 ? NAMEBIT_INDEX1 : NAMEBIT_INDEX2),
        Graphics.OP_SUB => NAMEBIT_SUB | (source + target == 255 ? NAMEBIT_INDEX0 : source < 1 ? NAMEBIT_INDEX2 : NAMEBIT_INDEX1),
        _ => 0,
    };

    public int GetNameId() => bits_;
    public string GetName() => GetName(bits_);

    public static string GetName(int nameBits) => nameCache_.TryGetValue(nameBits, out string? known) ? known : nameCache_[nameBits] = MakeName(nameBits);

    static string MakeName(int nameBits)
    {
        int bits = (nameBits & NAMEBIT_CLEAR) != 0 ? nameBits & NAMEBIT_CLEAR : nameBits | Bit((nameBits & NAMEBIT_TEXTURE) == 0, Shape);
        if ((bits & NAMEBIT_MASKMODE) != 0) bits &= ~NAMEBIT_SETCLIP;
        return "Ruvod/" + string.Concat(Words.Where(word => (bits & word.Bit) != 0).Select(word => word.Name));
    }

    /// <summary>Like its shader, and like the name of that.</summary>
    public override bool Equals(object? other) => other == this || GetName() == (other as string ?? (other as Shader)?.Name);
    public override int GetHashCode() => GetName().GetHashCode();
}
