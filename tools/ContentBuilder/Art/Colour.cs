namespace Brenquist.ContentBuilder.Art;

/// <summary>The colours of the game. Painters use nothing else; <see cref="Palette"/> knows what each looks like.</summary>
public enum Colour : byte
{
    None,
    Ink, Dusk, Slate4, Slate3, Slate2, Slate1, White,
    Cream1, Cream2, Wood1, Wood2, Wood3, Wood4,
    Skin1, Skin2, Skin3,
    Red1, Red2, Red3, Red4,
    Gold1, Gold2, Gold3, Gold4,
    Leaf1, Leaf2, Leaf3, Leaf4,
    Mint1, Teal2, Teal3,
    Sky0, Sky1, Sky2, Sky3, Navy, Night,
    Pink1, Pink2, Pink3,
    Lav1, Lav2, Lav3,
    UiText, UiLine, UiList, UiPick, UiTab,
}
