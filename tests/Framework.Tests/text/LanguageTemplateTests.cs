using System.Text;

namespace Brenquist.Framework.Tests.text;

/// <summary>Tables for translators: what stands in them, and how they are kept short.</summary>
public sealed class LanguageTemplateTests : IDisposable
{
    const string Japanese = "0,talk,0-2,こんにちは\n,,,さようなら\n1,text,0-1,<po=c></po>\n,,,x\n2,text,1-1,リフト1\n3,text,2-1,リフト2\n4,lib.language,0-1,売り切れ";
    const string English = "0,talk,0-2,Good \"morning\"\n,,,Bye\n1,text,0-1,<po=c></po>\n,,,x\n2,text,1-1,Lift 1\n3,text,2-1,Lift 2\n4,lib.language,0-1,<po=c>Sold out</po>";

    readonly bool debug = Config.DEBUG, editor = Config.VAVOZ_EDITOR;
    readonly host.Program program;

    public LanguageTemplateTests() => program = new host.Program("ja-JP", null,
        ("language_pack_template_ja.txt", Bytes(Japanese)), ("language_pack_template_en.txt", Bytes(English)),
        ("RuvodLibrary.resource.langpack.bytes", JarInflaterTests.Archive(("ja.csv", "4,\"売り切れ\""), ("en.csv", "4,\"Sold out\""), ("pt.csv", "4,\"Esgotado\""), ("zh-tw.csv", "4,售完"))),
        ("language.dat", JarInflaterTests.Archive(
            ("old/language_pack_template_ja.txt", "7,talk,5-5,こんにちは\n,,,さようなら\n8,text,0-0,リフト1"), ("old/pack_xx.csv", "@title,Old\n@language,ja\n@author,Jo\n#7,Hi\n,Later\n#8,=#7"),
            ("old/en.csv", "@language,en-US")))).Translated().Begin();

    static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);

    public void Dispose()
    {
        (Config.DEBUG, Config.VAVOZ_EDITOR) = (debug, editor);
        program.Dispose();
    }

    static string Head(string title, string code, string author) => $"""
        "@title","{title}"
        "@language","{code}"
        "@scale","auto"
        "@appli","{Config.PID} - Do not change"
        "@version","0.05 - Do not change"
        "@author","{author}"

        """;

    [Fact]
    public void ATableHoldsEachTextAndWhatIsLikeAnotherFollowsIt()
    {
        Language.MakeLangPackTemplate(false, 5, out string file, out string table);
        Assert.Equal("output_xx.csv", file);
        Assert.Equal(Head("Old", "ja", "Jo") + """
            "#00000","Good ""morning""
            """ + "\"\n" + """
            ,"Bye"
            "#00002","Lift 1"
            "#00003","=MID(#00002,1,-1)&'2'"
            "#00004","Sold out"
            """, table);
    }

    [Fact]
    public void WhatOlderPacksHaveTranslatedIsSetApart()
    {
        Language.MakeLangPackTemplate(true, 5, out _, out string table, out string? copy, separate: true);
        Assert.DoesNotContain("#00000", table);
        Assert.Contains("\"#00002\",\"リフト1\"", table);
        Assert.Equal(Head("Old", "ja", "Jo") + "\"#00000\",\"Hi\"\n,\"Later\"", copy);
    }

    [Fact]
    public void ATableThatIsWorkedOnKeepsWhatItHas()
    {
        Config.DEBUG = true;
        Assert.True(Language.SetLanguagePack("/fr", Bytes("@title,Français\n@language,pt-br\n@author,Marie\n@scale,85\n#0,Bonjour\n#2,Ascenseur\n#3,\"Ascenseur \"\"2\"\"\"")));
        Language.MakeLangPackTemplate(false, 224, out _, out string table);
        Assert.Contains("\"#00000\",\"Bonjour\"\n\"#00002\",\"Ascenseur\"\n\"#00003\",\"Ascenseur \"\"2\"\"\"\n\"#00004\",\"Sold out\"", table);
        Assert.Contains("\"@scale\",\"85%\"", table);
        Assert.Contains("\"@version\",\"2.24 - Do not change\"", table);
    }

    [Theory]
    [InlineData("pt-BR", true, "売り切れ", "Esgotado")]
    [InlineData("zh", false, "Sold out", "售完")]
    [InlineData("fr", true, null, null)]
    public void TheFrameworksTextsAreKnownInSomeLanguages(string code, bool japanese, string? source, string? translation)
    {
        var pack = Language.GetBuiltInLanguagePack(code, japanese);
        Assert.Equal(source == null ? [] : [(source, translation!)], pack.Select(pair => (pair.Key, pair.Value)));
    }

    [Theory]
    [InlineData("Lift 12", "Lift ", "12")]
    [InlineData("A+-Ⅳ", "A", "+-Ⅳ")]
    [InlineData("12", "", "12")]
    [InlineData("Lift", "Lift", "")]
    public void NumbersAtTheEndAreNoWords(string text, string stem, string footer)
    {
        var name = new Language.NameElement("1", text);
        Assert.Equal((stem, footer, text), (name.Text, name.Footer, name.ToString()));
    }
}
