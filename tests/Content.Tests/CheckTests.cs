using Brenquist.ContentBuilder;
using Brenquist.ContentBuilder.Checks;
using Brenquist.ContentBuilder.Packing;

namespace Brenquist.Content.Tests;

public sealed class CheckTests : IDisposable
{
    readonly string copy = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(copy, recursive: true);

    [Fact]
    public void TheContentKeepsEveryRule() => Assert.Empty(ContentCheck.Run(Sources.Find()).Faults);

    /// <summary>One cell changed, one fault found, with the file that holds it.</summary>
    [Theory]
    [InlineData("tables/shops.txt", "\n13\tbench", "\n12\tbench", "this is row 13")]
    [InlineData("tables/shops.txt", "fine,tasters,aroma,recipe", "fine,fine,aroma,recipe", "service twice")]
    [InlineData("tables/shops.txt", "\tテレビ店\t", "\tとても長い名前のテレビ店\t", "wider than 6")]
    [InlineData("tables/shops.txt", "14,55\t0,0", "12,55\t0,0", "hardly anybody comes")]
    [InlineData("tables/shops.txt", "130,200\t10,24", "62,200\t10,24", "nobody passes its favourite floors")]
    [InlineData("tables/shops.txt", "120,170\t13,25", "42,140\t13,25", "nobody passes its favourite floors")]
    [InlineData("tables/customers.txt", "newsstand 26", "newsstand 926", "quality 926")]
    [InlineData("tables/customers.txt", "newsstand 26", "newstand 26", "\"newstand\" is unknown")]
    [InlineData("tables/customers.txt", "\tPostman\t", "\t\t", "no English")]
    [InlineData("tables/customers.txt", "Clover finder\t84", "Clover finder\t90", "no picture 90")]
    [InlineData("tables/investments.txt", "model\tdeck", "model\theliport", "opens deck")]
    [InlineData("tables/investments.txt", "model\tstation", "model\theliport", "opens station")]
    [InlineData("tables/floors.txt", "bakery,cafe,newsstand", "bakery,cafe,cinema", "later than its plan")]
    [InlineData("tables/goals.txt", "\tcinema", "\taquarium", "isn't on sale at level 2")]
    [InlineData("tables/shops.txt", "70,145\t6,14", "37,132\t6,14", "few will visit it")]
    [InlineData("tables/events.txt", "\tlevel 3\t0,0\t", "\tlevel 3\t\t", "run by code")]
    [InlineData("tables/events.txt", "\t4,3&", "\t4,99&", "no message 99")]
    [InlineData("texts/messages.txt", "en The mayor", "en <b>The mayor", "no markup")]
    [InlineData("texts/talks.txt", "ja もう一番上です。", "ja <0>は一番上です。", "nothing is filled in for <0>", 2)]
    [InlineData("texts/talks.txt", "｢ランクアップ｣で、いつでも", "｢ランク｣で、いつでも", "no button is called \"ランク\"")]
    [InlineData("texts/talks.txt", "See \"Action\"", "See \"Acts\"", "no button is called \"Acts\"")]
    [InlineData("texts/talks.txt", "[1] secretary", "[1] secretary next 670", "talk 670 doesn't exist")]
    [InlineData("texts/talks.txt", "ja お釣り、ためておいたんです。", "ja お釣り、ためておいたんですよっ。", "a line begins with")]
    [InlineData("texts/controller.txt", "en Touch here", "en Touch there", "nothing says \"Touch there\"")]
    [InlineData("texts/controller.txt", "で<btn=0>を押すと", "で<br><btn=0>を<br><br>押すと", "takes more than 7 lines")]
    [InlineData("texts/interface.txt", "\nもしもし\t", "\nうーん\t", "stands twice")]
    [InlineData("tables/shops.txt", "food\tshop\t\tdines\t2\tknown", "food\tshop\t\tdines\t3\tknown", "its picture 64 pixels")]
    [InlineData("art/pictures.txt", "\tsale-tag\t", "\ttable\t", "\"table\" is taken")]
    [InlineData("art/sheets.txt", "\tsale-tag\t", "\tsale tag\t", "should be small letters")]
    public void ASpoiledCellIsFound(string file, string sound, string spoiled, string reason, int faults = 1)
    {
        Folders.Copy(Path.Combine(Sources.Find().Root, "content"), Path.Combine(copy, "content"));
        string path = Path.Combine(copy, "content", file), text = File.ReadAllText(path);
        Assert.Contains(sound, text);
        File.WriteAllText(path, text.Replace(sound, spoiled));

        var found = ContentCheck.Run(new(copy)).Faults;

        Assert.Equal(faults, found.Count);
        Assert.Contains(reason, found[0].Reason + found[^1].Reason);
        Assert.All(found, fault => Assert.True(fault.Line > 1));
    }

    [Fact]
    public void ACustomerMayFollowTheLast()
    {
        Folders.Copy(Path.Combine(Sources.Find().Root, "content"), Path.Combine(copy, "content"));
        int next = int.Parse(File.ReadLines(At("tables/customers.txt")).Last().Split('\t')[0]) + 1;
        File.AppendAllText(At("tables/customers.txt"), $"{next}\tfollower\t新田モト\tMoto\t新入り\tNewcomer\t999\thomes\t9\t\tfood,daily,beauty\tbakery 60\thearts 5\t焼きたてなら。\tIf it's fresh.\n");
        File.AppendAllText(At("tables/remarks.txt"), $"{next}\tfollower\tはじめまして。\tHow do you do?\n");
        File.AppendAllText(At("art/pictures.txt"), "human\t999\tnewcomer\t128x72\t2\n");

        Assert.Empty(ContentCheck.Run(new(copy)).Faults);

        string At(string file) => Path.Combine(copy, "content", file);
    }

    [Fact]
    public void ATableWithoutRowsIsFound()
    {
        Folders.Copy(Path.Combine(Sources.Find().Root, "content"), Path.Combine(copy, "content"));
        string path = Path.Combine(copy, "content", "tables", "goals.txt");
        File.WriteAllLines(path, File.ReadAllLines(path).TakeWhile(line => !line.StartsWith("0\t")));

        var fault = Assert.Single(ContentCheck.Run(new(copy)).Faults);

        Assert.Equal(("goals.txt", "no rows"), (fault.File, fault.Reason));
    }

    /// <summary>A pack that says everything as in English, but for one line.</summary>
    [Theory]
    [InlineData("tenant", "0-2", "Couloir", null)]
    [InlineData("tenant", "0-2", "Un très long couloir", "1 lines of 6")]
    [InlineData("tenant", "0-2", "走廊走廊走廊走廊走廊", "1 lines of 6")]
    [InlineData("tenant", "0-2", null, "isn't translated")]
    [InlineData("tenant", "0-2", "a\n,b", "has 2 lines instead of 1")]
    [InlineData("tenant", "0-2", "a\nb", "no comma")]
    [InlineData("text", "<0>階", "étage", "fills in other things")]
    [InlineData("talk", "0-2", "Bonjour<b>", "no markup")]
    [InlineData("talk", "0-2", "=#99999", "formula")]
    public void ATranslatorsTableKeepsTheRulesOfEnglish(string file, string place, string? translation, string? reason)
    {
        Folders.Copy(Path.Combine(Sources.Find().Root, "content"), Path.Combine(copy, "content"));
        Sources sources = new(copy);
        var template = new LanguageTemplate(ContentBuilder.Content.TextFiles(sources), new(sources.Languages));
        var (number, text) = template.Texts.First(entry => entry.Text.File == file && (entry.Text.Place == place || entry.Text.Key == place));
        var lines = template.Texts.SelectMany(entry => entry.Number != number ? Rows(entry.Number, entry.Text.English)
            : translation == null ? [] : [$"#{number},{translation}", .. Rows(number, text.English).Skip(1)]);
        File.WriteAllText(Path.Combine(sources.Languages, "fr.csv"), string.Join('\n', ["@title,Français", "@language,fr", .. lines]));

        var found = ContentCheck.Run(sources);

        if (reason == null) Assert.Equal(("", $"fr.csv: {template.Texts.Count - 1} texts are still as in English"), (string.Join('\n', found.Faults), found.Missing[^1]));
        else Assert.Contains(reason, Assert.Single(found.Faults).Reason);
    }

    static IEnumerable<string> Rows(int number, IEnumerable<string> pages) => pages.Select((page, index) => $"{(index == 0 ? $"#{number}" : "")},\"{page}\"");
}
