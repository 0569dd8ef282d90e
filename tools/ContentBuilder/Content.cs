using System.Text;
using Brenquist.ContentBuilder.Art;
using Brenquist.ContentBuilder.Packing;
using Brenquist.ContentBuilder.Sound;
using Brenquist.ContentBuilder.Tables;
using Brenquist.ContentBuilder.Texts;

namespace Brenquist.ContentBuilder;

/// <summary>What the folder <c>Data</c> consists of.</summary>
static class Content
{
    /// <summary>The framework asks for its own pictures as for an archive inside the program, which has a plain name.</summary>
    public const string FrameworkBundle = "dovezudu";

    public static Part[] Parts(Sources sources)
    {
        string[] packer = [sources.Code("Packing"), .. sources.SharedCode];
        return
        [
            new("pictures", [sources.Art, sources.Code("Art"), .. packer], () => Pictures(sources)),
            new("icon", [sources.Art, sources.Code("Art"), .. packer], IconFiles.Make),
            new("tables and texts", [sources.Tables, sources.Texts, sources.Languages, sources.FrameworkTexts, sources.Code("Tables"), sources.Code("Texts"), .. packer], () => Library(sources)),
            .. Directory.Exists(sources.Letterings) ? [new("letterings", [sources.Letterings], () => Letterings(sources))] : Array.Empty<Part>(),
            new("sounds", [sources.Code("Sound"), .. packer], () => SoundFolder.Make(Soundtrack.Tunes)),
        ];
    }

    /// <summary>They are painted by the program itself, in a development build, and come along as they are.</summary>
    static IEnumerable<(string File, byte[] Data)> Letterings(Sources sources) =>
        from file in Directory.EnumerateFiles(sources.Letterings, "*", SearchOption.AllDirectories)
        select ("graphics_font/" + Path.GetRelativePath(sources.Letterings, file).Replace('\\', '/'), File.ReadAllBytes(file));

    static IEnumerable<(string File, byte[] Data)> Pictures(Sources sources)
    {
        var sets = new PictureSets(sources.Art, Catalogue.Pictures, Catalogue.Sheets);
        return sets.Names.AsParallel().AsOrdered().Select(set => Packaged(set == FrameworkBundle ? set : set + ".dat", sets.Pack(set)));
    }

    static IEnumerable<(string File, byte[] Data)> Library(Sources sources)
    {
        TextFile[] files = TextFiles(sources);
        var archive = new Archive();
        foreach (TextFile file in files)
        {
            if (file.Write(Tongue.Japanese) is not "" and var japanese) archive.Add(file.Name + ".txt", japanese);
            archive.Add($"English.lproj/{file.Name}.txt", file.Write(Tongue.English));
        }
        yield return Packaged("xls.dat", archive.ToArray());
        List<Rewording> forControllers = Rewording.ReadAll(sources.Texts);
        yield return ("console_ja.txt", Encoding.UTF8.GetBytes(Rewording.Write(forControllers, Tongue.Japanese)));
        yield return ("console_en.txt", Encoding.UTF8.GetBytes(Rewording.Write(forControllers, Tongue.English)));
        foreach ((string file, byte[] data) in LanguageFiles.Make(sources.Languages, files)) yield return Packaged(file, data);
    }

    public static TextFile[] TextFiles(Sources sources)
    {
        var tables = new GameTables(sources.Tables);
        return [.. tables.Files(), .. new GameTexts(sources.Texts, tables).Files()];
    }

    /// <summary>The game deciphers archives that lie directly in its folder.</summary>
    public static (string File, byte[] Data) Packaged(string name, byte[] data)
    {
        if (name.EndsWith(".dat", StringComparison.Ordinal) || name.EndsWith(".bytes", StringComparison.Ordinal))
            Encrypter.Encode(data, cfg.RecordKey.GetBytes());
        return (name, data);
    }
}
