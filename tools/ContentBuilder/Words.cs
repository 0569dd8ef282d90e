/*
 * Pairs a Japanese and an English text; In gives the English for any tongue but Japanese.
 */
namespace Brenquist.ContentBuilder;

/// <summary>A text in both languages.</summary>
public readonly record struct Words(string Japanese, string English)
{
    public string In(Tongue tongue) => tongue == Tongue.Japanese ? Japanese : English;
}

public enum Tongue { Japanese, English }
