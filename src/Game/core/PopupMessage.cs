namespace main;

/// <summary>A short notice above the lower bar of the main screen.</summary>
public sealed class PopupMessage(int id, string text, int key, int start, int length, int wait)
{
    /// <summary>Steps in which a notice grows to its height, and in which it shrinks again.</summary>
    const int Slide = 8;

    public int Id => id;
    public string Text => text;
    public int Key => key;

    public bool IsWaiting => wait > 0;

    /// <summary>Answers false when its time is over.</summary>
    public bool Update() => --wait > 0 || ++start <= length + 2 * Slide;

    public int GetHeight(int full) =>
        start <= Slide ? start * full / Slide : start > length + Slide ? (length - start + 2 * Slide + 1) * full / Slide : full;
}
