using Brenquist.ContentBuilder.Art;
using Brenquist.ContentBuilder.Packing;

namespace Brenquist.ContentBuilder.Checks;

/// <summary>Painted pictures and sheets against what the program expects of them.</summary>
static class PictureCheck
{
    // Above them the program goes on in the colour of their top row.
    static readonly (string Set, int Number)[] OpenAbove = [("common", 26), ("common", 81), ("common", 122), ("title", 0)];

    public static IEnumerable<Fault> Run(PictureSets sets)
    {
        Dictionary<(string, int), PictureEntry> entries = sets.Entries.ToDictionary(entry => (entry.Set, entry.Number));
        foreach (IGrouping<(string, int, string), Picture> same in sets.Pictures.GroupBy(picture => (picture.Set, picture.Number, picture.Folder)).Where(group => group.Count() > 1))
            yield return At(same.First(), "is painted twice");
        foreach (Fault fault in sets.Painted.AsParallel().AsOrdered().SelectMany(picture => Faults(picture, entries))) yield return fault;
        foreach (Picture picture in sets.Painted.Where(picture => picture.Folder == ""))
        {
            bool hasWord = sets.Painted.Any(other => (other.Set, other.Number) == (picture.Set, picture.Number) && other.Folder != "");
            if (entries.TryGetValue((picture.Set, picture.Number), out PictureEntry? entry) && entry.HasWord && !hasWord) yield return At(picture, "its word has no English picture");
        }
        foreach (Sheet sheet in sets.Sheets)
        {
            foreach (string reason in Faults(sheet, sets)) yield return new("sheets.txt", 1, $"{sheet.Set} {sheet.Number} {sheet.Name}: {reason}");
        }
    }

    static IEnumerable<Fault> Faults(Picture picture, Dictionary<(string, int), PictureEntry> entries)
    {
        if (!entries.TryGetValue((picture.Set, picture.Number), out PictureEntry? entry))
        {
            yield return At(picture, "the program knows no such picture");
            yield break;
        }
        Bitmap pixels = picture.Paint();
        if ((pixels.Width, pixels.Height) != (picture.Width, picture.Height)) yield return At(picture, $"is painted {pixels.Width}x{pixels.Height}, not {picture.Width}x{picture.Height}");
        if (!entry.Fits(pixels.Width, pixels.Height)) yield return At(picture, $"is {pixels.Width}x{pixels.Height}, {entry.Width}x{entry.Height} is asked for");
        if (picture.CountsAs != entry.CountsAs) yield return At(picture, "counts as another size than the list says");
        if (OpenAbove.Contains((picture.Set, picture.Number)) && Enumerable.Range(0, pixels.Width).Any(x => pixels[x, 0] != pixels[0, 0]))
            yield return At(picture, "the top row is one flat colour");
        if (picture.Name != entry.Name) yield return At(picture, $"is called \"{entry.Name}\" in the list");
    }

    static IEnumerable<string> Faults(Sheet sheet, PictureSets sets)
    {
        SheetEntry? entry = sets.SheetEntries.FirstOrDefault(entry => (entry.Set, entry.Number) == (sheet.Set, sheet.Number));
        if (entry == null)
        {
            yield return "the program knows no such sheet";
            yield break;
        }
        if (sheet.Frames.Length < entry.StandIn.Frames.Length) yield return $"has {sheet.Frames.Length} frames, {entry.StandIn.Frames.Length} are shown";
        foreach (Cell cell in sheet.Frames.SelectMany(cells => cells))
        {
            int number = cell.Picture < 0 ? entry.Picture : cell.Picture;
            Picture? picture = sets.Pictures.FirstOrDefault(picture => (picture.Set, picture.Number, picture.Folder) == (sheet.Set, number, ""));
            if (picture == null)
            {
                yield return $"there is no picture {number}";
                continue;
            }
            (int width, int height) = picture.CountsAs ?? (picture.Width, picture.Height);
            if (cell.SourceX < 0 || cell.SourceY < 0 || cell.SourceX + cell.Width > width || cell.SourceY + cell.Height > height)
                yield return $"cuts {cell.SourceX},{cell.SourceY},{cell.Width},{cell.Height} out of picture {number}, which is {width}x{height}";
        }
    }

    static Fault At(Picture picture, string reason) => new("pictures.txt", 1, $"{picture.Set} {picture.Number} {picture.Name}: {reason}");
}
