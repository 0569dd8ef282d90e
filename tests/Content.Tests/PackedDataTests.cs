using System.Text;
using Brenquist.ContentBuilder;
using Brenquist.ContentBuilder.Packing;

namespace Brenquist.Content.Tests;

/// <summary>The whole folder, packed once, and a machine that reads it as the game does.</summary>
public sealed class PackedData : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("data").FullName;
    readonly Machine machine;

    public PackedData()
    {
        string data = Path.Combine(folder, "Data");
        Assert.NotEmpty(new Output(data).Update(ContentBuilder.Content.Parts(Sources.Find())));
        machine = new Machine(new() { Windowed = false, Clock = new StepClock(), AssetFolder = data, DataFolder = folder });
        Encrypter.SetEncryptionKey(cfg.RecordKey.GetBytes());
        AssetReader.SetSecurity(true);
    }

    public void Dispose()
    {
        AssetReader.SetSecurity(false);
        machine.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}

public sealed class PackedDataTests : IClassFixture<PackedData>
{
    [Fact]
    public void TheGamesReaderFindsWhatWasPacked()
    {
        var archive = new Archive();
        archive.Add("Talk.txt", "こんにちは");
        archive.Add("folder/talk.txt", "Hello");
        archive.Add("empty.txt", "");

        var reader = new JarInflater(archive.ToArray());

        Assert.Equal("こんにちは", Encoding.UTF8.GetString(reader.GetData("talk.TXT")!));
        Assert.Equal("Hello", Encoding.UTF8.GetString(reader.GetData("folder/talk.txt")!));
        Assert.Equal(0, reader.GetSize("empty.txt"));
        Assert.Null(reader.GetData("other.txt"));
    }

    /// <summary>Code draws by number: each list reaches at least so far, and all that it names is there.</summary>
    [Theory]
    [InlineData("load.dat", 2, 1)]
    [InlineData("common.dat", 286, 5)]
    [InlineData("common2.dat", 212, 51)]
    [InlineData("human.dat", 89, 14)]
    [InlineData("event.dat", 12, 3)]
    [InlineData("area.dat", 37, 0)]
    [InlineData("sale.dat", 9, 4)]
    [InlineData("title.dat", 10, 3)]
    [InlineData("dovezudu", 35, 31)]
    public void AResourceSetHasItsPicturesAndSheets(string file, int pictures, int sheets)
    {
        var archive = new JarInflater(AssetReader.GetData(file)!);
        Assert.InRange(Numbers("img.inf").Max() + 1, pictures, int.MaxValue);
        Assert.InRange(Numbers("seb.inf").DefaultIfEmpty(-1).Max() + 1, sheets, int.MaxValue);

        IEnumerable<int> Numbers(string list)
        {
            foreach (string line in Encoding.UTF8.GetString(archive.GetData(list)!).Split('\n', StringSplitOptions.RemoveEmptyEntries))
            {
                string[] cells = line.Split('\t');
                byte[] data = archive.GetData(cells[1].Split(',')[0])!;
                if (list == "img.inf") Assert.NotNull(Texture.Decode(data));
                yield return int.Parse(cells[0]);
            }
        }
    }

    /// <summary>Saved games know rows by their places: new ones may follow, none may vanish.</summary>
    [Theory]
    [InlineData("tenant.txt", 86, 58)]
    [InlineData("service.txt", 40, 15)]
    [InlineData("sp_floor.txt", 24, 15)]
    [InlineData("customer.txt", 89, 20)]
    [InlineData("clerk.txt", 12, 18)]
    [InlineData("ranking_eva.txt", 5, 16)]
    [InlineData("apart_area.txt", 4, 6)]
    [InlineData("apart_project2.txt", 39, 15)]
    [InlineData("events.txt", 44, 5)]
    public void ATableHasItsRowsAndCells(string file, int rows, int cells)
    {
        var archive = new JarInflater(AssetReader.GetData("xls.dat")!);
        foreach (string name in new[] { file, "English.lproj/" + file })
        {
            string[] lines = Encoding.UTF8.GetString(archive.GetData(name)!).Split('\n');
            Assert.InRange(lines.Length, rows, int.MaxValue);
            Assert.All(lines, line => Assert.Equal(cells, line.Split('\t').Length));
        }
    }

    [Fact]
    public void SoundsLieInTheirFolder()
    {
        using var archive = new JarInflater("sound");
        string[] lines = Encoding.UTF8.GetString(archive.GetData("snd.inf")!).Split('\n');
        Assert.Equal(12, lines.Length);
        Assert.All(lines, line => Assert.NotNull(AudioFile.Load(AssetReader.GetData("sound/" + line.Split('\t')[1])!)));
    }
}
