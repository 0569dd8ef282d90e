namespace main;

public partial class Main
{
    /// <summary>The one that plays, if any. Nobody asks.</summary>
    public static SoundBase? GetJingle() => jingle_;
}
