namespace Brenquist.Game.Tests.core;

public class EnglishFigureTests
{
    /// <summary>The sign before the sum, and the mark for thousands behind it; a second mark is empty in English.</summary>
    [Theory]
    [InlineData(12, "91 100 108 119 128")]
    [InlineData(-12, "81 90 100 108 119 128")]
    public void Yen(long value, string places)
    {
        using var game = new GameProgram("en-US");
        game.Data.sysSave_.ints[AppData.SYSSAVEI_CURRENCY] = 0;
        var drawn = game.Draw(g => game.Data.DrawMoneyNumImage(g, AppData.RESCOM2_SEB_NUMBER00, value, 100, 0));
        Assert.Equal(places, string.Join(' ', drawn.Select(mark => mark.X).Order()));
    }
}
