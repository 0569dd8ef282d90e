namespace ruvod.common.cfg;

/// <summary>The build's settings; the game's own class overrides them at the start.</summary>
public static partial class Config
{
    public static string ROOT_FOLDER = "";
    public static bool PRINT, MULTIPLE_PACKAGE;
    public static bool USE_HEAP_STORAGE = true;

    /// <summary>Some files are asked for by the names that their forms had on older phones.</summary>
    public static string ConvertExtension(string file) =>
        file.Replace(".gif", ".png", StringComparison.Ordinal).Replace(".mld", ".ogg", StringComparison.Ordinal);
}
