using static Brenquist.ContentBuilder.Art.Colour;

namespace Brenquist.ContentBuilder.Art;

/// <summary>How tall somebody is, in rows that are left out of body and legs: everybody's head has the same size.</summary>
public enum Build { Tall = 0, Middle = 1, Short = 2, Child = 4 }

/// <summary>
/// What a person looks like. Hair, clothes and things are names of grids in content/art/grids/people.txt, each with the
/// colour it comes in.
/// </summary>
public sealed record Look(Ramp Skin, (string Cut, Ramp Colour) Hair, (string Cut, Ramp Colour) Top, (string Cut, Ramp Colour) Legs)
{
    public Build Build { get; init; } = Build.Middle;
    public bool Broad { get; init; }
    public Ramp Shoes { get; init; } = Ramp.Umber;
    public (string Name, Ramp Colour)? Hat { get; init; }

    /// <summary>Glasses, beard, scarf, bag and the like.</summary>
    public (string Name, Ramp Colour)[] With { get; init; } = [];
}

/// <summary>Skin: light, base, shade, and the blush of the cheeks.</summary>
public static class Skin
{
    public static readonly Ramp
        Fair = new(Cream1, Skin1, Skin2, Pink2),
        Tan = new(Skin1, Skin2, Skin3, Red1),
        Brown = new(Skin3, Wood2, Wood3, Skin3),
        Dark = new(Wood2, Wood3, Wood4, Wood2);
}

public static class Hair
{
    public static readonly Ramp
        Black = new(Slate3, Dusk, Ink, Ink),
        Night = new(Sky3, Navy, Colour.Night, Ink),
        Brown = new(Wood2, Wood3, Wood4, Ink),
        Chestnut = new(Gold3, Gold4, Wood4, Ink),
        Ginger = new(Gold2, Gold3, Gold4, Wood4),
        Blond = new(Gold1, Gold2, Gold3, Gold4),
        Sand = new(Cream1, Cream2, Wood1, Wood2),
        Red = new(Red1, Red2, Red3, Red4),
        Grey = new(Slate1, Slate2, Slate3, Slate4),
        White = new(Colour.White, Slate1, Slate2, Slate3),
        Rose = new(Pink1, Pink2, Pink3, Red4),
        Plum = new(Lav2, Lav3, Colour.Night, Ink),
        Teal = new(Mint1, Teal2, Teal3, Colour.Night);
}
