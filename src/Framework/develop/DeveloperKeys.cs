namespace ruvod.vavoz.develop;

/// <summary>
/// The keyboard of those whose tools need its shift keys: soft keys are then the control keys or, without any such key,
/// letters.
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
