namespace ruvod.vavoz.develop;

/// <summary>
/// The canvas's keys for those whose tools need the shift keys. While they paint, the control keys stand in for the soft keys.
/// Without any such key the soft keys are pressed by the pointer, or by Escape and M where their words mean "back" and "menu";
/// Z and X then have groups of their own, and Z no longer selects.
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
