using Brenquist.ContentBuilder.Art;

namespace Brenquist.ContentBuilder.Packing;

/// <summary>The resource sets: pictures and sheets of the catalogue, stand-ins where nobody has painted yet.</summary>
public sealed class PictureSets
{
    /// <summary>Read by file name instead of number: soft keys, keypad and touch marks; and the list of other products.</summary>
    static readonly string[] namedSets = ["system", Products];

    /// <summary>Its archive has the list itself, too, and how new the adverts are. There are no other products yet.</summary>
    const string Products = "lineup", ProductList = "lineup.txt", AdvertStamp = "update.txt";

    /// <summary>What a development build has fetched from the server: the adverts, their pictures and their stamp.</summary>
    readonly string[] adverts;

    readonly List<PictureEntry> pictureEntries;
    readonly List<SheetEntry> sheetEntries;

    public PictureSets(string artFolder, IEnumerable<Picture> painted, IEnumerable<Sheet> made)
    {
        adverts = Path.Combine(artFolder, Products) is var folder && Directory.Exists(folder) ? Directory.GetFiles(folder) : [];
        pictureEntries = PictureEntry.ReadAll(Path.Combine(artFolder, "pictures.txt"));
        sheetEntries = SheetEntry.ReadAll(Path.Combine(artFolder, "sheets.txt"));
        Painted = [.. painted];
        Sheets = [.. made];
        var known = Painted.Where(p => p.Folder == "").Select(p => (p.Set, p.Number)).ToHashSet();
        Missing = [.. pictureEntries.Where(entry => !known.Contains((entry.Set, entry.Number)))];
        var knownSheets = Sheets.Select(s => (s.Set, s.Number)).ToHashSet();
        Pictures = [.. Painted, .. Missing.Select(StandIn.For)];
        Sheets = [.. Sheets, .. sheetEntries.Where(entry => !knownSheets.Contains((entry.Set, entry.Number))).Select(entry => entry.StandIn)];
    }

    public IReadOnlyList<PictureEntry> Entries => pictureEntries;
    public IReadOnlyList<SheetEntry> SheetEntries => sheetEntries;
    public IReadOnlyList<PictureEntry> Missing { get; }
    public IReadOnlyList<Picture> Painted { get; }
    public IReadOnlyList<Picture> Pictures { get; }
    public IReadOnlyList<Sheet> Sheets { get; }
    public IEnumerable<string> Names => pictureEntries.Select(entry => entry.Set).Distinct();

    public byte[] Pack(string set)
    {
        var archive = new Archive();
        List<Picture> pictures = [.. Pictures.Where(picture => picture.Set == set).OrderBy(picture => picture.Number)];
        foreach (Picture picture in pictures)
            archive.Add((picture.Folder == "" ? "" : picture.Folder + "/") + FileName(picture), PictureFile.Write(picture.Paint()));
        if (set == Products)
        {
            archive.Add(ProductList, "");
            foreach (string file in adverts) archive.Add(Path.GetFileName(file), File.ReadAllBytes(file));
            if (!adverts.Any(file => Path.GetFileName(file) == AdvertStamp)) archive.Add(AdvertStamp, "0");
        }
        if (IsNamed(set)) return archive.ToArray();

        List<Sheet> sheets = [.. Sheets.Where(sheet => sheet.Set == set).OrderBy(sheet => sheet.Number)];
        foreach (Sheet sheet in sheets) archive.Add(FileName(sheet), SheetFile.Write(sheet, HandedIn(sheet)));
        archive.Add("img.inf", List(pictures.Where(picture => picture.Folder == "").Select(picture => (picture.Number, FileName(picture) + Options(picture)))));
        archive.Add("seb.inf", List(sheets.Select(sheet => (sheet.Number, FileName(sheet)))));
        return archive.ToArray();
    }

    public static bool IsNamed(string set) => namedSets.Contains(set);

    static string FileName(Picture picture) =>
        IsNamed(picture.Set) ? picture.Name + ".png" : $"{picture.Number:000}-{picture.Name}.png";

    static string FileName(Sheet sheet) => $"{sheet.Number:00}-{sheet.Name}.seb";

    /// <summary>The framework's pictures are let go when nobody draws them, and need their files to come back.</summary>
    static string Options(Picture picture) =>
        (picture.Set == Content.FrameworkBundle ? ",bin" : "") + (picture.CountsAs is { } size ? $",{size.Width}x{size.Height}" : "");

    /// <summary>A sheet's own picture shows when it is drawn without one of the program's.</summary>
    int HandedIn(Sheet sheet) => sheetEntries.FirstOrDefault(entry => (entry.Set, entry.Number) == (sheet.Set, sheet.Number))?.Picture ?? 0;

    /// <summary>"number tab entry" a line; the reader counts an empty line as an entry, so none ends the text.</summary>
    static string List(IEnumerable<(int Number, string Text)> entries) => string.Join('\n', entries.Select(entry => $"{entry.Number}\t{entry.Text}"));
}
