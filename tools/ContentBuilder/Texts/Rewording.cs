namespace Brenquist.ContentBuilder.Texts;

/// <summary>A text as the game shows it, and what stands in its place while somebody plays with a controller.</summary>
public sealed record Rewording(int Line, Tongue Tongue, string Shown, string Instead)
{
    public const string File = "controller.txt";

    /// <summary>Lines begin with "ja " or "en " and belong together in pairs.</summary>
    public static List<Rewording> ReadAll(string folder)
    {
        string path = Path.Combine(folder, File);
        string[] lines = System.IO.File.Exists(path) ? System.IO.File.ReadAllLines(path) : [];
        List<Rewording> rewordings = [];
        (Tongue Tongue, string Text)? open = null;
        for (int i = 0; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#') continue;
            Tongue tongue = lines[i].StartsWith("ja ", StringComparison.Ordinal) ? Tongue.Japanese
                : lines[i].StartsWith("en ", StringComparison.Ordinal) ? Tongue.English : throw new ContentException(File, i + 1, "a line begins with \"ja \" or \"en \"");
            if (open is not { } shown) open = (tongue, lines[i][3..]);
            else if (shown.Tongue != tongue) throw new ContentException(File, i + 1, "the line above has no other words");
            else
            {
                rewordings.Add(new(i, tongue, shown.Text, lines[i][3..]));
                open = null;
            }
        }
        return open == null ? rewordings : throw new ContentException(File, lines.Length, "the last line has no other words");
    }

    /// <summary>As the program reads them: a text, and in the next line the other one.</summary>
    public static string Write(IEnumerable<Rewording> rewordings, Tongue tongue) =>
        string.Join('\n', rewordings.Where(rewording => rewording.Tongue == tongue).SelectMany(rewording => new[] { rewording.Shown, rewording.Instead }));
}
