using System.Globalization;
using System.Text;

namespace ruvod.vavoz.system;

/// <summary>Saved data that travels to those who help players, and back.</summary>
partial class RuvodBase
{
    const int PartSize = 1 << 20;
    const long MostData = 64 << 20;
    const int NothingThere = -200;

    static ReadOnlySpan<byte> Zip => "ZIP"u8;

    /// <summary>Where it travels; "" without a server.</summary>
    public static string URL_SP => Config.Address(Config.HOST_TRANSFER, $"/{Config.TRANSFER_FOLDER}/{(IsDevelopment ? "save_debug" : "save")}.php?pid={Config.PID}");

    /// <summary>Packed behind three letters, if that makes it shorter.</summary>
    /// <param name="verify">Unpack it again, for it is all that a player has.</param>
    public static byte[] Compress(byte[] data, bool verify)
    {
        if (data is not { Length: > 0 }) return data;
        byte[] packed = Compressor.Compress(data);
        if (packed.Length >= data.Length || verify && !(Unpack(packed) ?? []).AsSpan().SequenceEqual(data)) return data;
        return [.. Zip, .. packed];
    }

    /// <summary>Null for damaged data.</summary>
    public static byte[]? Expand(byte[]? data) => data == null || data.Length < 4 || !data.AsSpan().StartsWith(Zip) ? data : Unpack(data[Zip.Length..]);

    static byte[]? Unpack(byte[] packed)
    {
        try
        {
            return Compressor.Expand(packed);
        }
        catch (IllegalFileException e)
        {
            Log.Info(e);
            return null;
        }
    }

    public static void SpOut(byte[] data, string name, string? infomation, Exception? error) => SpOut(null, data, name, infomation, error);

    /// <summary>Sends data with a report of what happened.</summary>
    public static void SpOut(Progress? progress, byte[] data, string name, string? infomation, Exception? error)
    {
        if (progress != null) progress.Value = 0;
        string package = IApplication.GetCurrentApp().GetPackageName();
        string stamp = DateStamp();
        name = string.Concat(name.Where(letter => letter is not ('\b' or '\r' or '\n' or '\t'))).Trim();
        if (name != "") name = URLEncoder.Encode(" " + name);
        string url = $"{URL_SP}&ver={Config.APPLI_VERSION}{(error == null ? "" : "&err=1")}&pkg={package}";

        List<(string File, byte[] Data, int Position)> parts = [("info", Encoding.UTF8.GetBytes(Report($"pkg={package}" + (infomation == null ? "" : "\n" + infomation), error)), 0)];
        parts.AddRange(data.Chunk(PartSize).Select((part, i) => ("save", part, i)));
        for (int i = 0; i < parts.Count; i++)
        {
            var part = parts[i];
            Http.Connect($"{url}&file={part.File}&index={part.Position}&name=({stamp}){name}", part.Data, true);
            if (progress != null) progress.Value = 100 * (i + 1) / parts.Count;
        }
    }

    /// <summary>As in 2026.01.05_07.05.09: all parts of a transfer carry the same.</summary>
    public static string DateStamp() => new JCalendar().GetString("[YYYY].[MM].[DD]_[HH].[mm].[ss]");

    /// <summary>The device, the version and the error, a line each.</summary>
    static string Report(string infomation, Exception? error)
    {
        string user = GetInstance().userId_;
        var text = new StringBuilder($"dev={Config.GetPlatform()}[{(Config.VAVOZ_EDITOR ? "Editor" : $"{Environment.OSVersion.Platform}")}]\nver={Config.APPLI_VERSION}\n");
        if (user != "") text.Append("userid=" + user + "\n");
        text.Append($"locale={JLocale.GetDefault()}\n{infomation}{(infomation.EndsWith('\n') ? "" : "\n")}");
        return error == null ? text.ToString() : text.Append("error=").Append(DescribeError(error)).ToString();
    }

    /// <summary>The server's file that was asked last, if that failed, and the error from its type's name on.</summary>
    public static string DescribeError(Exception error)
    {
        var text = new StringBuilder();
        if (Http.GetErrorUrl() is { Length: > 0 } url) text.Append($"{Path.GetFileNameWithoutExtension(url.Split('?')[0])},{Http.GetErrorCode()}\n");
        string all = error.ToString();
        text.Append(all[(all.Split(':', '\n')[0].LastIndexOf('.') + 1)..]);
        int? status = error switch { ConnectionException connection => connection.GetStatus(), UIException ui => ui.GetStatus(), _ => null };
        return text + (status == null ? "" : $",{status}");
    }

    public static byte[] SpIn(string code) => SpIn(null, code);

    /// <summary>Fetches what lies there under a code; nothing if there is none. The server's copy goes only after the last byte has come.</summary>
    public static byte[] SpIn(Progress? progress, string code)
    {
        if (progress != null) progress.Value = 0;
        string server = $"{URL_SP}&ver={Config.APPLI_VERSION}", file = code == "" ? "save.bin" : URLEncoder.Encode(code + ".bin"), url = $"{server}&load={file}";
        byte[] answer = Http.Connect(url + "&size=1", null, false);
        if (IsRefused(answer))
        {
            string[] lines = Text(answer).Split('\n');
            return lines.Length > 1 && int.TryParse(lines[1], out int number) && number == NothingThere ? [] : throw new IOException(Text(answer));
        }
        if (!long.TryParse(Text(answer), NumberStyles.None, CultureInfo.InvariantCulture, out long size) || size > MostData) throw new IOException("a size of " + Text(answer));
        var data = new MemoryStream();
        while (data.Length < size)
        {
            long length = Math.Min(size - data.Length, PartSize);
            byte[] part = Http.Connect($"{url}&pos={data.Length}&len={length}", null, false);
            if (part.Length != length) throw new IOException($"{part.Length} bytes instead of {length}");
            data.Write(part);
            if (progress != null) progress.Value = (int)(data.Length * 100 / size);
        }
        if (code != "" && !Config.DEBUG) Http.Connect($"{server}&delete={file}", null, true);
        return data.ToArray();
    }

    static bool IsRefused(byte[] reply) => reply.AsSpan().StartsWith("NG"u8);
}
