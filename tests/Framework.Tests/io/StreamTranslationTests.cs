/*
 * Sends texts through a stream and back and checks that they come out in the words of a
 * translation table packaged with the program. The constructor switches localizing on and
 * debugging off in the static Config, and Dispose puts both back for other tests. With debugging
 * on, unknown texts are also added to a table in the data folder.
 */
using System.Text;

namespace Brenquist.Framework.Tests.io;

public sealed class StreamTranslationTests : IDisposable
{
    /// <summary>
    /// Each entry is a text, a tab and its translation, with line breaks and tabs inside them
    /// spelled \n and \t.
    /// </summary>
    const string Table = "店\tShop\n一\\n二\tOne\\tTwo\n12\tTwelve\nhttp://x\tAddress\nno tab";

    readonly host.Program program = new host.Program("ja-JP", null, ("translate_table.txt", Encoding.UTF8.GetBytes(Table))).Begin();
    readonly bool debug = Config.DEBUG;

    public StreamTranslationTests() => (Config.SAVEDATA_LOCALIZE, Config.DEBUG) = (true, false);

    public void Dispose()
    {
        (Config.SAVEDATA_LOCALIZE, Config.DEBUG) = (false, debug);
        program.Dispose();
    }

    /// <summary>
    /// Both string formats go into one buffer, so they must be read in the order they were written.
    /// </summary>
    static string[] Again(string text)
    {
        var stream = new ByteArrayOutputStream();
        StreamUtil.WriteString(stream, text);
        new DataOutputStream(stream).WriteUTF(text);
        var stored = new ByteArrayInputStream(stream.ToByteArray());
        return [StreamUtil.ReadString(stored)!, new DataInputStream(stored).ReadUTF()];
    }

    [Theory]
    [InlineData("店", "Shop")]
    [InlineData("一\r\n二", "One\tTwo")]
    [InlineData("12", "12")]
    [InlineData("http://x", "http://x")]
    [InlineData("no\ttable", "no\ttable")]
    [InlineData("", "")]
    public void StoredTextsAreShownInTheWordsOfTheTable(string stored, string shown)
    {
        // Digits and the address stay as they are although the table has entries for them, and
        // \r\n matches an entry spelled with \n.
        Assert.Equal([shown, shown], Again(stored));
        StreamUtil.TranslateEnable = false;
        Assert.Equal([stored, stored], Again(stored));
    }

    [Fact]
    public void ADevelopersBuildWritesDownNewTexts()
    {
        string? Written() => Storage.Read(Storage.MEDIA_DATAFOLDER, false, "translate_table.txt") is { } data ? Encoding.UTF8.GetString(data) : null;
        Again("客");
        Assert.Null(Written());
        Config.DEBUG = true;
        StreamUtil.InitStaticFields();    // nothing has been read yet
        // Only the last text is added, as its own translation. The others are a known text, a
        // known translation, digits and a very long text.
        foreach (string text in new[] { "店", "Shop", "34", new('x', 128), "新\n店" }) Again(text);
        string expected = Table[..Table.LastIndexOf('\n')] + "\n新\\n店\t新\\n店";
        Assert.Equal(expected, Written());
        StreamUtil.InitStaticFields();    // the next start goes on with it
        Again("客");
        Assert.Equal(expected + "\n客\t客", Written());
    }
}
