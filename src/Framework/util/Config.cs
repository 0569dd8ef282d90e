namespace ruvod.common.cfg;

/// <summary>The build's settings; the game's own class overrides them at the start.</summary>
public static partial class Config
{
    public static string ROOT_FOLDER = "";
    public static bool PRINT;

    public static string ConvertExtension(string file) => file;
}
