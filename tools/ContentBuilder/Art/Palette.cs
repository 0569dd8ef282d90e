using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>
/// What each colour looks like, its letter in grids written as text, and its neighbours: shadow, light and outlines are
/// steps from colour to colour, so a picture never leaves the palette.
/// </summary>
public static class Palette
{
    readonly record struct Entry(Colour Colour, char Letter, int Rgb, Colour Darker, Colour Lighter, Colour Outline);

    static readonly Entry[] Entries =
    [
        new(None, '.', 0, None, None, None),
        new(Ink, 'K', 0x2A1C38, Ink, Dusk, Ink),
        new(Dusk, 'P', 0x4B3559, Ink, Slate3, Ink),
        new(Slate4, 'J', 0x3F4A6B, Night, Slate3, Ink),
        new(Slate3, 'j', 0x66789A, Slate4, Slate2, Ink),
        new(Slate2, 'H', 0x9BB0C6, Slate3, Slate1, Slate4),
        new(Slate1, 'i', 0xCFDDE6, Slate2, White, Slate4),
        new(White, 'W', 0xFFFCF0, Slate1, White, Slate4),
        new(Cream1, 'C', 0xFFECC8, Cream2, White, Wood3),
        new(Cream2, 'S', 0xF3CF9C, Wood1, Cream1, Wood4),
        new(Wood1, 'h', 0xDDA468, Wood2, Cream2, Wood4),
        new(Wood2, 'o', 0xB57643, Wood3, Wood1, Wood4),
        new(Wood3, 'w', 0x865036, Wood4, Wood2, Ink),
        new(Wood4, 'u', 0x573232, Ink, Wood3, Ink),
        new(Skin1, 'f', 0xFFDCBC, Skin2, Cream1, Wood4),
        new(Skin2, 'e', 0xF3AE88, Skin3, Skin1, Wood4),
        new(Skin3, 'd', 0xCB7A5E, Wood3, Skin2, Wood4),
        new(Red1, 'c', 0xFF9580, Red2, Pink1, Red4),
        new(Red2, 'r', 0xE4544D, Red3, Red1, Red4),
        new(Red3, 'm', 0xAB3349, Red4, Red2, Ink),
        new(Red4, 'M', 0x6C2440, Ink, Red3, Ink),
        new(Gold1, 'Y', 0xFFF0A0, Gold2, White, Wood3),
        new(Gold2, 'y', 0xFFCB4B, Gold3, Gold1, Wood4),
        new(Gold3, 'a', 0xF0943A, Gold4, Gold2, Wood4),
        new(Gold4, 'A', 0xB95A2E, Wood4, Gold3, Wood4),
        new(Leaf1, 'L', 0xD2E97C, Leaf2, Gold1, Leaf4),
        new(Leaf2, 'l', 0x8AC653, Leaf3, Leaf1, Leaf4),
        new(Leaf3, 'g', 0x46934F, Leaf4, Leaf2, Ink),
        new(Leaf4, 'G', 0x25594E, Night, Leaf3, Ink),
        new(Mint1, 'T', 0xAEF2E9, Teal2, White, Teal3),
        new(Teal2, 't', 0x4DBDB2, Teal3, Mint1, Night),
        new(Teal3, 'D', 0x257A82, Night, Teal2, Ink),
        new(Sky0, 'Z', 0xE4F6FD, Sky1, White, Navy),
        new(Sky1, 'z', 0xAFE0F6, Sky2, Sky0, Navy),
        new(Sky2, 'k', 0x74BFEE, Sky3, Sky1, Navy),
        new(Sky3, 'b', 0x3F86CF, Navy, Sky2, Night),
        new(Navy, 'B', 0x29457D, Night, Sky3, Ink),
        new(Night, 'N', 0x1F2A54, Ink, Navy, Ink),
        new(Pink1, 'p', 0xFFCAD5, Pink2, White, Red4),
        new(Pink2, 'q', 0xF38BA9, Pink3, Pink1, Red4),
        new(Pink3, 'Q', 0xC04F86, Red4, Pink2, Ink),
        new(Lav1, 'x', 0xCDBAF2, Lav2, White, Lav3),
        new(Lav2, 'v', 0x9275CE, Lav3, Lav1, Ink),
        new(Lav3, 'V', 0x5C4497, Night, Lav2, Ink),
        new(UiText, 'U', 0x364151, Night, Slate3, Ink),
        new(UiLine, 'E', 0x8AC8E8, Sky3, Sky1, Navy),
        new(UiList, 'I', 0x3148A6, Navy, Sky3, Night),
        new(UiPick, 'F', 0xF8C16C, Gold3, Gold1, Wood4),
        new(UiTab, 's', 0xA6D6F0, UiLine, Sky0, Navy),
    ];

    static readonly Dictionary<char, Colour> Letters = Entries.ToDictionary(entry => entry.Letter, entry => entry.Colour);

    public static Colour Darker(Colour colour) => Entries[(int)colour].Darker;
    public static Colour Lighter(Colour colour) => Entries[(int)colour].Lighter;

    /// <summary>The contour of a shape where it ends in this colour.</summary>
    public static Colour Outline(Colour colour) => Entries[(int)colour].Outline;

    public static Rgba Rgba(Colour colour) =>
        colour == None ? default : Engine.Rgba.FromArgb(Entries[(int)colour].Rgb | 0xFF << 24);

    public static int Brightness(Colour colour)
    {
        int rgb = Entries[(int)colour].Rgb;
        return ((rgb >> 16 & 255) * 30 + (rgb >> 8 & 255) * 59 + (rgb & 255) * 11) / 100;
    }

    public static bool TryParse(char letter, out Colour colour) => Letters.TryGetValue(letter, out colour);
}
