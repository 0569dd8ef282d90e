using System.Text;
using System.Text.RegularExpressions;
using Brenquist.ContentBuilder.Packing;

namespace Brenquist.ContentBuilder.Languages;

/// <summary>
/// Languages made by machine, so that everything which only translations show can be seen. What isn't marked on a German
/// page was never translated, what lacks its end was cut off; Chinese has no blanks, and letters that the first font lacks.
/// </summary>
static partial class PracticePacks
{
    const string Vowels = "aeiouAEIOU", OtherVowels = "äéîöüÄÉÎÖÜ";
    const string Letters = "我你她說嗎這個人們在來大家好天地山水花草樹木東西南北春夏秋冬早晚今明年月日時分店買賣錢貨門窗樓梯車站路橋河海風雨雪光火石金銀紙筆書畫歌舞茶飯魚肉果菜糖鹽酒杯盤刀衣帽鞋包箱床桌椅燈鐘鏡球棋琴";

    /// <summary>Two tables beside the translators' own.</summary>
    public static void Write(Sources sources)
    {
        var template = new LanguageTemplate(Content.TextFiles(sources), new(sources.Languages));
        File.WriteAllText(Path.Combine(sources.Languages, "de.csv"), Table(template, "Übungsdeutsch", "de", (_, english) => Marked(english)));
        File.WriteAllText(Path.Combine(sources.Languages, "zh-TW.csv"), Table(template, "練習中文", "zh-TW", (japanese, _) => Chinese(japanese)));
    }

    static string Table(LanguageTemplate template, string title, string code, Func<string, string, string> translate)
    {
        var table = new StringBuilder($"@title,{title}\n@language,{code}\n@scale,100\n");
        foreach (var (number, text) in template.Texts)
            for (int page = 0; page < text.English.Count; page++)
                table.Append(page == 0 ? $"#{number:00000}" : "").Append(",\"")
                    .Append(translate(text.Japanese[Math.Min(page, text.Japanese.Count - 1)], text.English[page]).Replace("\"", "\"\"")).Append("\"\n");
        return table.ToString();
    }

    /// <summary>A third longer, with other vowels, between two marks. Blanks at the ends are room for a figure and stay outside.</summary>
    static string Marked(string english)
    {
        string words = english.Trim(' ');
        return words == "" ? english : english.Replace(words, Lengthened(words));
    }

    static string Lengthened(string english)
    {
        var text = new StringBuilder("⟦");
        int plain = 0;
        foreach (string part in Markup().Split(english))
        {
            bool markup = Markup().IsMatch(part);
            foreach (char letter in part)
            {
                int vowel = markup ? -1 : Vowels.IndexOf(letter);
                char shown = vowel < 0 ? letter : OtherVowels[vowel];
                text.Append(shown);
                if (!markup && char.IsLetter(letter) && ++plain % 3 == 0) text.Append(char.ToLowerInvariant(shown));
            }
        }
        return text.Append('⟧').ToString();
    }

    /// <summary>A letter for each Japanese one, and for every two of the narrow ones.</summary>
    static string Chinese(string japanese)
    {
        var text = new StringBuilder();
        int next = japanese.Aggregate(0, (sum, letter) => (sum * 31 + letter) % Letters.Length), narrow = 0;
        foreach (string part in Markup().Split(japanese))
        {
            if (Markup().IsMatch(part)) text.Append(part);
            else foreach (char letter in part)
            {
                bool isNarrow = letter is < '\u0080' or >= '｡' and <= 'ﾟ';
                if (char.IsAsciiDigit(letter)) text.Append(letter);
                else if (letter is not (' ' or '　') && !(isNarrow && narrow++ % 2 == 1)) text.Append(Letters[next++ % Letters.Length]);
            }
        }
        return text.ToString();
    }

    /// <summary>What stays: marks, places to fill, line ends. In brackets, so that splitting keeps them.</summary>
    [GeneratedRegex(@"(<[^<>]*>|\\n?)")]
    private static partial Regex Markup();
}
