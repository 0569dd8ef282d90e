namespace ruvod.vavoz.util;

public static partial class Language
{
    /// <summary>A text without the signs and numbers at its end: "Lift 2" is "Lift " and "2".</summary>
    public sealed class NameElement
    {
        public readonly string Id, Text, Footer;

        public NameElement(string id, string src)
        {
            int end = src.Length;
            while (end > 0 && !IsLocalize(src[end - 1])) end--;
            (Id, Text, Footer) = (id, src[..end], src[end..]);
        }

        /// <summary>Is it a letter that a translator has to read?</summary>
        public static bool IsLocalize(char c) => c is not ('+' or '-' or >= '0' and <= '9' or >= 'Ⅰ' and <= 'Ⅹ');

        public override string ToString() => Text + Footer;
    }
}
