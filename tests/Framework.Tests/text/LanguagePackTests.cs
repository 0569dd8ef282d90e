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

    host.Program program;

    public LanguagePackTests() => program = Start("ja-JP");

    static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);

    static host.Program Start(string locale, params (string Name, string Text)[] packs) => Start(locale, null, packs);

    /// <param name="files">The player's, for a second start.</param>
    static host.Program Start(string locale, DirectoryInfo? files, params (string Name, string Text)[] packs) => new host.Program(files, locale, null,
        ("language_pack_template_en.txt", Bytes(Template)),
        ("language_pack_template_ja.txt", Bytes(Template)),
        ("language_pack_format.txt", Bytes("talk,124,9\n\ndamaged\ntext,10,9\n")),
        ("language.dat", JarInflaterTests.Archive(packs)),
        ("RuvodLibrary.resource.langpack.bytes", JarInflaterTests.Archive(("ja.csv", "1,\"ﾊｲｽｺｱ\""), ("en.csv", "1,\"High score\""))),
        ("xls.dat", JarInflaterTests.Archive(
            ("talk.txt", "0\t0\tおはよう"), ("English.lproj/talk.txt", "0\t0\tGood morning\tBye|1\t0\t<po=c>Say \"Hi\"</po>|2\t0\tNew"),
            ("English.lproj/text.txt", "買い物\tShopping\nﾘﾌﾄ1\tLift 1\nﾘﾌﾄ2\tLift 2\nﾊｲｽｺｱ\tBest")))).Translated().Begin();

    void Restart(string locale, params (string Name, string Text)[] packs)
    {
        program.Dispose();
        program = Start(locale, packs);
    }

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

    public static TheoryData<Encoding> MarkedEncodings => [new UTF8Encoding(true), Encoding.Unicode, Encoding.BigEndianUnicode, Encoding.UTF32, new UTF32Encoding(bigEndian: true, byteOrderMark: true)];

    /// <summary>As programs for tables save it.</summary>
    [Theory]
    [MemberData(nameof(MarkedEncodings))]
    public void ATablesMarkTellsItsEncoding(Encoding encoding)
    {
        byte[] table = [.. encoding.Preamble, .. encoding.GetBytes("@title,Français\r\n@language,fr\r\n#3,Élévateur")];
        Assert.Equal(("Français", "fr"), Language.GetLanguagePackInfo(table) is var info ? (info.Title, info.Code) : default);
        Assert.True(Language.SetLanguagePack("fr", table));
        Assert.Equal(("Français", "Élévateur"), (Language.Pack!.Title, Language.TranslateText("ﾘﾌﾄ1")));
    }

    /// <summary>As programs for tables save it where numbers have a decimal comma, in the encoding that Windows has for French.</summary>
    [Theory]
    [InlineData("@title;Français\r\n@language;fr\r\n#3;\"Déjà \"\"là\"\", ou; non\"")]
    [InlineData("\"@title,\"\"Français\"\"\"\r\n\"@language,\"\"fr\"\"\"\r\n\"#3,\"\"Déjà \"\"\"\"là\"\"\"\", ou; non\"\"\"")]    // they took each line for a single cell
    [InlineData("\"@title,\"\"Français\"\"\";\r\n\"@language,\"\"fr\"\"\";\r\n\"#3,\"\"Déjà \"\"\"\"là\"\"\"\", ou\";\" non\"\"\"")]    // and cut the text
    [InlineData("\"@title\"\",\"\"Français\";\r\n\"@language\"\",\"\"fr\";\r\n\"#3\"\",\"\"Déjà \"\"là\"\", ou; non\";")]    // or took only the outer quotes
    [InlineData("\"@title\"\";\"\"Français\"\r\n\"@language\"\";\"\"fr\"\r\n\"#3\"\";\"\"Déjà \"\"là\"\", ou; non\"")]    // also where they were to cut at commas
    [InlineData("@title;Français;;\r\n@language;fr;;\r\n#3;\"Déjà \"\"là\"\", ou; non\";;\r\n;;\r\n;;\r\n")]    // with cells that are empty again
    [InlineData("@title\tFrançais\r\n@language\tfr\r\n#3\t\"Déjà \"\"là\"\", ou; non\"")]
    [InlineData("@title;Français\r@language;fr\r#3;\"Déjà \"\"là\"\", ou; non\"\r\n")]    // with line ends of older Macs, and another that was added later
    public void CellsMayBePartedByOtherSigns(string table)
    {
        byte[] data = Encoding.Latin1.GetBytes(table);
        Assert.Equal(("Français", "fr"), Language.GetLanguagePackInfo(data) is var info ? (info.Title, info.Code) : default);
        Assert.True(Language.SetLanguagePack("fr", data));
        Assert.Equal("Déjà \"là\", ou; non", Language.TranslateText("ﾘﾌﾄ1"));
    }

    /// <summary>Windows has another encoding for Italian, but not there.</summary>
    [Fact]
    public void AJapaneseComputerMaySaveAnyLanguage()
    {
        Assert.True(Language.SetLanguagePack("it", Encodings.Windows932.GetBytes("@title,Italiano\r\n@language,it\r\n#3,Ascensore ― 1…")));
        Assert.Equal("Ascensore ― 1…", Language.TranslateText("ﾘﾌﾄ1"));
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
    [InlineData("=#6", "Escalier")]    // the game no longer has it
    public void ATextMayBeMadeOfOthers(string formula, string shown)
    {
        Assert.True(Language.SetLanguagePack("fr", Bytes($"{French}#4,{formula}\n#3,Ascenseur 1\n#6,Escalier")));
        Assert.Equal(shown, Language.TranslateText("ﾘﾌﾄ2"));
    }

    public static TheoryData<string, int?> Damaged => new()
    {
        { French + "#3,A\nno comma", 6 },
        { French + "#3,A\n#999,B", 6 },
        { French + "#4,=#5", 5 },
        { French + "#4,=#3\n#3,=#4", 6 },
        { French + "#4,=#6\n#6,=#5", 6 },
        { French + "#4,=MID(#3,1,99)", 5 },
        { French + "#4,=MID(#3)", 5 },
        { French + "#4,= see #3", 5 },
        { French + "#4," + new string('x', 3000) + "\n#3,=MID(#4,1)&MID(#4,1)", 6 },
        { French + "#0,Bonjour|Salut", 5 },
        { French + "#0,Bonjour\tSalut", 5 },
        { French + "#3,A\n,B", 5 },
        { French + "#3,\uE000\uE001", null },
        { "", null },
        { "\u0089PNG\r\n\u001a\n\0\0\0\rIHDR", 1 },
    };

    /// <summary>The player's own pack, and one that came with the program.</summary>
    [Theory]
    [MemberData(nameof(Damaged))]
    public void ADamagedPackLeavesTheOldLanguageWhole(string pack, int? line)
    {
        Restart("ja-JP", ("bad.csv", pack));
        Language.SetLanguagePack("fr", Bytes(French + "#0,Bonjour\n#3,Ascenseur"), save: true);
        string talk = Talk();
        foreach (bool own in new[] { true, false })
        {
            program.Asked.Clear();
            Assert.False(own ? Language.SetLanguagePack("other", Bytes(pack), save: true) : Language.SetLanguagePack("bad.csv", save: true));
            Assert.Contains($"{line}", Assert.Single(program.Asked).Text);
            Assert.Equal(("fr", "fr-FR", talk, "Ascenseur"), (Language.GetLanguagePackFile(), Language.GetLanguageCode(), Talk(), Language.TranslateText("ﾘﾌﾄ1")));
            Assert.Equal("fr", Language.GetCustomLanguagePackLocation());
        }
    }

    /// <summary>Whatever letters their names have, and however many there are for one language.</summary>
    [Fact]
    public void PackagedTablesAreKnownByAnyName()
    {
        Restart("fr-FR", ("français (1).csv", "@title,Français\n@language,fr\n#3,A"), ("b(cpy).csv", "@title,Français\n@language,fr\n#2,B"), ("c(cpy).csv", "@title,Français\n@language,fr\n#4,C"));
        Assert.Equal(["A", "B", "C"], new[] { "ﾘﾌﾄ1", "買い物", "ﾘﾌﾄ2" }.Select(text => Language.TranslateText(text)!));
    }

    /// <summary>What its translator left out, but the framework knows.</summary>
    [Fact]
    public void ChineseAndKoreanHaveSomeTextsOfTheirOwn()
    {
        Assert.True(Language.SetLanguagePack("/tw", Bytes("@language,zh-TW\n#7,留言")));
        Assert.Equal(["付費", "留言", "Sold out", "最高得分"], new[] { "有償", "ﾒｯｾｰｼﾞ", "売り切れ", "ﾊｲｽｺｱ" }.Select(text => Language.TranslateText(text)!));
    }

    [Fact]
    public void AnEnglishTableKeepsTheGamesOtherWords()
    {
        Assert.True(Language.SetLanguagePack("/gb", Bytes("@language,en-GB\n#4,Best lift")));
        Assert.Equal(["Best lift", "Best"], new[] { "ﾘﾌﾄ2", "ﾊｲｽｺｱ" }.Select(text => Language.TranslateText(text)!));
    }

    /// <summary>Lines end at "|", segments at a tab; "a" stands for a record of one segment, "ab" of two.</summary>
    [Theory]
    [InlineData("k\ta\tz", "0-1", 1, "x", "k\tx\tz")]
    [InlineData("k\ta\tb\tz", "0-1", 2, "x", "k\tx\tz")]
    [InlineData("\ta\t", "0-1", 1, "x,y", "\tx\ty\t")]
    [InlineData("a\\\tb\tc", "0-1", 1, "x", "a\\\tb\tx")]
    [InlineData("k||a|", "2-0", 1, "x", "k||x|")]
    [InlineData("k\ta", "0-1", 1, "", "k\ta")]
    [InlineData("k\ta", "0-1", 2, "x", "k\ta")]    // there is no such place
    [InlineData("k", "5-0", 1, "x", "k")]
    public void TextsStandWhereTheirSourcesStood(string file, string place, int segments, string translation, string expected)
    {
        var record = new Language.LangPackRecord(0, "talk", "a") { To = [.. translation.Split(',', StringSplitOptions.RemoveEmptyEntries)] };
        for (int i = 1; i < segments; i++) record.From.Add("b");
        int line = place[0] - '0';
        var places = new List<Language.RecordPosition>?[line + 1];
        places[line] = [new(line, place[2] - '0', record)];
        string[] lines = file.Split('|');
        Language.Translate(lines, places, new("talk", '|', '\t'));
        Assert.Equal(expected, string.Join('|', lines));
    }

    [Theory]
    [InlineData("fr-CA", "fr.csv", "fr")]
    [InlineData("zh-HK", "tw.csv", "zh-TW")]
    [InlineData("zh-SG", "tw.csv", "zh-TW")]
    [InlineData("de-DE", Language.RUVOD_ENGLISH, "en-US")]
    [InlineData("ja-JP", Language.RUVOD_JAPANESE, "ja-JP")]
    public void TheComputersLanguageIsSpokenAtTheFirstStart(string locale, string file, string code)
    {
        Restart(locale, ("fr.csv", "@title,Français\n@language,fr\n#3,A"), ("fr(cpy).csv", "@title,Français\n@language,fr\n#2,B\n#3,B"),
            ("tw.csv", "@title,x\n@language,zh-TW\n#3,上"), ("broken.csv", "\u0089PNG"), ("config.inf", "[config]\nbroken"));
        Assert.Equal((file == "fr.csv" ? "fr.csv,fr(cpy).csv" : file, code), (Language.GetLanguagePackFile(), Language.GetLanguageCode()));
        Assert.Equal(4, Language.GetSystemLanguagePackFiles().Count);
        if (code == "fr") Assert.Equal(("A", "B"), (Language.TranslateText("ﾘﾌﾄ1"), Language.TranslateText("買い物")));
    }

    [Fact]
    public void WithoutAnyLanguageToChooseTheGameSpeaksAllTheSame()
    {
        Restart("fr-FR", ("fr.csv", "@title,Français\n@language,fr\n#3,A"), ("config.inf", "[global settings]\nflag=disable"));
        Assert.Equal((Language.RUVOD_ENGLISH, 0, false), (Language.GetLanguagePackFile(), Language.GetSystemLanguagePackFiles().Count, Language.IsLanguageSwitch()));
    }

    /// <summary>The computer's language has a pack that can't be read: the game says so, and speaks English.</summary>
    [Fact]
    public void ADamagedPackagedPackDoesntKeepTheGameFromStarting()
    {
        Restart("fr-FR", ("fr.csv", "@title,Français\n@language,fr\n#999999,A"));
        Assert.Equal((Language.RUVOD_ENGLISH, "Shopping"), (Language.GetLanguagePackFile(), Language.TranslateText("買い物")));
        Assert.Contains("Line 3", Assert.Single(program.Asked).Text);
        Assert.False(Language.SetLanguagePack("fr.csv", save: true));
        Assert.Equal(2, program.Asked.Count);
    }

    /// <summary>At the next start the player's own pack is gone: that is told once, and the computer's language is spoken.</summary>
    [Fact]
    public void APackThatIsGoneIsForgotten()
    {
        var folder = Directory.CreateTempSubdirectory("brenquist");
        Assert.Equal(("/my.csv", 0), Run(() => Language.SetLanguagePack("/my.csv", Bytes("@language,de\n#3,Aufzug"), save: true)));
        string copy = Directory.GetFiles(folder.FullName, "_custom_lang_pack.csv", SearchOption.AllDirectories).Single();
        using (File.Open(copy, FileMode.Open, FileAccess.ReadWrite, FileShare.None)) Assert.Equal(("fr.csv", 1), Run());    // another program holds it
        Assert.Equal(("/my.csv", 0), Run());
        File.Delete(copy);
        Assert.Equal(("fr.csv", 1), Run());
        Assert.Equal(("fr.csv", 0), Run());
        folder.Delete(recursive: true);

        (string, int) Run(Action? action = null)
        {
            program.Dispose();
            program = Start("fr-FR", folder, ("fr.csv", "@title,Français\n@language,fr\n#3,A"));
            action?.Invoke();
            return (Language.GetLanguagePackFile(), program.Asked.Count);
        }
    }

    /// <summary>A slip of the pen mustn't leave a game that can't be read, or that ends at each start.</summary>
    [Theory]
    [InlineData("150", 150)]
    [InlineData("8", 100)]
    [InlineData("850000", 100)]
    public void APacksLettersCanBeRead(string scale, int expected)
    {
        Assert.True(Language.SetLanguagePack("/fr", Bytes($"@scale,{scale}\n#3,A")));
        Assert.Equal(expected, Language.Pack!.Scale);
    }

    [Theory]
    [InlineData("/home/jo/my.csv", "@title,Français\n@author,Jo\n#3,A", "Français@Jo")]
    [InlineData("/home/jo/my.csv", "@author,Jo\n#3,A", "@Jo")]
    [InlineData("/home/jo/my.csv", "#3,A", "my.csv")]
    [InlineData("http://attic/french/", "#3,A", "french")]
    public void AnOwnPackIsOfferedByAName(string location, string pack, string title)
    {
        Assert.True(Language.SetLanguagePack(location, Bytes(pack), save: true));
        Assert.Equal(title, Assert.Single(Language.OwnPack()).Title);
    }

    /// <summary>The language is there, but not the game's texts in it.</summary>
    [Fact]
    public void WithoutTextsTheOldLanguageStays()
    {
        program.Dispose();
        byte[] texts = JarInflaterTests.Archive(("text.txt", "店\tShop"));
        program = new host.Program("ja-JP", null, ("xls.dat", texts[..^1])).Translated().Quietly().Begin();
        Assert.False(Language.SetLanguagePack(Language.RUVOD_ENGLISH, save: true));
        Assert.True(Language.Japanese());
        Assert.Single(program.Asked);
        Assert.False(PlayerPrefs.HasKey("_language_pack"));
    }
}
