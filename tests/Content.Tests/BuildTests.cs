using System.Diagnostics;
using System.Text.Json;
using Brenquist.ContentBuilder;
using Brenquist.ContentBuilder.Packing;

namespace Brenquist.Content.Tests;

public sealed class BuildTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("build").FullName;

    string Source => Path.Combine(folder, "source");
    string Data => Path.Combine(folder, "Data");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void OnlyWhatHasChangedIsMadeAgain()
    {
        Directory.CreateDirectory(Source);
        string source = Path.Combine(Source, "a.txt");
        File.WriteAllText(source, "1");

        Assert.Equal(["part"], Update("a.dat"));
        Assert.Empty(Update("a.dat"));
        File.Delete(Path.Combine(Data, "a.dat"));
        Assert.Equal(["part"], Update("a.dat"));

        File.WriteAllText(source, "2");
        Assert.Equal(["part"], Update("b.dat"));
        Assert.Equal(["b.dat"], Directory.GetFiles(Data).Select(Path.GetFileName));
    }

    [Fact]
    public void AFailedPartIsMadeAgain()
    {
        Directory.CreateDirectory(Source);
        Update("a.dat");
        File.WriteAllText(Path.Combine(Source, "a.txt"), "broken");
        var broken = new Part("part", [Source], () => throw new InvalidDataException());
        Assert.Throws<InvalidDataException>(() => new Output(Data).Update([broken]));

        File.Delete(Path.Combine(Source, "a.txt"));
        Assert.Equal(["part"], Update("a.dat"));
    }

    /// <summary>Whoever gets a newer version still has what the older one packed.</summary>
    [Fact]
    public void AChangedToolMakesEverythingAgain()
    {
        string code = Path.Combine(Directory.CreateDirectory(new Sources(folder).Code("")).FullName, "SourceTable.cs");
        File.WriteAllText(code, "1");
        string[] made = UpdateAll();
        Assert.Empty(UpdateAll());

        File.WriteAllText(code, "2");
        Assert.Equal(made, UpdateAll());
    }

    /// <summary>They read which files there are without building, and for Debug: what only a build adds is an error to them.</summary>
    [Fact]
    public void EditorsKnowTheNamesOfPictures()
    {
        string game = Path.Combine(Sources.Find().Root, "src/Game");
        string dotnet = Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet";    // the one that runs the tests may be on no PATH
        using var list = Process.Start(new ProcessStartInfo(dotnet, ["msbuild", game, "-getItem:Compile"]) { RedirectStandardOutput = true })!;
        using var items = JsonDocument.Parse(list.StandardOutput.ReadToEnd());
        IEnumerable<string> files = items.RootElement.GetProperty("Items").GetProperty("Compile").EnumerateArray().Select(item => item.GetProperty("FullPath").GetString()!);
        Assert.True(File.Exists(Assert.Single(files, file => file.EndsWith("ArtNames.cs"))));
    }

    string[] UpdateAll() =>
        [.. new Output(Data).Update(ContentBuilder.Content.Parts(new(folder)).Select(part => part with { Make = () => [(part.Name, [1, 2, 3])] }))];

    IEnumerable<string> Update(string file) => new Output(Data).Update([new("part", [Source], () => [(file, [1, 2, 3])])]);
}
