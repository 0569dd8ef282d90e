using Brenquist.ContentBuilder;
using Brenquist.ContentBuilder.Packing;
using Brenquist.ContentBuilder.Texts;

namespace Brenquist.Content.Tests;

public sealed class TextNumberTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("languages").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    string Template(params string[] keys)
    {
        var numbers = new TextNumbers(folder);
        var file = TextFile.Table("text", keys.Select(key => new object[] { key, new Phrase(0, key, key.ToUpperInvariant(), null) }));
        string text = new LanguageTemplate([file], numbers).Write(Tongue.English);
        numbers.Save();
        return string.Join(' ', text.Split('\n').Where(line => line.Contains(",text,")));
    }

    [Fact]
    public void ATextKeepsItsNumberForLife()
    {
        Assert.Equal("0,text,0-1,A 1,text,1-1,B", Template("a", "b"));
        string next = Template("new", "b", "a");
        Assert.StartsWith("0,text,2-1,A 1,text,1-1,B ", next);
        Assert.EndsWith(",text,0-1,NEW", next);

        // Its sense has changed: a number that no pack knows.
        string file = Path.Combine(folder, "numbers.txt");
        File.WriteAllText(file, File.ReadAllText(file).Replace("\n1\ttext\tb\n", "\n1\t-\tb\n"));
        string number = Template("a", "b").Split(' ')[1].Split(',')[0];
        Assert.True(int.Parse(number) > int.Parse(next.Split(' ')[2].Split(',')[0]));

        File.AppendAllText(file, "1\ttext\tagain\n");
        Assert.Throws<ContentException>(() => Template("a"));
    }
}
