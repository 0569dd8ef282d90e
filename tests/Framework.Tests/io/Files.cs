namespace Brenquist.Framework.Tests;

/// <summary>A machine without window whose packaged and player's files are the test's own.</summary>
sealed class Files : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brenquist");
    readonly Machine machine;

    public Files(params (string Path, byte[] Data)[] packaged)
    {
        foreach (var (path, data) in packaged)
        {
            string file = Path.Combine(folder.FullName, "Data", path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, data);
        }
        Player = Path.Combine(folder.FullName, "player");
        machine = new(new() { Windowed = false, AssetFolder = Path.Combine(folder.FullName, "Data"), DataFolder = Player });
        RecordStore.SetPreferenceMode(true);
        RecordStore.Setup();
    }

    /// <summary>Where the player's files lie.</summary>
    public string Player { get; }

    public void Dispose()
    {
        machine.Dispose();
        folder.Delete(recursive: true);
        RecordStore.SetResourceFiles(null);
        AssetReader.SetSecurity(false);
        Encrypter.SetEncryptionKey([0]);
    }
}
