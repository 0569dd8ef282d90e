using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

// The languages that came with the program: packs in the language archive, their heads and their settings.
public static partial class Language
{
    /// <summary>What a pack tells about itself in its first lines; null for what it leaves out.</summary>
    public sealed class LanguagePackInfo
    {
        public string? Author, Code, Title, Appli, Version, Scale;
    }

    /// <summary>Reads only the lines that begin with "@" at the top.</summary>
    public static LanguagePackInfo GetLanguagePackInfo(byte[]? data)
    {
        var info = new LanguagePackInfo();
        if (data == null) return info;
        foreach (string line in Decode(data).Split('\n', '\r'))
        {
            if (string.IsNullOrWhiteSpace(line)) continue;
            if (PackText.Cut(line) is not [var key, var value] || !(key = Unquoted(key).Trim().ToLowerInvariant()).StartsWith('@')) break;
            value = Unquoted(value);
            switch (key)
            {
                case "@title": info.Title = value; break;
                case "@language": info.Code = LanguagePack.NoCode().Replace(value, ""); break;
                case "@scale": info.Scale = value; break;
                case "@appli": info.Appli = value; break;
                case "@version": info.Version = VersionNumber().Match(value) is { Success: true } number ? number.Value : value; break;
                case "@author": info.Author = value; break;
            }
        }
        info.Title = GetTitle(info.Code) ?? info.Title;
        return info;
    }

    static string Unquoted(string cell) => cell.Trim() is ['"', .. var inner, '"'] ? inner : cell;

    static List<PackFile> ListPacks()
    {
        (langConfig_, usablePacks_, disabledPacks_) = (new(), [.. builtInPacks_], []);
        try
        {
            if (Storage.Read(Storage.MEDIA_RESOURCE, false, LANGUAGE_ARCHIVE) is { } data)
            {
                using var archive = new JarInflater(data);
                langConfig_.enable_ = true;
                AddPacks(archive);
                if (archive.Exist("config.inf")) Configure(archive.GetData("config.inf"));
            }
        }
        catch (Exception e)
        {
            Log.Error("not all languages can be offered", e);
        }
        var settings = usablePacks_.ToDictionary(pack => pack, SettingsOf);
        disabledPacks_ = usablePacks_.FindAll(pack => settings[pack].Check(LanguageConfig.Flag.Disable));
        usablePacks_ = [.. usablePacks_.Except(disabledPacks_).OrderByDescending(pack => settings[pack].priority_)];
        langConfig_.switchable_ = usablePacks_.Exists(pack => settings[pack].Check(LanguageConfig.Flag.Switch));
        langConfig_.creatable_ = usablePacks_.Exists(pack => settings[pack].Check(LanguageConfig.Flag.Create));
        return usablePacks_;
    }

    /// <summary>A faulty file leaves what holds without it.</summary>
    static void Configure(byte[]? file)
    {
        try
        {
            langConfig_.Load(file);
        }
        catch (FormatException e)
        {
            Log.Error("the order of languages can't be read", e);
            langConfig_ = new() { enable_ = true };
        }
    }

    static void AddPacks(JarInflater archive)
    {
        var known = new Dictionary<(string, string), int>();
        foreach (string name in archive.GetFiles()!.Where(name => !name.Contains('/') && name.EndsWith(".csv", StringComparison.OrdinalIgnoreCase)))
        {
            var info = GetLanguagePackInfo(archive.GetData(name));
            if (info is not { Title: { } title, Code: { } code })
            {
                Log.Info($"{name} doesn't tell its language");
                continue;
            }
            // Several tables for one language are one pack; what was copied from others fills the gaps.
            if (known.TryGetValue((title, code), out int index))
            {
                string first = usablePacks_![index].File;
                usablePacks_[index] = new(title, name.Contains("(cpy)") ? $"{first},{name}" : $"{name},{first}", code);
                continue;
            }
            known[(title, code)] = usablePacks_!.Count;
            usablePacks_.Add(new(title, name, code));
        }
    }

    static LanguageConfig.Settings SettingsOf(PackFile pack)
    {
        var settings = langConfig_.GetLanguageSettings(pack.Code);
        bool enabled = settings.code_ switch
        {
            "zh-cn" => Config.LANG_CN_ENABLE,
            "zh" => Config.LANG_TW_ENABLE,
            "th" => Config.LANG_TH_ENABLE,
            "ko" => Config.LANG_KR_ENABLE,
            "fr" => Config.LANG_FR_ENABLE,
            "de" => Config.LANG_DE_ENABLE,
            "it" => Config.LANG_IT_ENABLE,
            "es" => Config.LANG_ES_ENABLE,
            "pt" => Config.LANG_PT_ENABLE,
            "ru" => Config.LANG_RU_ENABLE,
            "ar" => Config.LANG_AR_ENABLE,
            "hi" => Config.LANG_HI_ENABLE,
            "tr" => Config.LANG_TR_ENABLE,
            _ => true,
        };
        if (!enabled) settings.flag_ |= LanguageConfig.Flag.Disable;
        return settings;
    }

    /// <summary>A file that can't be read leaves what is known of the others.</summary>
    static void ReadFormats()
    {
        const string File = "language_pack_format.txt";
        langPackFormats_ = [];
        if (Storage.Read(Storage.MEDIA_RESOURCE, false, File) is not { } data) return;
        foreach (string line in ReadText(data).Split('\n').Where(line => !string.IsNullOrWhiteSpace(line)))
        {
            if (line.Split(',') is [var name, var lineCode, var segCode, ..] && int.TryParse(lineCode, out int lines) && int.TryParse(segCode, out int segments))
                langPackFormats_[name.ToLowerInvariant()] = new(name, (char)lines, (char)segments);
            else Log.Error($"{File} の解析に失敗: {line}");
        }
    }

    [GeneratedRegex("[0-9.]+")]
    private static partial Regex VersionNumber();
}
