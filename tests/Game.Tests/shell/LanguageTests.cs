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

    /// <summary>The last row asks for a file. One that isn't there is told, and the list comes back.</summary>
    [Fact]
    public void APackIsLoadedFromAFile()
    {
        using var game = new GameProgram("en-US");
        string file = Path.GetTempFileName();
        File.WriteAllText(file, "@title,Français\n@language,fr\n@author,Marie\n#0,Couloir");
        Queue<PanelAnswer> answers = new([new(2), new(0, file + "?"), new(0), new(2), new(0, file), new(-1), new(2), new(-1)]);
        game.Machine.Device.Answer = request =>
        {
            game.Asked.Add(request);
            return answers.Dequeue();
        };
        FormManager.GetInstance().Push(new LanguageForm());
        game.Frames(6);
        Assert.Equal((file, "fr", 5), (Language.GetLanguagePackFile(), Language.GetLanguageCode(), game.Asked.Count));
        Assert.Equal(file + "?", game.Asked[4].Text);    // the name that led nowhere, to be mended
        File.Delete(file);

        FormManager.GetInstance().Push(new LanguageForm());
        game.Frames(3);
        Assert.Equal(["English", "日本語", "Français@Marie", "Load a language pack…"], game.Asked[^1].Captions);
    }
}
