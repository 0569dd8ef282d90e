namespace ruvod.vavoz.develop;

/// <summary>What may stand behind the developers' switch on the command line: NAME=value, each for one run.</summary>
public static class DeveloperWords
{
    static readonly string[] Names =
    [
        "BEZEL", "BUILD_EMULATION", "DEVCMD_FORCE_TRANSLATION", "DEVCMD_METAKEY", "DEVCMD_PAINTMODE", "DEVCMD_REPLAY_CAPTURE", "DEVCMD_REPLAY_PLAY",
        "DEVCMD_REPLAY_RECORD", "DEVCMD_TIMESKIP", "JOYSTICK_EMULATION", "LANGUAGE_EMULATION", "PLATFORM", "PTW",
    ];

    static readonly string[] PlatformNames = Enum.GetNames<Platforms>();

    /// <summary>Null without the switch: the program is a player's.</summary>
    /// <exception cref="ArgumentException">A word or a platform that nobody knows; the message has the list.</exception>
    public static IReadOnlyDictionary<string, string>? Parse(string[] arguments)
    {
        if (arguments is not ["--developer", .. var rest]) return null;
        Dictionary<string, string> words = [];
        foreach (string word in rest)
        {
            string[] parts = word.Split('=', 2);
            if (parts.Length < 2 || !Names.Contains(parts[0])) throw new ArgumentException($"\"{word}\" isn't one of: {string.Join("=…, ", Names)}=…");
            if (parts[0] == "PLATFORM" && !PlatformNames.Contains(parts[1], StringComparer.OrdinalIgnoreCase))
                throw new ArgumentException($"PLATFORM isn't one of: {string.Join(", ", PlatformNames)}");
            words[parts[0]] = parts[1];
        }
        return words;
    }
}
