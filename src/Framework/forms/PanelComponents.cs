namespace ruvod.vavoz.panel;

/// <summary>A part of a panel: what it asks, the text, the buttons. The panel lays them out itself.</summary>
public abstract class Component;

public class Label(string text = "") : Component
{
    public readonly string text_ = Language.TranslateText(text, true) ?? "";

    public int GetWidth() => 240;
    public int GetHeight() => 12;
}

public class Button(string text) : Component
{
    public readonly string label_ = Language.TranslateSoftLabel(Language.TranslateText(text, true) ?? "");

    public int GetWidth() => 60;
    public int GetHeight() => 12;
}

/// <summary>Marks that keep a text from being translated aren't shown.</summary>
public class TextBox(string text, int columns) : Component
{
    public const int DISPLAY_ANY = 0, DISPLAY_PASSWORD = 0;
    public const int NUMBER = 0, ALPHA = 1, KANA = 2;

    public string text_ = text.Replace("\b", "");
    public int columns_ = columns, mode_ = KANA, maxLength_;

    public void SetInputMode(int mode) => mode_ = mode;
    public void SetMaxLength(int length) => maxLength_ = length;
    public string GetText() => text_;
    public int GetWidth() => 240;
    public int GetHeight() => 12;
}
