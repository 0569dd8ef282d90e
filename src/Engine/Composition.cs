namespace Brenquist.Engine;

/// <summary>
/// An input method takes letters and gives text for them later. Until then Return, Backspace and the arrows are its
/// own, though the library reports them: else the key that accepts a word would close the text field.
/// </summary>
sealed class Composition
{
    const char FirstIdeograph = '\u2E80';

    int letters;

    /// <summary>Letters wait for their text.</summary>
    public bool IsOpen => letters > 0;

    /// <summary>Tells what one poll brought.</summary>
    /// <param name="pressed">Keys that write something.</param>
    /// <param name="text">The last character that came; 0 for none.</param>
    /// <param name="deleted">Backspace or Escape went down. What they undo is unknown, so it counts as one letter.</param>
    /// <param name="accepted">Return went down: the text comes, or there was none; never does it swallow a second one.</param>
    public void Follow(int pressed, int text, bool deleted, bool accepted)
    {
        if (text == 0) letters += pressed;
        // A letter that begins the next word accepts the one before. (An accent and its letter end up here too, but nothing goes on then.)
        else letters = IsOpen && text >= FirstIdeograph ? pressed : 0;
        if (deleted && IsOpen) letters--;
        if (accepted) letters = 0;
    }

    public void End() => letters = 0;
}
