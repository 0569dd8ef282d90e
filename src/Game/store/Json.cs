using System.Globalization;
using System.Text.RegularExpressions;

namespace system.billing;

/// <summary>The few words that are read from a store's texts, and a purchase's text in a form of its own.</summary>
public static class Json
{
    /// <summary>The keys of a purchase, in the order in which they are written.</summary>
    public static class JsonParam
    {
        public const string
            ORDER_ID = "orderId", PACKAGE_NAME = "packageName", PRODUCT_ID = "productId", PURCHASE_TIME = "purchaseTime",
            PURCHASE_STATE = "purchaseState", DEVELOPER_PAYLOAD = "developerPayload", TOKEN = "token", PURCHASE_TOKEN = "purchaseToken",
            SIGNATURE = "signature";

        internal static readonly string[] All =
            [ORDER_ID, PACKAGE_NAME, PRODUCT_ID, PURCHASE_TIME, PURCHASE_STATE, DEVELOPER_PAYLOAD, TOKEN, PURCHASE_TOKEN, SIGNATURE];
    }

    /// <summary>A text without its quotes, or a number's digits; "" for any other value, null for none.</summary>
    public static string? ReadJSon(string? json, string? key) => Read(json, key, ':') ?? Read(json, key, '=');

    internal static string? Read(string? json, string? key, char sign)
    {
        if (json == null || key == null) return null;
        var match = Regex.Match(json, $"\"{key}\"\\s*{sign}\\s*(\"[^\"]*\"|[0-9.]*)", RegexOptions.CultureInvariant);
        return match.Success ? match.Groups[1].Value.Trim('"') : null;
    }

    /// <summary>
    /// A receipt's purchase, always in the same order: purchases are told apart by this text.
    /// </summary>
    public static string AdjustJson(string receipt)
    {
        receipt = receipt.Replace("\\", "", StringComparison.Ordinal);
        return MakeJson([.. from key in JsonParam.All let value = ReadJSon(receipt, key) where !string.IsNullOrEmpty(value) select Record(key, value, "")]);
    }

    public static string MakeJson(string[] records) => "{" + string.Join(',', records) + "}";

    /// <summary>A key and its value. Numbers have no quotes.</summary>
    /// <param name="tag">Named in the log when there is no value.</param>
    public static string Record(string type, string? value, string tag)
    {
        if (string.IsNullOrEmpty(value))
        {
            if (tag != "") Log.Info($"--- {tag} に未設定の項目があります ---");
            Log.Info("type:" + type);
            value = "";
        }
        value = StringUtil.Escape(value);
        const NumberStyles plain = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint;
        return decimal.TryParse(value, plain, CultureInfo.InvariantCulture, out decimal number)
            ? $"\"{type}\":{number.ToString(CultureInfo.InvariantCulture)}"
            : $"\"{type}\":\"{value}\"";
    }
}
