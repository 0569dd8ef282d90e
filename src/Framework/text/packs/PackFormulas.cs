using System.Text;
using System.Text.RegularExpressions;

namespace ruvod.vavoz.util;

/// <summary>
/// Texts made of others: "=#12" says the same as text 12, "=MID(#12,1,-3)&amp;'ed'" takes it from its first letter,
/// without its last three, and adds two.
/// </summary>
sealed partial class PackFormulas(Language.LangPackRecord?[] records, Dictionary<int, Language.LangPackRecord> gone, Dictionary<Language.LangPackRecord, int> lines)
{
    /// <summary>Ten times what any text needs. Formulas that double each other would soon fill the memory.</summary>
    const int Longest = 4000;

    readonly HashSet<Language.LangPackRecord> open = [], done = [];

    public static bool IsFormula(string text) => Formula().IsMatch(text);

    public void Resolve()
    {
        foreach (var record in records)
            if (record != null) Resolve(record);
    }

    /// <summary>Formulas may lead to others, in any order, but not in a circle.</summary>
    void Resolve(Language.LangPackRecord record)
    {
        if (done.Contains(record)) return;
        if (!open.Add(record)) throw Fault(record);
        for (int i = 0; i < record.To.Count; i++)
        {
            if (!IsFormula(record.To[i])) continue;
            if (Alias().Match(record.To[i]) is { Success: true } alias)
            {
                record.To = Find(record, alias).To;
                break;
            }
            record.To[i] = Compute(record, record.To[i]);
        }
        done.Add(record);
    }

    string Compute(Language.LangPackRecord record, string formula)
    {
        if (Sum().Match(formula) is not { Success: true } sum) throw Fault(record);
        var text = new StringBuilder();
        foreach (Capture capture in sum.Groups["term"].Captures)
        {
            string term = capture.Value;
            if (term[0] == '\'') text.Append(term, 1, term.Length - 2);
            else text.Append(Middle(record, term[(term.IndexOf('(') + 1)..^1].Split(',', StringSplitOptions.TrimEntries)));
            if (text.Length > Longest) throw Fault(record, "文が長すぎます");
        }
        return text.ToString();
    }

    /// <summary>Text, first letter, length; a negative number counts from the end.</summary>
    string Middle(Language.LangPackRecord record, string[] arguments)
    {
        string text = arguments[0];
        if (Number().Match(text) is { Success: true } number)
        {
            var other = Find(record, number);
            text = (other.To.Count > 0 ? other.To : other.From)[0];
        }
        if (arguments.Length < 2 || !int.TryParse(arguments[1], out int start)) throw Fault(record);
        start = arguments[1][0] == '-' ? text.Length + start : start - 1;
        int length = text.Length - start;
        if (arguments.Length > 2)
        {
            if (!int.TryParse(arguments[2], out int given)) throw Fault(record);
            length = arguments[2][0] == '-' ? length + given : given;
        }
        if (start < 0 || length < 0 || start > text.Length - length) throw Fault(record);
        return text.Substring(start, length);
    }

    Language.LangPackRecord Find(Language.LangPackRecord record, Match number)
    {
        if (!int.TryParse(number.Groups[1].ValueSpan, out int id) || (records.ElementAtOrDefault(id) ?? gone.GetValueOrDefault(id)) is not { } other) throw Fault(record);
        Resolve(other);
        return other;
    }

    PackException Fault(Language.LangPackRecord record, string reason = "式が正しくありません") => new(lines.GetValueOrDefault(record), reason);

    [GeneratedRegex(@"^\s*=.*#[0-9]+")]
    private static partial Regex Formula();

    [GeneratedRegex(@"^\s*=\s*#([0-9]+)\s*$")]
    private static partial Regex Alias();

    [GeneratedRegex(@"^\s*=+(?:[\s&]*(?<term>'[^']*'|MID\s*\([^)]*\)))+\s*$", RegexOptions.IgnoreCase)]
    private static partial Regex Sum();

    [GeneratedRegex("#([0-9]+)")]
    private static partial Regex Number();
}
