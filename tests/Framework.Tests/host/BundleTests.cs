/*
 * Feeds Bundle lines of names and values and reads them back as text and numbers. The first test
 * joins the pairs in the order of Keys, so it checks order as well as content.
 */
namespace Brenquist.Framework.Tests.host;

public class BundleTests
{
    /// <summary>
    /// Commas or blanks separate pairs, and the last of two equal names wins. Quotes keep inner
    /// commas but lose leading blanks, and a backslash escapes inside and outside them.
    /// </summary>
    [Theory]
    [InlineData("a=1,b=2", "a:1 b:2")]
    [InlineData("a 1 b 2", "a:1 b:2")]
    [InlineData("a=1, ", "a:1")]
    [InlineData("a=1,a=2", "a:2")]
    [InlineData("a=\"x, y\",b=2", "a:x, y b:2")]
    [InlineData("a=\"\",b=2", "a: b:2")]
    [InlineData("a=\"  x\"", "a:x")]
    [InlineData("a=\"x\\\"y\\\\\",b=2", "a:x\"y\\ b:2")]
    [InlineData("a=\\\\\"", "a:\\\"")]
    [InlineData("a=\"open", "a:open")]
    [InlineData("a", "a:")]
    [InlineData("", "")]
    public void NamesAndValuesFollowEachOther(string text, string expected)
    {
        var bundle = new Bundle(text);
        Assert.Equal(expected, string.Join(' ', bundle.Keys.Select(key => $"{key}:{bundle.GetString(key)}")));
        Assert.Equal(expected == "", bundle.IsEmpty());
    }

    [Fact]
    public void NumbersOrWhatStandsForThem()
    {
        var bundle = new Bundle("level=-3 pace=1.5e1 name=Aoi");
        Assert.Equal((-3, -3L, 15f), (bundle.GetInt("level"), bundle.GetLong("level"), bundle.GetFloat("pace")));
        // A default covers both a missing name and a value that is no number; without one GetInt
        // throws.
        Assert.Equal((7, 7L, 7f, 7), (bundle.GetInt("name", 7), bundle.GetLong("missing", 7), bundle.GetFloat("name", 7), bundle.GetInt("missing", 7)));
        Assert.Throws<FormatException>(() => bundle.GetInt("name"));
        Assert.ThrowsAny<Exception>(() => bundle.GetString("missing"));
    }
}
