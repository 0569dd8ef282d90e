using System.Text;

namespace Brenquist.Framework.Tests.text;

public sealed class TextTableTests : IDisposable
{
    public TextTableTests() => TextTable.Deserialize(new ByteArrayInputStream([]));
    public void Dispose() => TextTable.SetTag("");

    [Fact]
    public void TextsKeepTheirNumbersUntilTheirGroupIsCleared()
    {
        Assert.Equal((1_000_000, 1_000_001, 1_000_000), (TextTable.Regist("a"), TextTable.Regist("b"), TextTable.Regist("a")));
        TextTable.SetTag("T");
        Assert.Equal((1_000_002, 1_000_003), (TextTable.Regist("a"), TextTable.Regist(null)));
        TextTable.SetTag("");
        TextTable.Clear();
        Assert.Equal([null, null, "a", null], new[] { 1_000_000, 1_000_001, 1_000_002, -1 }.Select(TextTable.Get));

        var bytes = new ByteArrayOutputStream();
        TextTable.Serialize(bytes);
        Assert.Equal(1_000_000, TextTable.Regist("c"));
        TextTable.Deserialize(new ByteArrayInputStream(bytes.ToByteArray()));
        Assert.Equal([null, null, "a"], new[] { 1_000_000, 1_000_001, 1_000_002 }.Select(TextTable.Get));
        Assert.Throws<IllegalFileException>(() => TextTable.Deserialize(new ByteArrayInputStream([0, 0, 0, 1, 255, 255, 255, 255])));
    }

    [Fact]
    public void TheProgramsTextsComeFromAFile()
    {
        const string lines = "\uFEFF1\tA\tmark\n12\tA\tB\\nC\tD\r\n999999\tA\tlast\n-1\tA\tx\n1000000\tA\tx\nno\n";
        using var files = new Files(("texts/strtbl.txt", Encoding.UTF8.GetBytes(lines)));
        TextTable.Load(new JarInflater("texts"));
        Assert.Equal([null, "B\nC\tD\r", "last", null], new[] { 1, 12, 999_999, 1_000_000 }.Select(TextTable.Get));
        TextTable.Load(new JarInflater("?"));
        Assert.Null(TextTable.Get(12));
    }
}
