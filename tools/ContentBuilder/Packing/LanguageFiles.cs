using System.Text;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>What the game needs to learn a language: its settings, all texts and their places, and how files are cut.</summary>
static class LanguageFiles
{
    public static IEnumerable<(string File, byte[] Data)> Make(Sources sources, IReadOnlyList<TextFile> files)
    {
        var template = new LanguageTemplate(files, new(sources.Languages));
        yield return ("language_pack_template_ja.txt", Encoding.UTF8.GetBytes(template.Write(Tongue.Japanese)));
        yield return ("language_pack_template_en.txt", Encoding.UTF8.GetBytes(template.Write(Tongue.English)));
        yield return ("language_pack_format.txt", Encoding.UTF8.GetBytes(string.Join('\n', files.Select(file => $"{file.Name},{(int)file.LineMark},{(int)file.CellMark}"))));

        var packs = new Archive();
        foreach (string file in Directory.EnumerateFiles(sources.Languages).Where(file => Path.GetExtension(file) is ".csv" or ".inf"))
            packs.Add(Path.GetFileName(file), File.ReadAllBytes(file));
        yield return ("language.dat", packs.ToArray());

        var framework = new Archive();
        framework.Add("ja.csv", Lines(Tongue.Japanese));
        framework.Add("en.csv", Lines(Tongue.English));
        yield return ("RuvodLibrary.resource.langpack.bytes", framework.ToArray());

        string Lines(Tongue tongue) => string.Join('\n', template.FrameworkTexts(tongue).Select(text => $"{text.Number},\"{text.Text.Replace("\\n", "<br>")}\""));
    }
}
