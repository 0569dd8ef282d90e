namespace Brenquist.Engine;

public sealed record MachineOptions
{
    /// <summary>False makes the twin: the same engine without window and sound card.</summary>
    public bool Windowed { get; init; } = true;
    public string Title { get; init; } = "";

    /// <summary>Of the window, until the player gives it another size: that one lasts.</summary>
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    /// <summary>The player can't pull the window larger.</summary>
    public bool FixedSize { get; init; }
    public string? DataFolder { get; init; }

    /// <summary>Where the pictures go that the player takes of the game.</summary>
    public string? PicturesFolder { get; init; }
    public string? AssetFolder { get; init; }
    public string? Locale { get; init; }
    public string? TimeZone { get; init; }
    public Clock? Clock { get; init; }

    /// <summary>What stands behind the developers' switch; null without it.</summary>
    public IReadOnlyDictionary<string, string>? Developer { get; init; }
}
