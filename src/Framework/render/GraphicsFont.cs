using System.Numerics;
using System.Text;

namespace ruvod.vavoz.ui;

/// <summary>
/// Letterings: titles that were painted once for each language, with colours, outlines and a shadow, and come with the
/// program as pictures of twice their size. A development build makes those that are missing or old.
/// </summary>
public static partial class GraphicsFont
{
    const float NormalScale = 0.5f;
    const int MakingScale = 200;

    internal static readonly List<Data> taskList_ = [];
    static readonly Dictionary<string, Data> renderData_ = [];

    static string LanguageCode => Language.GetLanguageCode().ToLowerInvariant();

    public static string GetFolder() => "graphics_font/" + LanguageCode;

    internal static string PictureFile(string key) => $"{GetFolder()}/{key}.png";
    internal static string HashFile(string key) => $"{GetFolder()}/{key}_hash.txt";

    /// <summary>False if the language has no such lettering: its text may then be drawn otherwise.</summary>
    /// <param name="widthMax">What is wider is drawn smaller; −1 is no limit.</param>
    public static bool Draw(Graphics g, string file, float x, float y, int widthMax, int anchor)
    {
        if (Search(file)?.image_ is not { } image) return false;
        float scale = widthMax != -1 && image.Width * NormalScale > widthMax ? (float)widthMax / image.Width : NormalScale;
        if ((anchor & (Graphics.ANCHOR_TOP | Graphics.ANCHOR_MIDDLE | Graphics.ANCHOR_BOTTOM)) == 0) y += image.Height * (NormalScale - scale) / 2;
        g.PushMatrix(Matrix.ScaleTemporary(scale, scale, 0, 0));
        g.BeginLocalCoordination(x, y);
        int[] place = Graphics.GetAnchorPosition(0, 0, image.Width, image.Height, anchor);
        g.DrawImage(image, place[0], place[1]);
        g.EndLocalCoordination();
        g.PopMatrix();
        return true;
    }

    /// <summary>In the current language; null if there is none, or only one of another hash.</summary>
    /// <param name="hashCode">0 for any.</param>
    public static Data? Search(string file, int hashCode = 0)
    {
        if (renderData_.TryGetValue(file, out var known))
        {
            if (known.langCode_ == LanguageCode && (hashCode == 0 || hashCode == known.GetHashCode())) return known;
            Forget(file);
        }
        if (Storage.Read(Storage.MEDIA_RESOURCE, false, PictureFile(file)) is not { } picture) return null;
        var data = new Data { File = file };
        if (hashCode != 0 && Storage.Read(Storage.MEDIA_RESOURCE, false, HashFile(file)) is { } hash)
        {
            data.hashCode_ = JInteger.ParseInt(Encoding.UTF8.GetString(hash).Trim());
            if (data.hashCode_ != hashCode) return null;
        }
        data.image_ = Image.Load(picture);
        return renderData_[file] = data;
    }

    static void Forget(string file)
    {
        if (renderData_.Remove(file, out var data)) data.Dispose();
    }

    /// <summary>Only in a development build: has the lettering painted unless there is one like it.</summary>
    public static void Create(Data data, bool enforce)
    {
        if (!Config.VAVOZ_EDITOR) return;
        if (Search(data.File, data.GetHashCode()) != null)
        {
            if (!enforce) return;
            Forget(data.File);
        }
        var app = IApplication.GetCurrentApp();
        if (app.GetScaleRatio(false) != MakingScale)
        {
            Log.Info("[GraphicsFont.Create] 画面の横幅を 480 にしてください。");
            return;
        }
        renderData_[data.File] = data;
        taskList_.Add(data);
        if (app.GetFormManager() is { } forms && forms.GetTopForm() is not GraphicsFontForm) forms.Push(new GraphicsFontForm());
    }

    /// <summary>"red, green, blue" or "red, green, blue, alpha", 0 to 255 each; nothing is clear.</summary>
    public static Vector4 GetColor(string? s) => GetInts(s) switch
    {
        [int r, int g, int b] => new Vector4(r, g, b, 255) / 255,
        [int r, int g, int b, int a, ..] => new Vector4(r, g, b, a) / 255,
        _ => default,
    };

    public static int[]? GetInts(string? s) => s == null ? null : s == "" ? [] : [.. s.Split(',').Select(number => JInteger.ParseInt(number.Trim()))];
}
