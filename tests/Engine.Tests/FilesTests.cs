namespace Brenquist.Engine.Tests;

public class FilesTests
{
    [Fact]
    public void KeysOfAnyCharactersAreToldApart()
    {
        using var twin = new Twin();
        var saves = twin.Machine.Saves;
        string[] keys = ["", "a", "A", "../a", "a/b", "con", "あおぞら百貨店", "k-0041", "a.part", "\ud800", new('店', 32)];
        for (int i = 0; i < keys.Length; i++) saves.Put(keys[i], [(byte)i]);
        Assert.All(keys, (key, i) => Assert.Equal([(byte)i], saves.Get(key)!));
        Assert.Equal(keys.Order(StringComparer.Ordinal), saves.Keys());
        var files = Directory.GetFiles(Path.Combine(twin.Folder.FullName, "saves"));
        Assert.Equal(keys.Length, files.Distinct(StringComparer.OrdinalIgnoreCase).Count());    // as some systems tell them apart
        foreach (string foreign in (string[])["k-004", "k-00zz", "thumbs.db"]) File.WriteAllBytes(Path.Combine(twin.Folder.FullName, "saves", foreign), []);
        Assert.Equal(keys.Length, saves.Keys().Length);
        saves.Remove("A");
        saves.Remove("never there");
        Assert.Null(saves.Get("A"));
        Assert.NotNull(saves.Get("a"));
        Assert.Equal(["lock", "saves"], twin.Folder.EnumerateFileSystemInfos().Select(entry => entry.Name).Order());
    }

    [Fact]
    public void AFailedWriteThrowsAndKeepsTheOldValue()
    {
        using var twin = new Twin();
        var saves = twin.Machine.Saves;
        saves.Put("game", [1]);
        // Where the unfinished file would go, something stands in the way.
        string file = FileOf(twin);
        Directory.CreateDirectory(file + SafeFile.Unfinished);
        Assert.ThrowsAny<Exception>(() => saves.Put("game", [2]));
        Assert.Equal([1], saves.Get("game")!);
    }

    /// <summary>As virus scanners and backups do. Only Windows minds.</summary>
    [Fact]
    public void WhoeverReadsAGameForAMomentKeepsNoneFromBeingSaved()
    {
        using var twin = new Twin();
        var saves = twin.Machine.Saves;
        saves.Put("game", [1]);
        using (var reader = File.OpenRead(FileOf(twin)))
            Napping(reader.Dispose, () => saves.Put("game", [2]));
        Assert.Equal([2], saves.Get("game")!);
    }

    [Fact]
    public void AGameThatIsHeldForAMomentIsReadAllTheSame()
    {
        using var twin = new Twin();
        twin.Machine.Saves.Put("game", [1]);
        using var holder = Hold(FileOf(twin));
        Napping(holder.Dispose, () => Assert.Equal([1], twin.Machine.Saves.Get("game")!));
    }

    static string FileOf(Twin twin) => Assert.Single(Directory.GetFiles(Path.Combine(twin.Folder.FullName, "saves")));
    static FileStream Hold(string file) => new(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);

    /// <summary>With something else to do than to sleep between two attempts.</summary>
    static void Napping(Action nap, Action use)
    {
        var usual = SafeFile.Nap;
        SafeFile.Nap = nap;
        try
        {
            use();
        }
        finally
        {
            SafeFile.Nap = usual;
        }
    }

    [Fact]
    public void PreferencesOutliveTheProgramAndDamage()
    {
        var folder = Directory.CreateTempSubdirectory("brenquist");
        using (var twin = new Twin(folder))
        {
            var preferences = twin.Machine.Preferences;
            preferences.Set("n", 7);
            preferences.Set("x", float.NaN);
            preferences.Set("name", "あお\n");
            preferences.Set("n", 8);
            twin.Machine.Quit();
            twin.Frames(1);
        }
        using (var twin = new Twin(folder))
        {
            var preferences = twin.Machine.Preferences;
            Assert.Equal((8, "あお\n", null), (preferences.GetInt("n"), preferences.GetText("name"), preferences.GetText("?", null)));
            Assert.True(float.IsNaN(preferences.GetFloat("x")));
        }
        string file = Path.Combine(folder.FullName, "preferences");
        File.WriteAllText(file, File.ReadAllText(file)[..20]);
        using (var twin = new Twin(folder)) Assert.False(twin.Machine.Preferences.Has("n"));
        Assert.True(File.Exists(file + ".damaged"));
        folder.Delete(recursive: true);
    }

    /// <summary>As virus scanners and backups hold them: for a moment, or for as long as the program runs.</summary>
    [Theory]
    [InlineData(true, 7, 8)]
    [InlineData(false, 0, 7)]
    public void PreferencesThatWereNeverReadAreNeverWrittenOver(bool forAMoment, int read, int left)
    {
        var folder = Directory.CreateTempSubdirectory("brenquist");
        WithPreferences(folder, preferences => preferences.Set("n", 7));
        using (var holder = Hold(Path.Combine(folder.FullName, "preferences")))
        {
            Napping(forAMoment ? holder.Dispose : () => { }, () => WithPreferences(folder, preferences =>
            {
                Assert.Equal(read, preferences.GetInt("n"));
                preferences.Set("n", 8);
            }));
        }
        WithPreferences(folder, preferences => Assert.Equal(left, preferences.GetInt("n")));
        folder.Delete(recursive: true);
    }

    [Fact]
    public void WhatNoStartWouldReadIsNotWritten()
    {
        var folder = Directory.CreateTempSubdirectory("brenquist");
        WithPreferences(folder, preferences => preferences.Set("n", 7));
        WithPreferences(folder, preferences => preferences.Set("id", new string('9', 17 << 20)));
        WithPreferences(folder, preferences => Assert.Equal((7, false), (preferences.GetInt("n"), preferences.Has("id"))));
        folder.Delete(recursive: true);
    }

    /// <summary>A whole run of the program; it stores them at its end.</summary>
    static void WithPreferences(DirectoryInfo folder, Action<Preferences> use)
    {
        using var twin = new Twin(folder);
        use(twin.Machine.Preferences);
        twin.Machine.Quit();
        twin.Frames(1);
    }

    [Fact]
    public void PackagedFilesAreFoundByExactNamesOnly()
    {
        var folder = Directory.CreateTempSubdirectory("brenquist");
        Directory.CreateDirectory(Path.Combine(folder.FullName, "Data", "sub"));
        File.WriteAllBytes(Path.Combine(folder.FullName, "Data", "sub", "a.dat"), [5]);
        File.WriteAllBytes(Path.Combine(folder.FullName, "secret"), [6]);
        var files = new PackagedFiles(Path.Combine(folder.FullName, "Data"));
        Assert.Equal([5], files.Read("Data/sub/a.dat")!);
        Assert.All(["Data/sub/A.dat", "Data/../secret", "Data/sub", "sub/a.dat"], path => Assert.Null(files.Read(path)));
        folder.Delete(recursive: true);
    }
}
