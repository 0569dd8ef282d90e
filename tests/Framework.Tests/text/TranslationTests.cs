namespace Brenquist.Framework.Tests.text;

public sealed class TranslationTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();

    public TranslationTests()
    {
        Language.SetLanguagePack(Language.RUVOD_ENGLISH, save: false);
        Language.SetTextTable(
        [
            ["<co=0070FF>青い</co>鳥", "<co=0070ff>Blue</co> bird"], ["一行目\n二行目", "One\nTwo"], ["<po=c>中央", "<po=c>Centre"],
            ["<0>さんは<1>です", "<0> is <1>"], ["社長", "The boss"], ["前\\t後", "Before\\tAfter"], ["damaged row"], [],
        ]);
    }

    public void Dispose()
    {
        Language.SetTextTable(null);
        program.Dispose();
    }

    [Theory]
    [InlineData("社長", "The boss")]
    [InlineData("<co=0,112,255>青い</co>鳥", "<co=0070ff>Blue</co> bird")]
    [InlineData("<co=0070ff>青い</co>鳥", "<co=0070ff>Blue</co> bird")]
    [InlineData("一行目<br>二行目", "One\nTwo")]
    [InlineData("<po=rb>中央", "<po=rb>Centre")]
    [InlineData("社長</co>", "The boss</co>")]
    [InlineData("社長\t売り切れ\tx", "The boss\tSold out\tx")]
    [InlineData("前\t後", "Before\tAfter")]
    [InlineData(" 社長 \t　値　", "The boss\t　値　")]
    [InlineData("nobody knows this", "nobody knows this")]
    [InlineData("a\\b", "a¥b")]
    public void TextsAreFoundHoweverTheyAreWritten(string text, string shown) => Assert.Equal(shown, Language.TranslateText(text));

    [Fact]
    public void PlacesAreFilledWithTranslatedParts() => Assert.Equal("The boss is Sold out", Language.LT("<0>さんは<1>です", "社長\t売り切れ"));

    /// <summary>In all languages, and before the framework's own.</summary>
    [Fact]
    public void TheGamesLabelsAreFoundInTexts()
    {
        Language.SetSoftLabelTable([["屋上", "Roof"], ["戻る", "Leave"]]);
        Assert.Equal(["Roof", "Leave", "Finish"], new[] { "屋上", "戻る", "終了" }.Select(text => Language.TranslateText(text)!));
        Language.SetSoftLabelTable(null);
    }

    [Fact]
    public void TheChoiceIsKept()
    {
        Assert.Equal("en-US", Language.GetLanguageCode());
        Language.SetLanguagePack(Language.RUVOD_JAPANESE, save: true);
        Assert.Equal("売り切れ", Language.TranslateText("売り切れ"));
        Language.InitStaticFields();
        Assert.True(Language.Japanese());
        Assert.False(Language.SetLanguagePack("*Klingon", save: true));
    }

    [Fact]
    public void AShownTextCostsNothing()
    {
        Language.TranslateText("社長");
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++) Language.TranslateText("社長");
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
