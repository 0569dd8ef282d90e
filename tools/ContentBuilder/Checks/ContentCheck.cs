using Brenquist.ContentBuilder.Art;
using Brenquist.ContentBuilder.Packing;
using Brenquist.ContentBuilder.Tables;
using Brenquist.ContentBuilder.Texts;

namespace Brenquist.ContentBuilder.Checks;

/// <summary>Every rule that the content has to keep, and what is still to be made.</summary>
public sealed record ContentCheck(IReadOnlyList<Fault> Faults, IReadOnlyList<string> Missing)
{
    const int NeverShown = 4;

    public static ContentCheck Run(Sources sources)
    {
        try
        {
            ArtNames.Write(sources.Art);    // throws where a name can't be one in code, or a number stands twice
            var pictures = new PictureSets(sources.Art, Catalogue.Pictures, Catalogue.Sheets);
            var tables = new GameTables(sources.Tables);
            var texts = new GameTexts(sources.Texts, tables);
            List<string> remarks = [];
            var numbers = new TextNumbers(sources.Languages);
            var template = new LanguageTemplate([.. tables.Files(), .. texts.Files()], numbers);
            if (numbers.Added > 0) remarks.Add($"numbers of {numbers.Added} texts for translators: \"template\" adds them");
            return new(
                [.. ShopCheck.Run(tables, pictures.Entries), .. PeopleCheck.Run(tables, pictures.Entries), .. TownCheck.Run(tables, pictures.Entries), .. NameCheck.Run(tables),
                    .. TextCheck.Run(texts, tables), .. PictureCheck.Run(pictures), .. PackCheck.Run(sources, template, remarks)],
                [.. Unpainted(pictures), .. Unwritten("talks", texts.Talks), .. Unwritten("newspapers", texts.News), .. remarks]);
        }
        catch (Exception e) when (ContentException.Behind(e) is { } unreadable)
        {
            return new([new(unreadable.File, unreadable.Line, unreadable.Reason)], []);
        }
    }

    static IEnumerable<string> Unpainted(PictureSets pictures) =>
        pictures.Missing.Where(entry => entry.Need < NeverShown).GroupBy(entry => entry.Set).Select(set =>
            $"{set.Count()} pictures of {set.Key}: {string.Join(' ', set.Select(entry => entry.Number))}");

    static IEnumerable<string> Unwritten(string what, IReadOnlyList<Piece> pieces)
    {
        int[] written = [.. pieces.Select(piece => piece.Number)], missing = [.. Enumerable.Range(0, written.DefaultIfEmpty().Max()).Except(written)];
        if (missing.Length > 0) yield return $"{missing.Length} {what}: {string.Join(' ', missing)}";
    }
}
