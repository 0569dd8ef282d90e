using Brenquist.ContentBuilder;
using Brenquist.ContentBuilder.Checks;
using Brenquist.ContentBuilder.Packing;

namespace Brenquist.Content.Tests;

/// <summary>
/// Each test spoils a copy of the folder and sets all that makes the fault, so figures, names and words may change. What the
/// folder itself breaks is told by one test alone.
/// </summary>
public sealed class CheckTests : IDisposable
{
    internal static readonly IReadOnlyList<Fault> Known = ContentCheck.Run(Sources.Find()).Faults;

    readonly string copy = Directory.CreateTempSubdirectory("content").FullName;

    public CheckTests() => Folders.Copy(Path.Combine(Sources.Find().Root, "content"), At("."));

    public void Dispose() => Directory.Delete(copy, recursive: true);

    string At(string file) => Path.Combine(copy, "content", file);

    IReadOnlyList<Fault> Faults() => ContentCheck.Run(new(copy)).Faults;

    [Fact]
    public void TheContentKeepsEveryRule() => Assert.Empty(Known);

    /// <summary>Each cell is "table/row/column=value", the row its number or key. The fault lies in the first one's table.</summary>
    [Theory]
    [InlineData("this is row 13", "shops/bench/no=12")]
    [InlineData("service twice", "shops/bakery/services=fine,fine")]
    [InlineData("no shop learns it", "services/lunch/hearts=24", "shops/curry/services=aroma")]
    [InlineData("wider than 6", "shops/televisions/name=とても長い名前のテレビ店")]
    [InlineData("hardly anybody comes", "shops/bench/fame=12,55")]
    [InlineData("nobody passes its favourite floors", "shops/deli/fame=62,200", "shops/deli/floors=B1", "shops/deli/level=3")]
    [InlineData("nobody passes its favourite floors", "shops/televisions/fame=42,140", "shops/televisions/floors=4,5", "shops/televisions/level=2")]
    [InlineData("too little for a late shop", "shops/watches/fame=56,171", "shops/watches/level=4")]
    [InlineData("its picture", "shops/cafe/width=4")]
    [InlineData("quality 999", "customers/hayate/regular=newsstand 999", "shops/newsstand/quality=10,56")]
    [InlineData("\"newstand\" is unknown", "customers/hayate/regular=newstand 26")]
    [InlineData("few guests use equipment", "customers/hayate/regular=drinks 26")]
    [InlineData("no English", "customers/hayate/job.en=")]
    [InlineData("no picture 999", "customers/hayate/picture=999")]
    [InlineData("opens deck", "investments/17/value=heliport")]
    [InlineData("opens station", "investments/15/value=heliport")]
    [InlineData("later than its plan", "floors/0/shops=bakery,cafe,cinema", "floors/0/known=x", "shops/cinema/level=2")]
    [InlineData("isn't on sale at level 2", "goals/2/build=aquarium", "shops/aquarium/level=4")]
    [InlineData("few will visit it", "goals/1/build=drugstore", "shops/drugstore/fame=37,132")]
    [InlineData("run by code", "events/4/conditions=")]
    [InlineData("no message 999", "events/1/commands=4,999")]
    public void ASpoiledCellIsFound(string reason, params string[] cells)
    {
        int[] lines = [.. cells.Select(Set)];
        string file = cells[0].Split('/')[0] + ".txt";
        Assert.Contains(Faults(), fault => fault.File == file && fault.Line == lines[0] && fault.Reason.Contains(reason));
    }

    /// <returns>The cell's line.</returns>
    int Set(string cell)
    {
        string[] parts = cell.Split(['/', '='], 4);
        string path = At($"tables/{parts[0]}.txt");
        var table = SourceTable.Read(path);
        string[] head = [.. table.Head], lines = File.ReadAllLines(path);
        int line = table.Rows.First(row => row[head[0]] == parts[1] || row[head[1]] == parts[1]).Line;
        string[] cells = lines[line - 1].Split('\t');
        Array.Resize(ref cells, head.Length);    // those at the end may be left out
        cells[Array.IndexOf(head, parts[2])] = parts[3];
        lines[line - 1] = string.Join('\t', cells);
        File.WriteAllLines(path, lines);
        return line;
    }

    [Theory]
    [InlineData("texts/messages.txt", "no markup", "[900]", "ja 町長です。", "en <b>The mayor.")]
    [InlineData("texts/talks.txt", "nothing is filled in for <0>", "[900]", "ja <0>は一番上です。", "en <0> is at the top.")]
    [InlineData("texts/talks.txt", "no button is called \"ランク\"", "[900]", "ja ｢ランク｣で、いつでも。", "en Any time.")]
    [InlineData("texts/talks.txt", "no button is called \"Acts\"", "[900]", "ja いつでも。", "en See \"Acts\".")]
    [InlineData("texts/talks.txt", "talk 901 doesn't exist", "[900] secretary next 901", "ja いつでも。", "en Any time.")]
    [InlineData("texts/talks.txt", "a line begins with", "[900]", "ja お釣り、ためておいたんですよっ。", "en I kept the change.")]
    [InlineData("texts/controller.txt", "nothing says \"Touch there\"", "en Touch there", "en Press <btn=0>")]
    [InlineData("texts/interface.txt", "stands twice", "もしもし\tHello?", "もしもし\tHello?")]
    [InlineData("art/pictures.txt", "\"twin\" is taken", "common2\t900\ttwin\t16x16\t4", "common2\t901\ttwin\t16x16\t4")]
    [InlineData("art/pictures.txt", "900 is taken", "system\t900\tone\t16x16\t4", "system\t900\ttwo\t16x16\t4")]
    [InlineData("art/sheets.txt", "should be small letters", "common2\t900\tsale tag\t0\t0,0\t0,0,16,16")]
    public void AWrongLineIsFound(string file, string reason, params string[] lines)
    {
        int before = Append(file, lines);
        Assert.Contains(Faults(), fault => fault.File == Path.GetFileName(file) && fault.Line > before && fault.Reason.Contains(reason));
    }

    /// <returns>How many lines there were before.</returns>
    int Append(string file, params string[] lines)
    {
        int before = File.ReadLines(At(file)).Count();
        File.AppendAllText(At(file), $"\n{string.Join('\n', lines)}\n");
        return before;
    }

    [Theory]
    [InlineData("texts/talks.txt", 4)]
    [InlineData("texts/manual.txt", 7)]
    public void WordsForControllersNeedTheRoomOfTheOthers(string file, int room)
    {
        Append(file, "[900]", "ja いつでも、どうぞ。", "en Any time you like.");
        int before = Append("texts/controller.txt", "ja いつでも、どうぞ。", $"ja どうぞ。{string.Concat(Enumerable.Repeat("<br>はい。", room))}");
        Assert.Contains(Faults(), fault => fault.File == "controller.txt" && fault.Line > before && fault.Reason.Contains($"takes more than {room} lines"));
    }

    [Fact]
    public void ACustomerMayFollowTheLast()
    {
        int next = SourceTable.Read(At("tables/customers.txt")).Rows.Count;
        // In the store's own district there is always room.
        Append("tables/customers.txt", $"{next}\tfollower\t新田モト\tMoto\t新入り\tNewcomer\t999\town\t-1\tknown\tfood,daily,beauty\tbakery 1\thearts 5\t焼きたてなら。\tIf it's fresh.");
        Append("tables/remarks.txt", $"{SourceTable.Read(At("tables/remarks.txt")).Rows.Count}\tfollower\tはじめまして。\tHow do you do?");
        Append("art/pictures.txt", "human\t999\tnewcomer\t128x72\t2");

        Assert.Empty(Faults().ExceptBy(Known.Select(fault => fault.Reason), fault => fault.Reason));
    }

    [Fact]
    public void ATableWithoutRowsIsFound()
    {
        string path = At("tables/goals.txt");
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
    [InlineData("text", "<0>", "étage", "fills in other things")]
    [InlineData("talk", "0-2", "Bonjour<b>", "no markup")]
    [InlineData("talk", "0-2", "=#99999", "formula")]
    public void ATranslatorsTableKeepsTheRulesOfEnglish(string file, string place, string? translation, string? reason)
    {
        Sources sources = new(copy);
        var template = new LanguageTemplate(ContentBuilder.Content.TextFiles(sources), new(sources.Languages));
        var (number, text) = template.Texts.First(entry => entry.Text.File == file && (entry.Text.Place == place || entry.Text.Key?.Contains(place) == true));
        var lines = template.Texts.SelectMany(entry => entry.Number != number ? Rows(entry.Number, entry.Text.English)
            : translation == null ? [] : [$"#{number},{translation}", .. Rows(number, text.English).Skip(1)]);
        File.WriteAllText(Path.Combine(sources.Languages, "fr.csv"), string.Join('\n', ["@title,Français", "@language,fr", .. lines]));

        var found = ContentCheck.Run(sources);

        var faults = found.Faults.Where(fault => fault.File == "fr.csv").Select(fault => fault.Reason);
        if (reason != null) Assert.Contains(faults, fault => fault.Contains(reason));
        else
        {
            if (Known.Count == 0) Assert.Empty(faults);    // else the English itself may break a rule
            Assert.Contains($"fr.csv: {template.Texts.Count - 1} texts are still as in English", found.Missing);
        }
    }

    static IEnumerable<string> Rows(int number, IEnumerable<string> pages) => pages.Select((page, index) => $"{(index == 0 ? $"#{number}" : "")},\"{page}\"");
}
