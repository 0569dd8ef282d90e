using System.Text;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>What the language button and language packs need, though only the two built-in languages come with the game.</summary>
static class LanguageFiles
{
    const int LineBreak = '\n', Tab = '\t', Bar = '|';

    // How each text is cut: into lines, and these into cells.
    static readonly (string File, int Line)[] Formats =
    [
        ("text", LineBreak), ("softkey", LineBreak), ("tenant", LineBreak), ("service", LineBreak), ("sp_floor", LineBreak),
        ("customer", LineBreak), ("customer_comment", LineBreak), ("clerk", LineBreak), ("ranking_eva", LineBreak),
        ("apart_area", LineBreak), ("apart_project2", LineBreak), ("events", LineBreak),
        ("talk", Bar), ("news", Bar), ("manual", Bar), ("evtmsgs", Bar),
    ];

    public static IEnumerable<(string File, byte[] Data)> Make()
    {
        var settings = new Archive();
        settings.Add("config.inf", "[config]\nversion=1");
        yield return ("language.dat", settings.ToArray());

        string formats = string.Join('\n', Formats.Select(format => $"{format.File},{format.Line},{Tab}"));
        yield return ("language_pack_format.txt", Encoding.UTF8.GetBytes(formats));

        var framework = new Archive();
        framework.Add("ja.csv", "1,\"日本語\"");
        framework.Add("en.csv", "1,\"Japanese\"");
        yield return ("RuvodLibrary.resource.langpack.bytes", framework.ToArray());
    }
}
