using System.Text;

namespace Brenquist.Game.Tests.shell;

public sealed class LanguageTests
{
    /// <summary>Whoever has chosen a language that he can't read finds his own on top.</summary>
    [Theory]
    [InlineData("ja-JP", Language.RUVOD_ENGLISH, "日本語", "English", "Load a language pack…")]
    [InlineData("en-US", Language.RUVOD_JAPANESE, "English", "日本語", "言語パックを読み込む…")]
    public void TheListBeginsWithTheLanguageOfTheComputer(string locale, string chosen, params string[] names)
    {
        using var game = new GameProgram(locale);
        Language.SetLanguagePack(chosen, save: false);
        FormManager.GetInstance().Push(new LanguageForm());
        game.Frames(3);
        Assert.Equal(names, Assert.Single(game.Asked).Captions);
        Assert.NotEqual(chosen, Language.GetLanguagePackFile());    // the first answer
    }

    /// <summary>Who was told that his language can't be read may choose the one that he hears instead, and isn't told again.</summary>
    [Fact]
    public void TheLanguageThatIsSpokenCanBeChosen()
    {
        using var game = new GameProgram("en-US");
        FormManager.GetInstance().Push(new LanguageForm());
        game.Frames(3);
        Assert.Equal((Language.RUVOD_ENGLISH, Language.RUVOD_ENGLISH), (Language.GetLanguagePackFile(), PlayerPrefs.GetString("_language_pack")));
    }

    /// <summary>The last row asks for a file. One that isn't there is told, and the list comes back.</summary>
    [Fact]
    public void APackIsLoadedFromAFile()
    {
        using var game = new GameProgram("en-US");
        string file = Path.GetTempFileName();
        File.WriteAllText(file, "@title,Français\n@language,fr\n@author,Marie\n#0,Couloir");
        Queue<PanelAnswer> answers = new([new(2), new(0, "\""), new(0), new(2), new(0, file + "?"), new(0), new(2), new(0, file), new(-1), new(2), new(-1)]);
        game.Machine.Device.Answer = request =>
        {
            game.Asked.Add(request);
            return answers.Dequeue();
        };
        FormManager.GetInstance().Push(new LanguageForm());
        game.Frames(9);
        Assert.Equal((file, "fr", 8), (Language.GetLanguagePackFile(), Language.GetLanguageCode(), game.Asked.Count));
        Assert.Equal(file + "?", game.Asked[7].Text);    // the name that led nowhere, to be mended
        File.Delete(file);

        FormManager.GetInstance().Push(new LanguageForm());
        game.Frames(3);
        Assert.Equal(["English", "日本語", "Français@Marie", "Load a language pack…"], game.Asked[^1].Captions);
    }

    /// <summary>A translator may leave any text without words.</summary>
    [Fact]
    public void EmptyTextsAreTexts()
    {
        using var game = new GameProgram("en-US");
        Language.ReadTemplate(Language.ReadText(Storage.Read(Storage.MEDIA_RESOURCE, false, "language_pack_template_en.txt")!), out var records);
        var rows = records.OfType<Language.LangPackRecord>().SelectMany(record => record.From.Select((_, page) => page == 0 ? $"#{record.Id}," : ","));
        Assert.True(Language.SetLanguagePack("/empty.csv", Encoding.UTF8.GetBytes("@language,fr\n" + string.Join('\n', rows))));
        game.LoadTables();
        for (int i = 0; i < AppData.talks_.Length; i++) SubForm.MakeTalkForm(i, null);
        for (int i = 0; i < game.Data.newsTexts_.Length; i++) SubForm.MakeNews(i, null);
        foreach (string message in game.Data.eventMsgs_) SubForm.MakeEvent(message, null);
        Assert.Equal(("", "", ""), (game.Data.customer[1].name_, game.Data.newsTitles_[0], game.Data.manualTexts_[0]));
    }

    /// <summary>Nobody wants to turn the page for a last word. Those about money are longer, and written in the code.</summary>
    [Theory]
    [InlineData("en-US")]
    [InlineData("ja-JP")]
    public void AnArticleFitsOnItsPage(string locale)
    {
        using var game = new GameProgram(locale);
        game.LoadTables();
        Assert.Empty(game.Data.newsTitles_.Where((title, i) => title != "―" && SubForm.MakeNews(i, null).pagesNum_ > 1));
    }

    /// <summary>One may bring pictures of its own, and these be damaged: the game goes back to its own language, and says so.</summary>
    [Fact]
    public void ALanguageThatCantBeLoadedIsLeft()
    {
        var assets = Directory.CreateTempSubdirectory("brenquist");
        Folders.Copy(Path.Combine(AppContext.BaseDirectory, "Data"), assets.FullName);
        File.WriteAllText(Path.Combine(assets.CreateSubdirectory("fr").FullName, "area.dat"), "damaged");
        using (var game = new GameProgram("en-US", change: options => options with { AssetFolder = assets.FullName }))
        {
            Assert.True(Language.SetLanguagePack("/fr.csv", Encoding.UTF8.GetBytes("@language,fr\n#0,Couloir"), save: true));
            FormManager.GetInstance().ChangeCurrentForm(game.Data.frmBoot_);
            Waiting.Until(() => FormManager.GetInstance().GetTopForm() is TitleForm, game.Machine.Step);
            Assert.Contains("The texts of this language can't be read.", Assert.Single(game.Asked).Text);
            Assert.Equal((Language.RUVOD_ENGLISH, false), (Language.GetLanguagePackFile(), PlayerPrefs.HasKey("_language_pack")));
        }
        assets.Delete(recursive: true);
    }

    /// <summary>A developer may look at the game as in another country, and have it translated for that.</summary>
    [Theory]
    [InlineData("de-de", true, "ドイツ語")]
    [InlineData("de-DE", false, "ドイツ語")]
    [InlineData("nl-NL", true, "日本語")]
    [InlineData("nl-NL", false, "English")]
    public void ATableForAnEmulatedLanguageIsNamedInJapanese(string code, bool japanese, string title)
    {
        using var game = new GameProgram(code, change: options => options with { Developer = new Dictionary<string, string> { ["LANGUAGE_EMULATION"] = code } });
        Language.MakeLangPackTemplate(japanese, 5, out string file, out string table);
        Assert.StartsWith($"\"@title\",\"{title}\"\n\"@language\",\"{code}\"", table);
        Assert.EndsWith($"_{code[..2]}.csv", file);
    }
}
