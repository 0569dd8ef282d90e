namespace Brenquist.ContentBuilder;

/// <summary>Where the project's sources lie.</summary>
public sealed record Sources(string Root)
{
    public string Art => Path.Combine(Root, "content", "art");
    public string Tables => Path.Combine(Root, "content", "tables");
    public string Texts => Path.Combine(Root, "content", "texts");
    public string Languages => Path.Combine(Root, "content", "languages");
    public string Letterings => Path.Combine(Root, "content", "graphics_font");
    public string FrameworkTexts => Path.Combine(Root, "src", "Framework", "text");

    /// <summary>A folder of this tool's own code: what it makes depends on it.</summary>
    public string Code(string folder) => Path.Combine(Root, "tools", "ContentBuilder", folder);

    /// <summary>The tool's files that lie in none of its folders: how a table is read, which packages it uses.</summary>
    public string[] SharedCode => Directory.Exists(Code("")) ? [.. Directory.GetFiles(Code("")).Order(StringComparer.Ordinal)] : [];

    /// <summary>The project in which somebody calls the tool, else the one in which the tool lies.</summary>
    public static Sources Find() =>
        Above(Environment.CurrentDirectory) ?? Above(AppContext.BaseDirectory) ?? throw new DirectoryNotFoundException("no folder \"content\" above the tool");

    static Sources? Above(string start)
    {
        for (DirectoryInfo? folder = new(start); folder != null; folder = folder.Parent)
        {
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "texts"))) return new(folder.FullName);
        }
        return null;
    }
}
