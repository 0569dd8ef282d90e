namespace ruvod.vavoz.develop;

/// <summary>
/// The canvas's keys for those whose tools need the shift keys. While they paint, the control keys stand in for the soft keys.
/// Without any such key the soft keys are pressed by the pointer, or by Escape and M where their words mean "back" and "menu";
/// Z and X then have groups of their own, and Z no longer selects.
/// </summary>
static class DeveloperKeys
{
    /// <summary>Both soft keys, and the group that selects.</summary>
    static bool IsReplaced(KeyCode[] group) => group[0] is KeyCode.LeftShift or KeyCode.RightShift or KeyCode.KeypadEnter;

    public static KeyCode[][] Choose(bool paints, bool metaKeys)
    {
        var kept = Canvas.VALID_KEYS.Where(group => !IsReplaced(group));
        if (!metaKeys) return [.. kept, [KeyCode.Z], [KeyCode.X], [KeyCode.KeypadEnter, KeyCode.Space, KeyCode.Return]];
        return paints ? [.. kept, [KeyCode.LeftControl], [KeyCode.RightControl], Canvas.VALID_KEYS[^1]] : Canvas.VALID_KEYS;
    }
}
