using Brenquist.ContentBuilder.Packing;

namespace Brenquist.ContentBuilder.Checks;

/// <summary>Translators' tables keep the same rules as the English texts.</summary>
static class PackCheck
{
    /// <summary>Where the game shows a cell; what isn't here may be of any length.</summary>
    static readonly Dictionary<(string File, int Cell), Box> Boxes = new()
    {
        [("tenant", 2)] = new(NameCheck.Name, 1), [("tenant", 41)] = NameCheck.Line,
        [("service", 1)] = new(NameCheck.ServiceName, 1), [("service", 11)] = NameCheck.Line,
        [("sp_floor", 1)] = new(NameCheck.FloorName, 1), [("sp_floor", 10)] = NameCheck.Line,
        [("customer", 1)] = new(NameCheck.Name, 1), [("customer", 2)] = new(NameCheck.Job, 1), [("customer_comment", 2)] = NameCheck.SpeechBox,
        [("clerk", 1)] = new(NameCheck.Clerk, 1), [("clerk", 5)] = new(NameCheck.SmallText, 1), [("clerk", 6)] = new(NameCheck.SmallText, 1), [("clerk", 13)] = NameCheck.Line,
        [("apart_area", 1)] = new(NameCheck.Name, 1), [("apart_project2", 1)] = new(NameCheck.LongName, 1), [("apart_project2", 5)] = NameCheck.Line,
        [("talk", 2)] = TextCheck.TalkPage, [("news", 1)] = TextCheck.Headline, [("news", 2)] = TextCheck.Article, [("evtmsgs", 1)] = TextCheck.Message,
    };

    public static IEnumerable<Fault> Run(Sources sources, LanguageTemplate template, List<string> remarks)
    {
        if (!Directory.Exists(sources.Languages)) return [];
        return [.. Directory.EnumerateFiles(sources.Languages, "*.csv").Order(StringComparer.Ordinal).SelectMany(file => Run(file, template, remarks))];
    }

    static List<Fault> Run(string file, LanguageTemplate template, List<string> remarks)
    {
        string name = Path.GetFileName(file);
        var faults = new List<Fault>();
        Language.ReadTemplate(template.Write(Tongue.English), out var records);
        PackText table;
        try
        {
            table = new(records, SafeFile.ReadShared(file));
        }
        catch (PackException fault)
        {
            return [new(name, fault.Line, Language.BuiltInEnglish(fault.Reason))];
        }
        foreach (string key in new[] { "@title", "@language" }.Except(table.About.Select(row => row.Key))) faults.Add(new(name, 1, $"{key} is missing"));
        int same = 0;
        foreach (var (number, text) in template.Texts)
        {
            var record = records[number]!;
            int line = table.Lines.GetValueOrDefault(record, 1);
            faults.AddRange(Compare(text, record.To).Select(reason => new Fault(name, line, $"text {number}: {reason}")));
            if (record.To.SequenceEqual(text.English)) same++;
        }
        if (same > 0) remarks.Add($"{name}: {same} texts are still as in English");
        return faults;
    }

    static IEnumerable<string> Compare(Text text, List<string> translation)
    {
        if (translation.Count == 0)
        {
            yield return "isn't translated";
            yield break;
        }
        if (text.File != "talk" && translation.Count != text.English.Count) yield return $"has {translation.Count} lines instead of {text.English.Count}";
        if (TextCheck.Placeholders(translation) != TextCheck.Placeholders(text.English)) yield return "fills in other things than in English";
        int cell = int.Parse(text.Place.Split('-')[1]);
        for (int i = 0; i < translation.Count; i++)
        {
            if (Boxes.TryGetValue((text.File, text.File == "news" ? cell + i : cell), out var box) && !Room.FitsBox(translation[i], box.Width, box.Lines, Tongue.English))
                yield return $"\"{translation[i]}\" takes more than {box.Lines} lines of {box.Width} letters";
            if (box != null && TextCheck.WrongMarkup(translation[i]) is { } mark) yield return $"\"{mark}\" is no markup";
        }
    }
}
