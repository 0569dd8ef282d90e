/*
 * Turns one line of a picture list into the values that ResourceManager makes a picture from.
 * Parse cuts the line at its commas, takes the first piece as the file and hands each further
 * piece to Read, which stores it or refuses it. A later option overwrites an earlier one of its
 * kind. A refused one is only logged, and parsing goes on.
 */
namespace ruvod.vavoz.ui;

/// <summary>What the list of a set says of a picture: "file,option,option".</summary>
sealed record ImageOptions(string File)
{
    public string? Palette { get; private set; }
    public Image.Format Format { get; private set; } = Image.Format.Default;
    public Image.Filter Filter { get; private set; } = Image.Filter.Default;

    /// <summary>Keeps its file in memory, and is decoded when it is used.</summary>
    public bool IsEncoded { get; private set; }

    /// <summary>Lies loose beside the archive, and is read when it is used.</summary>
    public bool IsLoose { get; private set; }

    public int RenderQueue { get; private set; }
    public int Atlas { get; private set; } = -1;

    /// <summary>The size that drawing reckons with; 0 is the picture's own.</summary>
    public (int Width, int Height) Resolution { get; private set; }

    public static ImageOptions Parse(string text)
    {
        string[] pieces = ResourceManager.GetFileName(text).Split(',', StringSplitOptions.TrimEntries);
        var options = new ImageOptions(pieces[0]);
        // Read gets each piece in lower case for comparing and as written for the palette, whose
        // file name keeps its case.
        foreach (string option in pieces[1..])
            if (!options.Read(option, option.ToLowerInvariant()))
                Log.Info($"ｲﾒｰｼﾞのｵﾌﾟｼｮﾝが[bin][res][pt][bi][tri][24][32][565][4444][*.pal][q][@]のどれにも当てはまりません:{text}");
        return options;
    }

    bool Read(string written, string option)
    {
        switch (option)
        {
            case "bin": IsEncoded = true; return true;
            case "res": IsLoose = true; return true;
            case "pt": Filter = Image.Filter.Point; return true;
            case "bi": Filter = Image.Filter.Bilinear; return true;
            case "tri": Filter = Image.Filter.Trilinear; return true;
            case "24": Format = Image.Format.RGB24; return true;
            case "565": Format = Image.Format.RGB565; return true;
            case "32": Format = Image.Format.ARGB32; return true;
            case "4444": Format = Image.Format.ARGB4444; return true;
        }
        // Tested first, so a palette file with an x in its name isn't taken for a size.
        if (option.EndsWith(".pal", StringComparison.Ordinal)) Palette = written;
        else if (option is ['q', '+' or '-', ..]) RenderQueue = JInteger.ParseInt(option[2..]) * (option[1] == '-' ? -1 : 1);
        else if (option.StartsWith('@')) Atlas = option == "@" ? 0 : JInteger.ParseInt(option[1..]);
        else if (!option.Contains('x')) return false;
        else if (option[0] != 'e' || Language.English())
        {
            // "240x320" gives (240, 320). "e240x320" gives the same in English; otherwise it is
            // accepted without effect, and a size set before it stands.
            string[] size = option.TrimStart('e').Split('x');
            Resolution = (JInteger.ParseInt(size[0]), JInteger.ParseInt(size[1]));
        }
        return true;
    }
}
