/*
 * Gives names to the slots of a sheet's number array, by the SP_ indexes of Seb. It holds only the
 * reference, so writing through the indexer changes the array itself, and a copy of the struct
 * sees the same numbers. The implicit conversions let it stand in for an int[] and back. A wrapped
 * null is the empty sprite: it can be tested, compared and hashed, but reading a number from it
 * throws.
 */
namespace ruvod.vavoz.ui;

/// <summary>A sheet's cell by the names of its numbers. It wraps the sheet's own array, which the next look-up overwrites.</summary>
public readonly struct Sprite(int[]? value)
{
    readonly int[]? value_ = value;

    public bool IsEmpty => value_ == null;

    public int this[int index]
    {
        get => value_![index];
        set => value_![index] = value;
    }

    public int FrameNo => this[Seb.SP_FRAME_NO];
    public int TexId => this[Seb.SP_TEX_ID];
    public int U => this[Seb.SP_U];
    public int V => this[Seb.SP_V];
    public int W => this[Seb.SP_W];
    public int H => this[Seb.SP_H];
    public int X => this[Seb.SP_TRANS_X];
    public int Y => this[Seb.SP_TRANS_Y];
    public int TransX => X;
    public int TransY => Y;
    public int ReverseU => this[Seb.SP_REVERS_U];
    public int ReverseV => this[Seb.SP_REVERS_V];
    public int Blend => this[Seb.SP_BLEND];
    public int Color => this[Seb.SP_COLOR];

    public static implicit operator Sprite(int[]? value) => new(value);
    public static implicit operator int[]?(Sprite sprite) => sprite.value_;

    /// <summary>Equal is the same array, not the same numbers.</summary>
    public override bool Equals(object? obj) => ReferenceEquals(value_, obj is Sprite other ? other.value_ : obj);

    /// <summary>
    /// An array hashes by identity, which matches Equals and doesn't change when the numbers are
    /// overwritten.
    /// </summary>
    public override int GetHashCode() => value_?.GetHashCode() ?? 0;
    public static bool operator ==(Sprite sprite, object? other) => sprite.Equals(other);
    public static bool operator !=(Sprite sprite, object? other) => !sprite.Equals(other);
    public static bool operator true(Sprite sprite) => !sprite.IsEmpty;
    public static bool operator false(Sprite sprite) => sprite.IsEmpty;
}
