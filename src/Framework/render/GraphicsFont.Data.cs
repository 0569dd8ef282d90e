using System.Numerics;
using System.Text;

namespace ruvod.vavoz.ui;

public static partial class GraphicsFont
{
    /// <summary>What a lettering says and how it looks.</summary>
    public class Data
    {
        internal readonly string langCode_ = LanguageCode;
        internal Image? image_;

        /// <summary>As it was stored with the picture; 0 if nobody asked.</summary>
        internal int hashCode_;

        string file_ = "";

        public Data() { }

        public Data(string file, string text, int fontSize, int wideSize, Vector4[] fontColors, int[]? fontColorEasing, Vector4 shadowColor, Vector4[]? outlineColors) =>
            Init(file, text, fontSize, wideSize, fontColors, fontColorEasing, shadowColor, outlineColors);

        /// <summary>Colours as 0xAARRGGBB.</summary>
        public Data(string file, string text, int fontSize, int wideSize, int[] fontColors, int[]? fontColorEasing, int shadowColor, int[]? outlineColors) =>
            Init(file, text, fontSize, wideSize, Array.ConvertAll(fontColors, Graphics.ArgbToColor), fontColorEasing, Graphics.ArgbToColor(shadowColor),
                outlineColors == null ? null : Array.ConvertAll(outlineColors, Graphics.ArgbToColor));

        /// <summary>Colours as <see cref="GetColor"/> reads them, with "|" between several.</summary>
        public Data(string file, string text, int fontSize, int wideSize, string fontColors, string? fontColorEasing, string? shadowColor, string? outlineColors) =>
            Init(file, text, fontSize, wideSize, GetColors(fontColors), GetInts(fontColorEasing), GetColor(shadowColor),
                string.IsNullOrEmpty(outlineColors) ? null : GetColors(outlineColors));

        static Vector4[] GetColors(string s) => Array.ConvertAll(s.Split('|'), GetColor);

        /// <summary>Its name, without what follows a full stop.</summary>
        public string File { get => file_; set => file_ = value.Split('.')[0]; }

        public string Text { get; set; } = "";
        public int FontSize { get; set; } = 12;

        /// <summary>Strokes are so many pixels wider.</summary>
        public int WideSize { get; set; }

        /// <summary>From top to bottom, up to three.</summary>
        public Vector4[] FontColors { get; set; } = [new(0, 0, 0, 1)];

        /// <summary>How softly they go over into one another.</summary>
        public int[]? FontColorEasing { get; set; }

        /// <summary>None, one, or the outer and the inner one.</summary>
        public Vector4[] OutlineColors { get; set; } = [];

        /// <summary>None if it is clear.</summary>
        public Vector4 ShadowColor { get; set; }

        public void Init(string file, string text, int fontSize, int wideSize, Vector4[] fontColors, int[]? fontColorEasing, Vector4 shadowColor, Vector4[]? outlineColors)
        {
            (File, Text, FontSize, WideSize) = (file, Language.TranslateText(text, true) ?? "", fontSize, wideSize);
            (FontColors, FontColorEasing, ShadowColor, OutlineColors) = (fontColors, fontColorEasing, shadowColor, outlineColors ?? []);
        }

        /// <summary>The same in each run and on each computer, for it is stored with the picture.</summary>
        public override int GetHashCode()
        {
            if (hashCode_ != 0) return hashCode_;
            string[] parts =
            [
                File, Text, $"{FontSize}", $"{WideSize}", Name(ShadowColor),
                .. FontColors.Select(Name), .. (FontColorEasing ?? []).Select(edging => $"{edging}"), .. OutlineColors.Select(Name),
            ];
            return (int)CRC64.GetValue(Encoding.UTF8.GetBytes(string.Join(',', parts)));

            static string Name(Vector4 color) => $"{Graphics.ColorToArgb(color):X8}";
        }

        public void Dispose()
        {
            image_?.Dispose();
            image_ = null;
        }
    }
}
