namespace system.billing;

/// <summary>When an order was bought, consumed at the store and delivered.</summary>
public class PurchaseRecord(string productId, string orderId)
{
    public const int NONE = -1, PURCHASE = 0, CONSUME = 1, PROVISION = 2;

    public string productId_ = productId, orderId_ = orderId;

    /// <summary>For each state the second in which it was reached; −1 if it wasn't.</summary>
    public readonly int[] timestamp_ = [-1, -1, -1];
    public int state_ = NONE;

    /// <summary>The server doesn't know its latest state.</summary>
    public bool send_;

    public PurchaseRecord() : this("", "") { }

    public void ChangeState(int state, Purchase? purchase)
    {
        if (state == state_) return;
        long time = state == PURCHASE && purchase != null ? purchase.mPurchaseTime : ClockTime.GetTime();
        int seconds = (int)(time / 1000);
        state_ = state;
        if (timestamp_[state] == seconds) return;
        timestamp_[state] = seconds;
        send_ = true;
    }

    public string GetProductId() => productId_;
    public string GetOrderId() => orderId_;
    public int GetState() => state_;
    public string GetTimeStamp(int state) => Time(state, "[YYYY]-[MM]-[DD] [HH]:[mm]:[ss]");

    /// <summary>Only the day.</summary>
    public string GetTimeStampNengappi(int state) => Time(state, "[YYYY]-[MM]-[DD]");

    string Time(int state, string format)
    {
        if (timestamp_[state] < 1) return "";
        var calendar = new JCalendar();
        calendar.SetTimeInMillis(timestamp_[state] * 1000L);
        return calendar.GetString(format);
    }

    /// <summary>For the server.</summary>
    internal string ToLine() => $"{productId_},{orderId_},{state_},{string.Join(',', timestamp_)}";

    public override string ToString() =>
        $"{productId_} ({state_}) [{GetTimeStamp(PURCHASE)}][{GetTimeStamp(CONSUME)}][{GetTimeStamp(PROVISION)}]\n{orderId_}";

    public void Serialize(OutputStream os)
    {
        StreamUtil.WriteString(os, productId_);
        StreamUtil.WriteString(os, orderId_);
        foreach (int time in timestamp_) StreamUtil.WriteInt(os, time);
        StreamUtil.WriteByte(os, state_);
        StreamUtil.WriteBoolean(os, send_);
    }

    public void Deserialize(InputStream stream)
    {
        (productId_, orderId_) = (StreamUtil.ReadString(stream) ?? "", StreamUtil.ReadString(stream) ?? "");
        for (int i = 0; i < timestamp_.Length; i++) timestamp_[i] = StreamUtil.ReadInt(stream);
        (state_, send_) = (StreamUtil.ReadByte(stream), StreamUtil.ReadBoolean(stream));
    }
}
