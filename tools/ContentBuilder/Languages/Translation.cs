using System.Text;
using Brenquist.ContentBuilder.Packing;

namespace Brenquist.ContentBuilder.Languages;

/// <summary>
/// Makes a translator's table, or adds to his what the game says by now: the game itself does that, in a machine
/// without window.
/// </summary>
static class Translation
{
    sealed class Program() : IApplication(typeof(cfg.MyConfig))
    {
        protected override void OnCreate() => Language.LoadTranslateTable();
        protected override void OnUpdate() { }
        protected override void OnDraw() { }
    }

    /// <param name="data">The packed game.</param>
    /// <param name="code">"fr"</param>
    /// <param name="title">"Français"; a table that is there already has its own.</param>
    /// <returns>The table's file.</returns>
    public static string Write(Sources sources, string data, string code, string title)
    {
        var numbers = new TextNumbers(sources.Languages);
        _ = new LanguageTemplate(Content.TextFiles(sources), numbers);
        numbers.Save();
        new Output(data).Update(Content.Parts(sources)).ToList();

        string file = Path.Combine(sources.Languages, code + ".csv");
        byte[] known = File.Exists(file) ? File.ReadAllBytes(file) : Encoding.UTF8.GetBytes($"@title,{title}\n@language,{code}");
        File.WriteAllText(file, Run(data, () =>
        {
            if (!Language.SetLanguagePack(file, known)) throw new ContentException(Path.GetFileName(file), 1, "can't be read: try \"check\"");
            Language.MakeLangPackTemplate(japanese: false, Config.APPLI_VERSION, out _, out string table);
            return table + "\n";
        }), Encoding.UTF8);    // with its mark: without it programs for tables take "é" for two letters
        return file;
    }

    static T Run<T>(string data, Func<T> work)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("translation");
        try
        {
            var program = new Program();
            using var machine = new Machine(new() { Windowed = false, AssetFolder = data, DataFolder = folder.FullName, Locale = "en-US" });
            machine.Device.Answer = _ => new(0);
            IApplication.Init(program);
            Encrypter.SetEncryptionKey(cfg.RecordKey.GetBytes());
            AssetReader.SetSecurity(encrypt: true);
            machine.Begin(program);
            Config.DEBUG = true;
            return work();
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
