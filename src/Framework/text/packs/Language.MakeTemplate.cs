using System.Text;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

// Makes the table that a translator fills: a row for each text, with what is known already.
public static partial class Language
{
    /// <summary>What a developer in Japan calls the languages into which he has the game translated.</summary>
    static readonly Dictionary<string, string> emulatedTitles_ = new(StringComparer.OrdinalIgnoreCase)
    {
        ["zh-CN"] = "简体字", ["zh-TW"] = "繁體字", ["ko-KR"] = "한국어", ["th-TH"] = "ไทย", ["fr-FR"] = "フランス語", ["de-DE"] = "ドイツ語",
        ["it-IT"] = "イタリア語", ["es-ES"] = "スペイント語", ["pt-BR"] = "ポルトガル語", ["ru-RU"] = "ロシア語", ["tr-TR"] = "トルコ語", ["hi-IN"] = "インディ語",
    };

    /// <param name="japanese">From Japanese instead of English.</param>
    /// <param name="version">Of the game: 224 is 2.24.</param>
    /// <param name="file">A name for the table.</param>
    public static void MakeLangPackTemplate(bool japanese, int version, out string file, out string data) =>
        MakeLangPackTemplate(japanese, version, out file, out data, out _, separate: false);

    /// <param name="copyData">With <paramref name="separate"/>, what other packs have translated already; null when that is nothing.</param>
    public static void MakeLangPackTemplate(bool japanese, int version, out string file, out string orgData, out string? copyData, bool separate)
    {
        // A pack that is being worked on keeps what it has.
        var pack = Config.DEBUG ? Pack : null;
        string emulated = DeveloperSetting("LANGUAGE_EMULATION");
        string name = $"language_pack_template_{(japanese ? "ja" : "en")}.txt";
        string template = ReadText(Storage.Read(Storage.MEDIA_RESOURCE, false, name) ?? throw new FileNotFoundException(name));

        string code = pack != null ? pack.Code : emulated != "" ? emulated : CODES[japanese ? JAPANESE : ENGLISH];
        string title = pack?.Title ?? emulatedTitles_.GetValueOrDefault(code) ?? GetTitle(CODES[japanese ? JAPANESE : ENGLISH])!;
        string head = string.Join('\n',
            Row("@title", title), Row("@language", code), Row("@scale", pack is { WantedScale: > 0 } ? $"{pack.WantedScale}%" : "auto"), Row("@appli", $"{Config.PID} - Do not change"),
            Row("@version", $"{version / 100}.{version % 100:00} - Do not change"), Row("@author", pack?.Author ?? "morvantis"));

        var builtIn = emulated != "" ? GetBuiltInLanguagePack(emulated, japanese)
            : japanese || pack != null || Japanese() ? [] : GetBuiltInLanguagePack(GetLanguageCode(), false);
        string text = string.Join('\n', [head, .. Rows(template, pack, builtIn)]);
        Storage.Write(Storage.MEDIA_DATAFOLDER, false, "text.txt", Encoding.UTF8.GetBytes(text));

        (orgData, copyData, string? footer) = (text, null, null);
        try
        {
            OptimizeLanguagePack(text, template, out footer, out orgData, out string copy, separate && japanese && Pack == null);
            if (copy != "") copyData = copy;
        }
        catch (Exception e) when (!Config.DEBUG)
        {
            Log.Error("the language pack stays as long as it is", e);
        }
        file = FileName(footer, emulated, japanese, pack);
        Log.Info($"OUTPUT_NAME    file[{file}]");
    }

    /// <summary>Puts the table among the player's files, with line ends and a mark of its encoding that any program for tables reads.</summary>
    /// <param name="suffix">Stands in the file's name instead of "_ja".</param>
    /// <returns>The file to work on.</returns>
    public static string SaveLangPackTemplate(bool japanese, int version, string suffix = "_ja")
    {
        MakeLangPackTemplate(japanese, version, out string file, out string text, out string? copy, separate: true);
        file = file.Replace("_ja", suffix);
        string name = Path.GetFileNameWithoutExtension(file);
        if (copy != null) Save($"{name}(cpy).csv", copy);
        return Save(copy == null ? file : $"{name}(org).csv", text);

        static string Save(string file, string text)
        {
            Storage.Write(Storage.MEDIA_DATAFOLDER, false, file, [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(text.ReplaceLineEndings("\r\n"))]);
            return Path.Combine(Storage.GetFolder(Storage.MEDIA_DATAFOLDER)!, file);
        }
    }

    static IEnumerable<string> Rows(string template, LanguagePack? pack, Dictionary<string, string> builtIn)
    {
        bool skip = false;
        foreach (string line in template.Split('\n'))
        {
            if (line.Split(',', 4) is not [var id, var file, _, var text]) continue;
            if (id == "" && skip) continue;
            skip = false;
            if (id != "" && pack?.Records.ElementAtOrDefault(int.Parse(id)) is { To.Count: > 0 } known)
            {
                for (int i = 0; i < known.To.Count; i++) yield return TextRow(i == 0 ? id : "", WithoutPlace(known.To[i]));
                skip = true;
                continue;
            }
            // One built-in translation serves one text.
            if (file == "lib.language" && builtIn.Remove(text, out string? translation)) text = translation;
            text = WithoutPlace(text);
            if (text != "") yield return TextRow(id, text);
            else skip = id != "";
        }
    }

    static string WithoutPlace(string text)
    {
        while (PlaceAround().Replace(text, "") is var inner && inner != text) text = inner;
        return text;
    }

    static string Row(string key, string value) => $"\"{key}\",\"{value}\"";
    static string TextRow(string id, string text) => RawRow(id, text.Replace("\"", "\"\""));
    static string RawRow(string id, string text) => id == "" ? $",\"{text}\"" : $"\"#{id.PadLeft(5, '0')}\",\"{text}\"";

    static string FileName(string? footer, string emulated, bool japanese, LanguagePack? pack)
    {
        footer ??= emulated.ToLowerInvariant() switch
        {
            "" => japanese ? "_ja" : pack == null || pack.Code.Equals("en-US", StringComparison.OrdinalIgnoreCase) ? "" : pack.Code.Replace('-', '_'),
            "zh-cn" => "sc",
            "zh-tw" => "tc",
            var code => code.Split('-')[0],
        };
        if (footer != "" && footer[0] != '_') footer = "_" + footer;
        return NoFileName().Replace(Config.OUTPUT_CSV_NAME + footer, "") + ".csv";
    }

    [GeneratedRegex("^<po=[^>]+>|</po>$")]
    private static partial Regex PlaceAround();

    [GeneratedRegex("[^a-zA-Z0-9_]")]
    private static partial Regex NoFileName();
}
