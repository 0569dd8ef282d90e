using System.Text;

namespace ruvod.vavoz.ui;

// Places that were written down once: for a picture of the whole atlas, or to pack pictures as before.
public partial class ImageAtlas
{
    readonly Dictionary<string, AtlasRegion> hints_ = [];
    (int X, int Y)[] hintHeightMap_ = [];

    static string Key(string name, int width, int height) => $"{name},{width},{height}";

    AtlasRegion? FindHint(AtlasRegion region) =>
        hints_.Count == 0 ? null : hints_.GetValueOrDefault(Key(region.Image!.GetFullName(), region.Width, region.Height));

    /// <summary>
    /// The free rows of each column, a line each, then a line a picture: name, x, y, width, height and kind of alpha.
    /// Pictures that found no room are at −1, −1.
    /// </summary>
    public string GetHint()
    {
        var named = regions_.Where(region => region.Image!.Name != "").ToArray();
        if (named.Length < regions_.Count) Log.Info("GetHint : 名前が設定されてないイメージがあります");
        return string.Join('\n', [
            $"{heightMap_.Length}", .. heightMap_.Select(point => $"{point.X},{point.Y}"),
            $"{named.Length}", .. named.Select(region => string.Join(',',
                region.Image!.GetFullName(), region.Valid ? region.X : -1, region.Valid ? region.Y : -1, region.Width, region.Height, region.AlphaType)),
        ]);
    }

    /// <summary>What is in the atlas leaves it first. A damaged text counts as none.</summary>
    /// <param name="excludeFiles">Pictures that go their own way; without an extension it is a PNG.</param>
    public void SetHint(string data, string[]? excludeFiles = null)
    {
        hints_.Clear();
        hintHeightMap_ = [];
        Reset();
        try
        {
            string[] lines = data.Split('\n');
            int columns = int.Parse(lines[0]), pictures = int.Parse(lines[columns + 1]);
            var heights = lines.AsSpan(1, columns).ToArray().Select(line => line.Split(',')).Select(cells => (int.Parse(cells[0]), int.Parse(cells[1]))).ToArray();
            foreach (string line in lines.AsSpan(columns + 2, pictures))
            {
                string[] cells = line.Split(',');
                if (IsExcluded(cells[0], excludeFiles ?? [])) continue;
                hints_[string.Join(',', cells[0], cells[3], cells[4])] = new(this, null, int.Parse(cells[3]), int.Parse(cells[4]))
                {
                    X = int.Parse(cells[1]), Y = int.Parse(cells[2]), AlphaType = cells.Length > 5 ? int.Parse(cells[5]) : 0, Hint = true,
                };
            }
            hintHeightMap_ = heights;
            TakeHintHeights();
        }
        catch (Exception e) when (e is FormatException or ArgumentOutOfRangeException or IndexOutOfRangeException or OverflowException)
        {
            Log.Info(e);
            hints_.Clear();
        }
    }

    static bool IsExcluded(string name, string[] files)
    {
        string file = name[(name.LastIndexOfAny(['/', '\\']) + 1)..];
        return files.Any(other => other == name || other == file || (!other.Contains('.') && (other + ".png" == name || other + ".png" == file)));
    }

    void TakeHintHeights() => hintHeightMap_.AsSpan(0, Math.Min(hintHeightMap_.Length, heightMap_.Length)).CopyTo(heightMap_);

    /// <summary>A picture of a whole atlas, and where everything lies in it.</summary>
    internal static ImageAtlas Load(int id, Image image, string hint, string[]? excludeFiles)
    {
        var atlas = new ImageAtlas(id, image, Types.Load);
        atlas.SetHint(hint, excludeFiles);
        return atlas;
    }

    /// <summary>The picture with this name and the size of this file, if the atlas has it.</summary>
    public Image? LoadImageFromAtlas(string file, byte[] data)
    {
        int[] size = Image.GetAreaSize(data);
        if (type_ != Types.Load || !hints_.TryGetValue(Key(file, size[0], size[1]), out var hint) || hint.X == -1) return null;
        var image = new Image { Name = file, ImageAtlasId = id_ };
        var region = new AtlasRegion(this, image, hint.Width, hint.Height) { X = hint.X, Y = hint.Y, AlphaType = hint.AlphaType, Valid = true, Hint = true };
        regions_.Add(region);
        image.EnterAtlas(region);
        return image;
    }

    /// <param name="trim">Only as far as there are pictures.</param>
    public byte[] GetPng(bool trim = false)
    {
        var placed = regions_.Where(region => region.Valid).ToArray();
        if (!trim || placed.Length == 0) return imgAtlas_.GetTexture2D()!.EncodePng();
        int right = placed.Max(region => region.X + region.Width), bottom = placed.Max(region => region.Y + region.Height);
        using var used = imgAtlas_.GetTexture2D()!.Cut(0, 0, right, bottom);
        return used.EncodePng();
    }

    /// <summary>For developers: the atlas with its hints, and which pictures found no room or are there twice.</summary>
    internal void SavePng(Action<string, byte[]> write)
    {
        if (regions_.Count == 0) return;
        write(".png", GetPng(trim: true));
        write("_check.png", GetPng());
        write(".txt", Encoding.UTF8.GetBytes(GetHint()));
        string outside = string.Join('\n', regions_.Where(region => !region.Valid).Select(region => region.Image!.GetFullName()));
        if (regions_.Any(region => !region.Valid)) write("_over.txt", Encoding.UTF8.GetBytes(outside));
        string twice = string.Concat(regions_.Where(region => region.Image!.GetFullName() != "")
            .GroupBy(region => $"{region.Image!.GetFullName()} ({region.Width}x{region.Height})\n").Where(same => same.Count() > 1).Select(same => same.Key));
        if (twice != "") write("_重複.txt", Encoding.UTF8.GetBytes(twice));
    }
}
