using System.Globalization;

namespace ext.util;

// How wide numbers made of pictures are. Frame n of a number sheet is the character '0' + n; the signs lie behind the digits.
public static partial class Lib
{
    static AppData? apdat_;

    /// <summary>Whose digit pictures are drawn.</summary>
    public static void Setup(AppData apdat) => apdat_ = apdat;

    static int GetNumberWidth(int sebId, int frame) => GetWidth((apdat_ ?? AppData.GetInstance()).resCom_.seb[sebId], frame);

    /// <summary>Every character as wide as a digit, but a point; commas aren't drawn.</summary>
    public static int GetNumImageWidth(string value, int seb, int padding = 0)
    {
        int digit = GetNumberWidth(seb, 0), width = padding;
        foreach (char c in value)
            if (c != ',') width += padding + (c == '.' ? 1 : digit);
        return width;
    }

    /// <summary>A character's own width; 0 for one that the sheet lacks.</summary>
    public static int GetNumImageWidth(char c, int sebId) => c == ',' ? 0 : GetNumberWidth(sebId, c switch
    {
        '%' => 23,
        '+' => 14,
        'G' or '円' => 17,
        'K' or '万' => 12,
        '人' => 20,
        _ => c - '0',
    });

    public static int MeasureNumImageWidth(string value, int sebId) => value.Sum(c => GetNumImageWidth(c, sebId));
    public static int MeasureNumImageWidth(long value, int sebId) => MeasureNumImageWidth(value.ToString(CultureInfo.InvariantCulture), sebId);
}
