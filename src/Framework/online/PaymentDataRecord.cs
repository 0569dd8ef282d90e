/*
 * Holds one booking of currency and turns it into bytes and back. The stream carries neither field
 * names nor a version, so Serialize and Deserialize must keep the same fields, types and order, or
 * every later value is misread.
 */
namespace ruvod.vavoz.system.payment;

/// <summary>The payment server refuses a purchase.</summary>
public class IllegalPurchaseException : Exception;

/// <summary>One booking of bought currency.</summary>
public class PaymentDataRecord : ISerializable
{
    public const int ACT_NONE = 0, ACT_NORMAL_BUY = 1, ACT_NORMAL_USE = 2;

    public string productId_ = "", orderId_ = "", purchaseToken_ = " ";
    public long timestamp_ = -1;
    /// <summary>Only such records are sent.</summary>
    public bool send_;
    public int amount_, actCode_;

    public void Serialize(OutputStream os)
    {
        StreamUtil.WriteString(os, productId_);
        StreamUtil.WriteString(os, orderId_);
        StreamUtil.WriteString(os, purchaseToken_);
        StreamUtil.WriteLong(os, timestamp_);
        StreamUtil.WriteBoolean(os, send_);
        StreamUtil.WriteInt(os, amount_);
        StreamUtil.WriteInt(os, actCode_);
    }

    public void Deserialize(InputStream stream)
    {
        productId_ = StreamUtil.ReadString(stream) ?? "";
        orderId_ = StreamUtil.ReadString(stream) ?? "";
        // A null string is read as "", so a token can come back empty although a new record starts
        // with a single space.
        purchaseToken_ = StreamUtil.ReadString(stream) ?? "";
        timestamp_ = StreamUtil.ReadLong(stream);
        send_ = StreamUtil.ReadBoolean(stream);
        amount_ = StreamUtil.ReadInt(stream);
        actCode_ = StreamUtil.ReadInt(stream);
    }

    public string GetTimeStamp(bool dayOnly)
    {
        // The initial -1 and 0 both count as no time and give an empty text, not a day around
        // 1970; from 1 millisecond on, the time is formatted.
        if (timestamp_ <= 0) return "";
        var time = new JCalendar();
        time.SetTimeInMillis(timestamp_);
        return time.GetString(dayOnly ? "[YYYY]-[MM]-[DD]" : "[YYYY]-[MM]-[DD] [HH]:[mm]:[ss]");
    }

    public override string ToString() => $"{productId_}[{timestamp_}]\n{orderId_}";
}
