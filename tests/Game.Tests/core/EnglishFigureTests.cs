namespace Brenquist.Game.Tests.core;

public class EnglishFigureTests
{
    /// <summary>The sign before the sum, commas in it, and the mark for thousands behind it.</summary>
    [Theory]
    [InlineData(12, "91 100 108 116")]
    [InlineData(-12, "81 90 100 108 116")]
    [InlineData(1234, "91 100 108 111 119 127 135")]
    public void Yen(long value, string places)
    {
        using var game = new GameProgram("en-US");
        game.Data.sysSave_.ints[AppData.SYSSAVEI_CURRENCY] = 0;
        var drawn = game.Draw(g => game.Data.DrawMoneyNumImage(g, AppData.RESCOM2_SEB_NUMBER00, value, 100, 0));
        Assert.Equal(places, string.Join(' ', drawn.Select(mark => mark.X).Order()));
    }

    /// <summary>It counts up on a card that writes the unit itself.</summary>
    [Theory]
    [InlineData(0, "56 65 73 76 84 92")]
    [InlineData(1, "55 65 73 76 84 92")]
    public void APriceHasTheSignOfItsCurrency(int currency, string places)
    {
        using var game = new GameProgram("en-US");
        game.Data.sysSave_.ints[AppData.SYSSAVEI_CURRENCY] = currency;
        var drawn = game.Draw(g => game.Data.DrawPrice(g, AppData.RESCOM2_SEB_NUMBER00, 1234, 100, 0));
        Assert.Equal(places, string.Join(' ', drawn.Select(mark => mark.X).Order()));
    }
}
