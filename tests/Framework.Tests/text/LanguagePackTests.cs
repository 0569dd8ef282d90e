using System.Text;

namespace Brenquist.Framework.Tests.text;

/// <summary>A small game with a few texts, and tables that translate them.</summary>
public sealed class LanguagePackTests : IDisposable
{
    const string Template = """
        0,talk,0-2,Good morning
        ,,,Bye
        1,talk,1-2,<po=c>Say "Hi"</po>
        2,text,0-1,Shopping
        3,text,1-1,Lift 1
        4,text,2-1,Lift 2
        7,lib.language,2-1,Message
        """;

    const string French = "\uFEFF\"@title\",\"Français\"\r\n\"@language\",fr-fr\r\n@scale,85%\r\n\r\n";

    readonly host.Program program;

    public LanguagePackTests() => program = Start("ja-JP");

    static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);

    static host.Program Start(string locale, params (string Name, string Text)[] packs) => new host.Program(locale, null,
        ("language_pack_template_en.txt", Bytes(Template)),
        ("language_pack_template_ja.txt", Bytes(Template)),
        ("language_pack_format.txt", Bytes("talk,124,9\n\ndamaged\ntext,10,9\n")),
        ("language.dat", JarInflaterTests.Archive(packs)),
        ("xls.dat", JarInflaterTests.Archive(
            ("talk.txt", "0\t0\tおはよう"), ("English.lproj/talk.txt", "0\t0\tGood morning\tBye|1\t0\t<po=c>Say \"Hi\"</po>|2\t0\tNew"),
            ("English.lproj/text.txt", "買い物\tShopping\nﾘﾌﾄ1\tLift 1\nﾘﾌﾄ2\tLift 2")))) { Creating = Language.LoadTranslateTable }.Begin();

    public void Dispose() => program.Dispose();

    static string Talk()
    {
        using var archive = new JarInflater(AssetReader.GetData("xls.dat")!);
        return Encoding.UTF8.GetString(archive.GetData("talk.txt")!);
    }

    [Fact]
    public void FilesTextsAndFoldersFollowThePack()
    {
        Assert.True(Language.SetLanguagePack("/home/fr.csv", Bytes(French + string.Join("\r\n",
            "#00000,Bonjour", ",\"Au revoir, \"\"toi\"\"\"", ",À demain", "\"#00001\",\"Dis \"\"Salut\"\"\"", "#2,Achats", "#7,Un message"))));
        Assert.Equal("0\t0\tBonjour\tAu revoir, \"toi\"\tÀ demain|1\t0\t<po=c>Dis \"Salut\"</po>|2\t0\tNew", Talk());
        Assert.Equal(["Achats", "Lift 1", "Un message", "Sold out"], new[] { "買い物", "ﾘﾌﾄ1", "ﾒｯｾｰｼﾞ", "売り切れ" }.Select(text => Language.TranslateText(text)!));
        Assert.Equal(("fr-FR", "Français", 85, Language.Languages.French), (Language.GetLanguageCode(), Language.Pack!.Title, Language.Pack.Scale, (Language.Languages)Language.GetLanguage()));
        Assert.Equal(["fr-FR/", "fr/", "Pack.lproj/", "English.lproj/"], Language.GetResourceFolders());
        Language.UseResourceLanguage = false;
        Assert.Equal(["English.lproj/"], Language.GetResourceFolders());
        Language.UseResourceLanguage = true;

        Assert.True(Language.SetLanguagePack(Language.RUVOD_JAPANESE));
        Assert.Equal(("0\t0\tおはよう", "買い物"), (Talk(), Language.TranslateText("買い物")));
    }

    /// <summary>What its list of pictures leaves out comes from the common one.</summary>
    [Fact]
    public void APackNamesOnlyPicturesOfItsOwn()
    {
        Language.SetLanguagePack("fr", Bytes(French + "#0,Bonjour"));
        using var pictures = new ResourceManager();
        pictures.Load(JarInflaterTests.Archive(("grp.inf", "a\nb\n7\tc"), ("fr/grp.inf", "1\tB")));
        Assert.Equal(["a", "B", "", "", "", "", "", "c"], pictures.list_[ResourceManager.RES_GROUP]);
        Assert.True(Language.UseResourceLanguage);
    }

    /// <summary>Text 4 by a formula; text 3 is "Ascenseur 1", text 2 is empty.</summary>
    [Theory]
    [InlineData("=#00003", "Ascenseur 1")]
    [InlineData("=MID(#00003,1,-1)&'2'", "Ascenseur 2")]
    [InlineData(" = mid( #3 , -1 )", "1")]
    [InlineData("=MID(#3,2,3)", "sce")]
    [InlineData("=MID(#2,1,-3)&'ed'", "Shopped")]    // of the English text, as long as there is no other
    [InlineData("=2", "=2")]
    [InlineData("=#2", "Lift 2")]
    public void ATextMayBeMadeOfOthers(string formula, string shown)
    {
        Assert.True(Language.SetLanguagePack("fr", Bytes($"{French}#4,{formula}\n#3,Ascenseur 1")));
        Assert.Equal(shown, Language.TranslateText("ﾘﾌﾄ2"));
    }

    public static TheoryData<string, int?> Damaged => new()
    {
        { French + "#3,A\nno comma", 6 },
        { French + "#3,A\n#999,B", 6 },
        { French + "#4,=#5", 5 },
        { French + "#4,=#3\n#3,=#4", 6 },
        { French + "#4,=MID(#3,1,99)", 5 },
        { French + "#4,=MID(#3)", 5 },
        { French + "#4,= see #3", 5 },
        { French + "#0,Bonjour|Salut", 5 },
        { French + "#0,Bonjour\tSalut", 5 },
        { "", null },
        { "\u0089PNG\r\n\u001a\n\0\0\0\rIHDR", 1 },
    };

    [Theory]
    [MemberData(nameof(Damaged))]
    public void ADamagedPackLeavesTheOldLanguageWhole(string pack, int? line)
    {
        Language.SetLanguagePack("fr", Bytes(French + "#0,Bonjour\n#3,Ascenseur"), save: true);
        string talk = Talk();

        Assert.False(Language.SetLanguagePack("other", Bytes(pack), save: true));

        var message = Assert.Single(program.Asked);
        if (line != null) Assert.Contains($"{line}", message.Text);
        Assert.Equal(("fr", "fr-FR", talk, "Ascenseur"), (Language.langPackFile_, Language.GetLanguageCode(), Talk(), Language.TranslateText("ﾘﾌﾄ1")));
        Assert.Equal("fr", Language.GetCustomLanguagePackLocation());
    }
}
