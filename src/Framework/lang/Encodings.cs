using System.Text;

namespace java.lang;

/// <summary>Text encodings by the names that data files and callers use.</summary>
static class Encodings
{
    static Encodings() => Encoding.RegisterProvider(CodePagesEncodingProvider.Instance);

    public static Encoding Get(string name) => Encoding.GetEncoding(name.ToUpperInvariant() == "JIS" ? "iso-2022-jp" : name);
    public static Encoding Windows(int codePage) => Encoding.GetEncoding(codePage);
    public static Encoding Windows932 => Windows(932);
}
