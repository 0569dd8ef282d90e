using System.Text.RegularExpressions;

namespace Brenquist.Game.Tests.menus;

/// <summary>Japanese lines end where a phrase does.</summary>
public sealed class PhraseTests
{
    [Theory]
    [InlineData("道が必要です。通路でつなぎます。", "道が必要です。|通路でつなぎます。")]
    [InlineData("本日から仲間です。お客さまが増えますよ。", "本日から仲間です。|お客さまが増えますよ。")]
    [InlineData("得意な売り場の品質が上がります。", "得意な売り場の品質が|上がります。")]    // not "売り|場"
    [InlineData("いつもと同じ、この店に来ました。", "いつもと同じ、|この店に来ました。")]
    [InlineData("｢お客一覧｣には<co=1,2,3>三軒</co>が並びます。", "｢お客一覧｣には|<co=1,2,3>三軒</co>が並びます。")]
    [InlineData("人気が上がり、店が混みます。朝です。", "人気が上がり、|店が混みます。朝です。")]    // a clause stays whole while the lines suffice
    [InlineData("この町がすっかり気に入りました。", "この町がすっかり|気に入りました。")]
    [InlineData("お客さまがその店をめざします。", "お客さまが|その店をめざします。")]
    [InlineData("三番のかた。…すみません、くせで。", "三番のかた。|…すみません、くせで。")]
    [InlineData("分かりますか？ そうですよね。", "分かりますか？|そうですよね。")]
    [InlineData(" 空白で始まります。", " 空白で始まります。")]
    [InlineData("あわせて賞金4,500万円をいただきました。", "あわせて|賞金4,500万円を|いただきました。")]
    [InlineData("行列が町を一周し、先頭の方が最後尾に着きました。", "行列が町を一周し、|先頭の方が最後尾に|着きました。")]
    [InlineData("朝です。<br>鍵はこちら。", "朝です。|鍵はこちら。")]
    [InlineData("短い文です。", "短い文です。")]
    [InlineData("みんなまたあそびにきますからね。", "みんなまたあそびにきますからね。")]    // one phrase, longer than a line
    [InlineData("朝に開けて、夕方に閉めて、最後に帳簿を見ます。朝に開けて、夕方に閉めて、最後に帳簿を見ます。", "朝に開けて、夕方に閉めて、最後に帳簿を見ます。朝に開けて、夕方に閉めて、最後に帳簿を見ます。")]    // too much for three lines
    public void LinesBreakBetweenPhrases(string text, string lines) =>
        Assert.Equal(lines.Replace("|", "<br>", StringComparison.Ordinal), Phrases.Break(text, 11, 3));

    [Fact]
    public void NamesStayInOnePiece() =>
        Assert.Equal("決めました。<br>あおぞらﾃﾞﾊﾟｰﾄの<br>常連になります。", Phrases.Break("決めました。あおぞらﾃﾞﾊﾟｰﾄの常連になります。", 11, 4, "B1F\tあおぞらﾃﾞﾊﾟｰﾄ"));
}

public sealed class TalkPhraseTests : PlayedPages
{
    /// <summary>In a store with the name that the game proposes.</summary>
    [Fact]
    public void NoTalkIsTooLongForWholeWords()
    {
        const string names = "あおぞらﾃﾞﾊﾟｰﾄ\t1\t公園";
        const int width = 14, lines = 4;
        string[] torn = [.. AppData.talks_.SelectMany(talk => Page.Filled(talk, names).Split('\t')[2..])
            .Where(page => !page.Contains("<br>") && Phrases.Break(page, width, lines, names) == page && Regex.Replace(page, "<.*?>", "").Length > width)];
        Assert.Equal([], torn);
    }

    /// <summary>It is stored with a mark that no text shows.</summary>
    [Fact]
    public void ANameThatThePlayerTypedStaysInOnePieceToo()
    {
        const string typed = "さくら百貨店\b", talk = "決めました。<0>の常連になります。理由？ ベーカリーです。ほかに理由がいりますか。";
        Assert.StartsWith("決めました。さくら百貨店の<br>", Page.InPhrases(Page.Filled(talk, typed), 14, 4, typed));
    }
}
