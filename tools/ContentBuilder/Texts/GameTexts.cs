/*
 * Loads the text files of a folder and turns them into the tables that Files returns. Numbered
 * pieces go through Numbered, which calls back once per row for the cells; phrases become rows of
 * key and text. Speakers are looked up in the game tables only while the talks are written, so
 * customers and clerks must be filled before Files is called. The rewordings for controllers are
 * held here but are not among those tables.
 */
using Brenquist.ContentBuilder.Packing;
using Brenquist.ContentBuilder.Tables;

namespace Brenquist.ContentBuilder.Texts;

/// <summary>What people, newspapers, manual and screens say: <c>content/texts</c>.</summary>
public sealed class GameTexts
{
    const int Merchant = -2, Secretary = -1, Nobody = -1, FirstClerk = 1000;
    public const string Unwritten = "―";

    readonly GameTables tables;

    /// <summary>
    /// A file that does not exist gives an empty list, while a malformed piece or rewording throws.
    /// </summary>
    public GameTexts(string folder, GameTables tables)
    {
        this.tables = tables;
        Talks = Piece.ReadAll(Path.Combine(folder, "talks.txt"));
        News = Piece.ReadAll(Path.Combine(folder, "news.txt"));
        EventMessages = Piece.ReadAll(Path.Combine(folder, "messages.txt"));
        Manual = Piece.ReadAll(Path.Combine(folder, "manual.txt"));
        Interface = Phrase.ReadAll(Path.Combine(folder, "interface.txt"));
        SoftKeys = Phrase.ReadAll(Path.Combine(folder, "softkeys.txt"));
        ForControllers = Rewording.ReadAll(folder);
    }

    public IReadOnlyList<Piece> Talks { get; }
    public IReadOnlyList<Piece> News { get; }
    public IReadOnlyList<Piece> EventMessages { get; }
    public IReadOnlyList<Piece> Manual { get; }
    public IReadOnlyList<Phrase> Interface { get; }
    public IReadOnlyList<Phrase> SoftKeys { get; }
    public IReadOnlyList<Rewording> ForControllers { get; }

    /// <summary>The texts under the names that the program asks for.</summary>
    public IEnumerable<TextFile> Files() =>
    [
        Numbered("talk", '\t', Talks, piece => [SpeakerOf(piece), NextOf(piece), piece]),
        Numbered("news", '\t', News, piece => [0, piece]),
        Numbered("evtmsgs", '&', EventMessages, piece => [Mood(piece), piece]),
        Numbered("manual", '\t', Manual, piece => [new Words(Page(piece, Tongue.Japanese), Page(piece, Tongue.English))]),
        TextFile.Table("text", Interface.Select(phrase => new object[] { phrase.Key, phrase })),
        TextFile.Table("softkey", SoftKeys.Select(phrase => new object[] { phrase.Key, phrase })),
    ];

    /// <summary>A page of the manual.</summary>
    public static string Page(Piece piece, Tongue tongue) => string.Join("<br>", piece.In(tongue));

    /// <summary>Pieces are found by their place, so a missing one leaves a dash.</summary>
    static TextFile Numbered(string name, char cellMark, IReadOnlyList<Piece> pieces, Func<Piece, object[]> write)
    {
        // The highest number decides the length: pieces 0 and 3 give four rows, with 1 and 2 as
        // fillers. Without pieces one filler row remains.
        int count = pieces.Select(piece => piece.Number + 1).DefaultIfEmpty(1).Max();
        // Throws on a repeated number; Piece.ReadAll has already refused those within a file.
        Dictionary<int, Piece> known = pieces.ToDictionary(piece => piece.Number);
        // A filler has no words, so as a talk it gets the secretary and no next talk, and as an
        // event message mood 2.
        return new(name, '|', cellMark, [.. Enumerable.Range(0, count).Select(number =>
            write(known.TryGetValue(number, out Piece? piece) ? piece : new("", 0, number, [], [Unwritten, Unwritten], [])))]);
    }

    /// <summary>The first word of a talk: nobody else than the secretary, the merchant, a customer or a clerk.</summary>
    public int SpeakerOf(Piece piece)
    {
        switch (piece.Words.FirstOrDefault())
        {
            case null or "secretary": return Secretary;
            case "merchant": return Merchant;
            case var name:
                // Customers are searched first, so a key shared with a clerk means the customer.
                if (tables.Customers.FirstOrDefault(customer => customer.Key == name) is { } customer) return customer.Id;
                // The offset sets clerks apart from customer ids below 1000: clerk 3 becomes 1003.
                if (tables.Clerks.FirstOrDefault(clerk => clerk.Key == name) is { } clerk) return FirstClerk + clerk.Id;
                throw piece.Fault($"nobody is called \"{name}\"");
        }
    }

    /// <summary>"next 12": the talk that follows.</summary>
    public int NextOf(Piece piece)
    {
        // "next" may stand anywhere among the words: "secretary next 12" gives 12. Without it the
        // result is -1; without a number behind it the piece is refused.
        int at = Array.IndexOf(piece.Words, "next");
        if (at < 0) return Nobody;
        return at + 1 < piece.Words.Length && int.TryParse(piece.Words[at + 1], out int next) ? next : throw piece.Fault("\"next\" needs the number of a talk");
    }

    /// <summary>
    /// Any other first word, or none, gives 2.
    /// </summary>
    static int Mood(Piece piece) => piece.Words.FirstOrDefault() switch { "happy" => 0, "sad" => 1, _ => 2 };
}
