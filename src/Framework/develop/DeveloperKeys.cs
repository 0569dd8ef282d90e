namespace ruvod.vavoz.develop;

/// <summary>
/// The keyboard of those whose tools need its shift keys. While they paint, the control keys are the first two soft keys.
/// Without any such key these two have none: Escape and M press them where their words mean "back" and "menu", and the
/// pointer always does. Z is then the third soft key alone and no longer selects; X is heard by the surfaces.
/// </summary>
static class DeveloperKeys
{
    /// <summary>The last groups of the canvas: both soft keys, and the one that selects.</summary>
    const int Replaced = 3;

    public static KeyCode[][] Choose(bool paints, bool metaKeys)
    {
        var kept = Canvas.VALID_KEYS.AsSpan(..^Replaced);
        if (!metaKeys) return [.. kept, [KeyCode.Z], [KeyCode.X], [KeyCode.KeypadEnter, KeyCode.Space, KeyCode.Return]];
        return paints ? [.. kept, [KeyCode.LeftControl], [KeyCode.RightControl], Canvas.VALID_KEYS[^1]] : Canvas.VALID_KEYS;
    }
}
