using System.Text;

namespace Brenquist.Framework.Tests.text;

/// <summary>Developers can have translated what no table translates.</summary>
public sealed class ForcedTranslationTests : IDisposable
{
    readonly host.Program program = new host.Program("en-US", null,
        ("xls.dat", JarInflaterTests.Archive(
            ("Japanese.lproj/talk.txt", "1\tおはよう\tOK\t長い\n話"), ("English.lproj/talk.txt", "1\tGood morning\tOK\tLong"), ("Japanese.lproj/only.txt", "あ"),
            ("English.lproj/text.txt", "店\tShop"))),
        ("force_translation.txt", Encoding.UTF8.GetBytes("// comment\n\n([0-9]+)階\t\tFloor $1\n(\tdamaged\n^隣$\t店\n"))).Translated().Quietly().Begin();

    public void Dispose() => program.Dispose();

    [Theory]
    [InlineData("おはよう", "おはよう", "Good morning")]
    [InlineData("3階", "3階", "Floor 3")]
    [InlineData("<po=c>3階", "<po=c>3階", "<po=c>Floor 3")]
    [InlineData("隣", "隣", "Shop")]
    [InlineData("\b店\b", "店", "Shop")]
    [InlineData("長い\n話", "長い\n話", "長い\n話")]
    [InlineData("あ", "あ", "あ")]
    public void FilesAndPatternsFillWhatTheTablesLeaveOut(string text, string usual, string forced)
    {
        Assert.Equal(usual, Language.TranslateText(text));
        Language.StartForceTranslation();
        Assert.Equal(forced, Language.TranslateText(text));
    }
}
