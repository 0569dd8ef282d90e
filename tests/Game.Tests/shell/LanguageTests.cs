namespace Brenquist.Game.Tests.shell;

public sealed class LanguageTests
{
    /// <summary>Whoever has chosen a language that he can't read finds his own on top.</summary>
    [Theory]
    [InlineData("ja-JP", Language.RUVOD_ENGLISH, "日本語", "English")]
    [InlineData("en-US", Language.RUVOD_JAPANESE, "English", "日本語")]
    public void The_list_begins_with_the_language_of_the_computer(string locale, string chosen, params string[] names)
    {
        using var game = new GameProgram(locale);
        Language.SetLanguagePack(chosen, save: false);
        FormManager.GetInstance().Push(new LanguageForm());
        game.Frames(2);
        Assert.Equal(names, Assert.Single(game.Asked).Captions);
        Assert.NotEqual(chosen, Language.langPackFile_);    // the first answer
    }
}
