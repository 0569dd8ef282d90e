/*
 * Makes one picture, sheet or sound out of one list line. LoadStart passes the private loaders to
 * Make, which calls them for the lines whose turn it is. A null result keeps what the number
 * already held, or else is logged as a missing file. The loaders rely on the record numbers and
 * directory_, which are set before LoadStart runs.
 */
namespace ruvod.vavoz.ui;

// One thing out of one line.
public partial class ResourceManager
{
    public const int SOUND_MLD = 0, SOUND_MMF = 1, SOUND_SPF = 2, SOUND_MIDI = 3, SOUND_WAVE = 4, SOUND_JET = 5, SOUND_OGG = 6;

    /// <summary>
    /// The order must match the SOUND_ constants, because LoadSound uses the index found here as
    /// the format: "ogg" stands at 6, which is SOUND_OGG.
    /// </summary>
    public static readonly string[] SOUND_EXT = ["mld", "mmf", "spf", "mid", "wav", "jet", "ogg"];

    public static Image? LoadImage(byte[] src, Image.Format format, Image.Filter filterMode) => Image.Load(src, format, filterMode);
    public static Image? LoadImage(InputStream stream, Image.Format format, Image.Filter filterMode) => Image.Load(stream, format, filterMode);
    public static Seb LoadSeb(byte[] src) => new(src);
    public static Seb LoadSeb(InputStream stream) => new(stream);

    /// <summary>Null for a format that isn't played.</summary>
    public static SoundBase? LoadSound(string file, int format) => format == SOUND_OGG ? SoundOGG.Load(Config.ConvertExtension(file)) : null;

    public static SoundBase LoadSound(byte[] src, int format) => throw new NotSupportedException("loadSound:バイナリからのロードは対応していません。");
    public static SoundBase LoadSound(InputStream stream, int format) => throw new NotSupportedException("loadSound:ストリームからのロードは対応していません。");

    Image? LoadImage(JarInflater jar, string text)
    {
        var options = ImageOptions.Parse(text);
        var image = Open(jar, options);
        if (image == null) return null;
        // The bits start as 255, so names are kept unless SetRecordNameBits clears them.
        if ((recordNameBits_ & RECORDNAME_IMAGE) != 0) image.Name = options.File;
        (image.Resource, image.RenderQueue, image.ImageAtlasId, image.UseBin) = (this, options.RenderQueue, options.Atlas, options.IsEncoded);
        image.SetStandardResolution(options.Resolution.Width, options.Resolution.Height);
        return image;
    }

    Image? Open(JarInflater jar, ImageOptions options)
    {
        // Tested first: a set out of a record only notes where the picture lies, so "res" has no
        // effect on it and a missing file isn't noticed here.
        if (rsId_ != -1) return new(rsId_, rcId_, options.File, options.Palette, options.Format, options.Filter);
        if (options.IsLoose) return new(jar.GetDirectory() + options.File, options.Palette, options.Format, options.Filter);
        if (jar.Read(options.File) is not { } data) return null;
        var atlases = ImageAtlasManager.GetInstance();
        // The name with its folder is tried before the bare one. A picture found this way is
        // returned without the palette, format and filter of its line; "bin" skips the search.
        if (!options.IsEncoded && (atlases.LoadImageFromAtlas(FolderName + "/" + options.File, data) ?? atlases.LoadImageFromAtlas(options.File, data)) is { } stored) return stored;
        // Changes the file's bytes, so it has to come before both ways of making the picture.
        if (options.Palette != null) Image.OverwritePaletteData(data, jar.GetData(options.Palette));
        if (options.IsEncoded) return new(data, options.Format, options.Filter);
        // Make catches an IOException, so one bad picture is logged and the rest still load.
        var image = Image.Load(data, options.Format, options.Filter) ?? throw new IOException("not a picture");
        image.GetAlphaType();    // now, not at the first draw
        return image;
    }

    /// <summary>A file that is listed twice is read once: "u" and "v" mirror a sheet, "c4" keeps four cells of each layer.</summary>
    Seb? LoadSeb(JarInflater jar, string text, Dictionary<string, Seb> firsts)
    {
        string[] pieces = GetFileName(text).Split(',', StringSplitOptions.TrimEntries);
        string file = pieces[0];
        // The key is the file without its options, so "a,u" after "a" is built from the first
        // sheet and not read again. A missing file isn't remembered.
        var sheet = firsts.TryGetValue(file, out var first) ? new Seb(first)
            : jar.Read(file) is { } data ? firsts[file] = new Seb(data) : null;
        if (sheet == null) return null;
        if ((recordNameBits_ & RECORDNAME_SEB) != 0) sheet.Name = file;
        sheet.Resource = this;
        // Both flags come from this line alone, and are passed even when neither is set.
        sheet.Reverse(pieces.Skip(1).Any(option => option.StartsWith('u')), pieces.Skip(1).Any(option => option.StartsWith('v')));
        foreach (string option in pieces[1..])
            if (option.StartsWith('c')) sheet.SetCacheSize(JInteger.ParseInt(option[1..]));
        return sheet;
    }

    SoundBase? LoadSound(string text)
    {
        // The whole line is the name, in lower case; no options are split off.
        string name = Config.ConvertExtension(text.ToLowerInvariant());
        // An unknown extension gives -1, for which LoadSound returns null.
        int format = Array.FindIndex(SOUND_EXT, name.EndsWith);
        var made = LoadSound(directory_ + name, format);
        if (made != null && (recordNameBits_ & RECORDNAME_SOUND) != 0) made.Name = name;
        return made;
    }
}
