using System.Text.RegularExpressions;

namespace system.billing;

/// <summary>What other stores write into their receipts.</summary>
partial class StoreBase
{
    /// <summary>The player's local time: "2026年1月5日9時3分7秒".</summary>
    public static string GetRealTimeStr(long timeMillis)
    {
        var calendar = new JCalendar();
        calendar.SetTimeInMillis(timeMillis);
        return calendar.GetString("[YYYY]年[M]月[D]日[H]時[m]分[s]秒");
    }

    /// <summary>When a subscription begins and ends; null if the text doesn't say it.</summary>
    public static (long Start, long End)? GetSubscriptionTime(string? json, string productID)
    {
        if (json == null) return null;
        if (long.TryParse(Json.ReadJSon(json, "startTimeMillis"), out long start) && long.TryParse(Json.ReadJSon(json, "expiryTimeMillis"), out long end)) return (start, end);
        Log.Info($"no time of subscription {productID}");
        return null;
    }

    /// <summary>A value of one order among several in a receipt.</summary>
    public static string? GetVavozJson(string json, string orderId, string key) =>
        GetSplitReceipt(json, "in_app")?.FirstOrDefault(order => Json.ReadJSon(order, "transaction_id") == orderId) is { } found ? Json.ReadJSon(found, key) : null;

    /// <summary>The objects of an array, without their braces.</summary>
    static string[]? GetSplitReceipt(string json, string key)
    {
        int at = json.IndexOf(key, StringComparison.Ordinal), from = at < 0 ? -1 : json.IndexOf('[', at);
        if (from < 0) return null;
        int to = json.IndexOf(']', from);
        return [.. Regex.Matches(json[from..(to < 0 ? json.Length : to)], "{([^}]*)}").Select(match => match.Groups[1].Value)];
    }
}
