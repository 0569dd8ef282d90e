using System.Text.RegularExpressions;
using Brenquist.ContentBuilder.Tables;
using Brenquist.ContentBuilder.Texts;

namespace Brenquist.ContentBuilder.Checks;

/// <summary>Talks, newspapers, messages, manual and interface texts.</summary>
static partial class TextCheck
{
    const int ShowTalk = 2, ShowNews = 3, ShowMessage = 4;

    public static readonly Box TalkPage = new(14, 4), Message = new(15, 3), Headline = new(13, 1), ManualPage = new(12, 7);

    // A newspaper turns its pages by itself.
    public static readonly Box Article = new(13, 60);

    public static IEnumerable<Fault> Run(GameTexts texts, GameTables tables) =>
    [
        .. texts.Talks.SelectMany(talk => Talk(talk, texts)),
        .. TalkCheck.Run(texts),
        .. texts.News.SelectMany(News),
        .. texts.EventMessages.SelectMany(message => Pages(message, Message)),
        .. texts.Manual.SelectMany(page => Pages(page, ManualPage)),
        .. Phrases("interface.txt", texts.Interface),
        .. Phrases("softkeys.txt", texts.SoftKeys),
        .. ForControllers(texts),
        .. tables.Events.SelectMany(story => Shown(story, texts)),
    ];

    static IEnumerable<Fault> Talk(Piece talk, GameTexts texts)
    {
        if (texts.NextOf(talk) is >= 0 and var next && IsMissing(texts.Talks, next)) yield return Fault.At(talk, $"talk {next} doesn't exist");
        texts.SpeakerOf(talk);    // tells who is unknown
        foreach (Fault fault in Pages(talk, TalkPage)) yield return fault;
    }

    static IEnumerable<Fault> News(Piece paper)
    {
        foreach (Tongue tongue in Enum.GetValues<Tongue>())
        {
            if (paper.In(tongue) is not [var headline, var article])
            {
                yield return Fault.At(paper, "a headline and a text");
                continue;
            }
            foreach (Fault fault in Fits(paper, headline, Headline, tongue).Concat(Fits(paper, article, Article, tongue))) yield return fault;
        }
        foreach (Fault fault in SamePlaceholders(paper)) yield return fault;
    }

    static IEnumerable<Fault> Pages(Piece piece, Box box)
    {
        if (piece.Japanese.Count == 0) yield return Fault.At(piece, "has no Japanese text");
        if (piece.English.Count == 0) yield return Fault.At(piece, "has no English text");
        foreach (Tongue tongue in Enum.GetValues<Tongue>())
        {
            foreach (Fault fault in piece.In(tongue).SelectMany(page => Fits(piece, page, box, tongue))) yield return fault;
        }
        foreach (Fault fault in SamePlaceholders(piece)) yield return fault;
    }

    static IEnumerable<Fault> Fits(Piece piece, string text, Box box, Tongue tongue)
    {
        if (!Room.FitsBox(text, box.Width, box.Lines, tongue)) yield return Fault.At(piece, $"\"{text}\" takes more than {box.Lines} lines of {box.Width} letters");
        if (tongue == Tongue.Japanese && TalkCheck.BadlyBroken(text, box.Width) is { } line) yield return Fault.At(piece, $"a line begins with \"{line}\"");
        if (WrongMarkup(text) is { } mark) yield return Fault.At(piece, $"\"{mark}\" is no markup");
    }

    static IEnumerable<Fault> SamePlaceholders(Piece piece)
    {
        if (piece.English.Count > 0 && Placeholders(piece.Japanese) != Placeholders(piece.English))
            yield return Fault.At(piece, "fills in other things in English than in Japanese");
    }

    static IEnumerable<Fault> Phrases(string file, IReadOnlyList<Phrase> phrases)
    {
        HashSet<string> keys = [];
        foreach (Phrase phrase in phrases)
        {
            if (!keys.Add(phrase.Key)) yield return new(file, phrase.Line, $"\"{phrase.Key}\" stands twice");
            if (phrase.English == null) yield return new(file, phrase.Line, $"\"{phrase.Key}\" has no English");
            else if (phrase.English != "" && Placeholders([phrase.Key]) != Placeholders([phrase.English]))
                yield return new(file, phrase.Line, $"\"{phrase.Key}\" fills in other things in English");
        }
    }

    /// <summary>Other words find their text by its letters, and have its room.</summary>
    static IEnumerable<Fault> ForControllers(GameTexts texts)
    {
        foreach (Tongue tongue in Enum.GetValues<Tongue>())
        {
            Dictionary<string, Box?> shown = [];
            foreach (string line in Language.BuiltInLines(out _)) shown[line.Split('\t')[tongue == Tongue.Japanese ? 0 : 1]] = null;
            foreach (Phrase phrase in texts.Interface) shown[phrase.In(tongue) ?? phrase.Key] = null;
            foreach (string page in texts.Talks.SelectMany(talk => talk.In(tongue))) shown[page] = TalkPage;
            foreach (Piece page in texts.Manual) shown[GameTexts.Page(page, tongue)] = ManualPage;
            foreach (Rewording rewording in texts.ForControllers.Where(rewording => rewording.Tongue == tongue))
            {
                if (!shown.TryGetValue(rewording.Shown, out Box? box)) yield return new(Rewording.File, rewording.Line, $"nothing says \"{rewording.Shown}\"");
                else if (box != null && !Room.FitsBox(rewording.Instead, box.Width, box.Lines, tongue))
                    yield return new(Rewording.File, rewording.Line, $"takes more than {box.Lines} lines of {box.Width} letters");
                if (WrongMarkup(rewording.Instead) is { } mark) yield return new(Rewording.File, rewording.Line, $"\"{mark}\" is no markup");
            }
        }
    }

    static IEnumerable<Fault> Shown(StoryEvent story, GameTexts texts)
    {
        foreach (int[] command in story.Commands)
        {
            if (command is not [var code, var number, ..]) continue;
            string? missing = code switch
            {
                ShowTalk when IsMissing(texts.Talks, number) => "talk",
                ShowNews when IsMissing(texts.News, number) => "newspaper",
                ShowMessage when IsMissing(texts.EventMessages, number) => "message",
                _ => null,
            };
            if (missing != null) yield return Fault.At(story.Row, $"there is no {missing} {number}");
        }
    }

    static bool IsMissing(IReadOnlyList<Piece> pieces, int number) => pieces.All(piece => piece.Number != number);

    public static string Placeholders(IEnumerable<string> texts) =>
        string.Join(' ', texts.SelectMany(text => Placeholder().Matches(text)).Select(match => match.Value).Distinct().Order());

    public static string? WrongMarkup(string text)
    {
        string rest = Markup().Replace(text, "");
        int mark = rest.AsSpan().IndexOfAny("<>|\t");
        return mark < 0 ? null : rest[mark..Math.Min(rest.Length, mark + 8)];
    }

    [GeneratedRegex(@"<\d>")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"<br>|<\d>|<btn=[\d,]+>|<co=[\d,]+>[^<>]*(<\d>[^<>]*)*</co>")]
    private static partial Regex Markup();
}
