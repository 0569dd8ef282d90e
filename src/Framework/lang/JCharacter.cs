namespace java.lang;

public class JCharacter(char value)
{
    public const char MAX_VALUE = char.MaxValue, MIN_VALUE = char.MinValue;

    readonly char value_ = value;

    public static implicit operator JCharacter(char value) => new(value);
    public static implicit operator char(JCharacter box) => box.value_;
    public char CharValue() => value_;

    public static bool IsDigit(char c) => char.IsDigit(c);
    public static bool IsLowerCase(char c) => char.GetUnicodeCategory(c) == System.Globalization.UnicodeCategory.LowercaseLetter;
    public static bool IsUpperCase(char c) => char.GetUnicodeCategory(c) == System.Globalization.UnicodeCategory.UppercaseLetter;
    public static char ToLowerCase(char c) => char.ToLowerInvariant(c);
    public static char ToUpperCase(char c) => char.ToUpperInvariant(c);

    public override string ToString() => value_.ToString();
    public override bool Equals(object? obj) => obj is JCharacter other && other.value_ == value_;
    public override int GetHashCode() => value_.GetHashCode();
}
