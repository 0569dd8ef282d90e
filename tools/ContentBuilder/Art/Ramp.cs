using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>A material in four steps. Painters take ramps, so that any cloth, wood or wall can change its colour.</summary>
public readonly record struct Ramp(Colour Light, Colour Base, Colour Shade, Colour Dark)
{
    public static readonly Ramp
        Cream = new(Colour.White, Cream1, Cream2, Wood1),
        Oak = new(Cream2, Wood1, Wood2, Wood3),
        Wood = new(Wood1, Wood2, Wood3, Wood4),
        Umber = new(Wood2, Wood3, Wood4, Ink),
        White = new(Colour.White, Colour.White, Slate1, Slate2),
        Steel = new(Colour.White, Slate1, Slate2, Slate3),
        Iron = new(Slate2, Slate3, Slate4, Ink),
        Coal = new(Slate3, Slate4, Colour.Night, Ink),
        Red = new(Red1, Red2, Red3, Red4),
        Wine = new(Red2, Red3, Red4, Ink),
        Gold = new(Gold1, Gold2, Gold3, Gold4),
        Orange = new(Gold2, Gold3, Gold4, Wood4),
        Leaf = new(Leaf1, Leaf2, Leaf3, Leaf4),
        Pine = new(Leaf2, Leaf3, Leaf4, Ink),
        Teal = new(Mint1, Teal2, Teal3, Colour.Night),
        Sky = new(Sky0, Sky1, Sky2, Sky3),
        Blue = new(Sky1, Sky2, Sky3, Colour.Navy),
        Navy = new(Sky2, Sky3, Colour.Navy, Colour.Night),
        Night = new(Sky3, Colour.Navy, Colour.Night, Ink),
        Rose = new(Colour.White, Pink1, Pink2, Pink3),
        Pink = new(Pink1, Pink2, Pink3, Red4),
        Plum = new(Pink2, Pink3, Red4, Ink),
        Lilac = new(Colour.White, Lav1, Lav2, Lav3),
        Lavender = new(Lav1, Lav2, Lav3, Ink);
}
