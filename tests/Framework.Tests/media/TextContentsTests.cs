namespace Brenquist.Framework.Tests.media;

public sealed class TextContentsTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();

    public void Dispose() => program.Dispose();

    [Fact]
    public void WhatIsNotGivenIsRemembered()
    {
        TextContents text = "shop";
        Assert.True(text == "shop");
        Assert.True(text.IsSizeDefault);
        Assert.True(text.IsColorDefault);
        Assert.True(text.IsStyleDefault);
        text.FontSize = 20;
        Assert.Equal((false, true, true), (text.IsSizeDefault, text.IsColorDefault, text.IsStyleDefault));
        text.Style = TextContents.Styles.Bold;
        text.Style = TextContents.Styles.Shadow;
        text.Style = (TextContents.Styles)7;
        Assert.Equal((false, true, 0x40000000), (text.IsBold, text.IsShadow, text.Color2));
    }

    /// <summary>A text that hangs from its top sinks by half a pixel a step.</summary>
    [Theory]
    [InlineData(Graphics.ANCHOR_LEFT | Graphics.ANCHOR_TOP, true)]
    [InlineData(Graphics.ANCHOR_LEFT | Graphics.ANCHOR_MIDDLE, false)]
    public void ATextShrinksUntilItFits(int anchor, bool sinks)
    {
        var font = new Font();
        font.SetSize(20, true);
        int wide = font.StringWidth("department");
        var list = new DrawList();
        var text = new TextContents("department", -1, 20) { WidthMax = wide / 2 };
        text.Draw(new Graphics(list, 400, 100), 10, 40, anchor);
        var drawn = list.Describe();
        Assert.InRange(drawn.Max(piece => piece.X + piece.Width) - 10, wide / 2 * 0.7f, wide / 2 + 1);
        if (sinks) Assert.All(drawn, piece => Assert.InRange(piece.Y, 44, 60));
    }
}
