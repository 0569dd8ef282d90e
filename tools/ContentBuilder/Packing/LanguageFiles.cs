using System.Text;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>What the game needs to learn a language: its settings, all texts and their places, and how files are cut.</summary>
static class LanguageFiles
{
    public static IEnumerable<(string File, byte[] Data)> Make(string folder, IReadOnlyList<TextFile> files)
    {
        var template = new LanguageTemplate(files, new(folder));
        yield return ("language_pack_template_ja.txt", Encoding.UTF8.GetBytes(template.Write(Tongue.Japanese)));
        yield return ("language_pack_template_en.txt", Encoding.UTF8.GetBytes(template.Write(Tongue.English)));
        yield return ("language_pack_format.txt", Encoding.UTF8.GetBytes(string.Join('\n', files.Select(file => $"{file.Name},{(int)file.LineMark},{(int)file.CellMark}"))));

        var packs = new Archive();
        var framework = new Archive();
        framework.Add("ja.csv", Lines(template.FrameworkTexts(Tongue.Japanese)));
        framework.Add("en.csv", Lines(template.FrameworkTexts(Tongue.English)));
        HashSet<string> codes = ["ja", "en"];
        foreach (string file in Directory.EnumerateFiles(folder).Where(file => Path.GetExtension(file) is ".csv" or ".inf").Order(StringComparer.Ordinal))
        {
            byte[] data = SafeFile.ReadShared(file);
            packs.Add(Path.GetFileName(file), data);
            if (Path.GetExtension(file) == ".csv" && template.FrameworkTexts(data) is ({ } code, var texts) && codes.Add(code.ToLowerInvariant()))
                framework.Add(code.ToLowerInvariant() + ".csv", Lines(texts));
        }
        yield return ("language.dat", packs.ToArray());
        yield return ("RuvodLibrary.resource.langpack.bytes", framework.ToArray());

        static string Lines(IEnumerable<(int Number, string Text)> texts) => string.Join('\n', texts.Select(text => $"{text.Number},\"{text.Text}\""));
    }
}
