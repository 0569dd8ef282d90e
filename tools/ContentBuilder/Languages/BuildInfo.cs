namespace cfg;

/// <summary>The game's settings are compiled into this tool, too; here nobody asks when.</summary>
static class BuildInfo
{
    public const string BUILD_TIMESTAMP = "";
}
