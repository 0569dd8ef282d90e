namespace system.billing;

/// <summary>One product of the shop. Its id says what is delivered: "ticket_10_case0_01" are ten tickets, the second of a series.</summary>
public class BillingItem
{
    /// <summary>Bought as often as the player likes: each purchase is consumed at the store, then delivered.</summary>
    public const int FLAG_CONSUME = 1;
    /// <summary>Delivered into a running game, and once in each game.</summary>
    public const int FLAG_GAMEONLY = 2;
    public const int FLAG_NOTSALE = 4, FLAG_NEW = 8;
    public const int STATE_SALE = 0, STATE_PURCHASED = 1;
    public const int TYPE_INAPP = 0, TYPE_SUBSCRIPTION = 1;

    public int id_;
    public string productId_ = "";
    public string name_ = "", price_ = "", explain_ = "";
    public int type_, flag_, state_;

    /// <summary>Delivered.</summary>
    public bool provision_;
    public Purchase? purchase_;

    /// <summary>Bought in this run: the server hears of it when it is delivered.</summary>
    public bool purchaseNow_;

    // What is delivered, and how much of it, in words and as a number.
    public string provisionType_ = "";
    public string? provisionValueS_;
    public int provisionValueI_;

    /// <summary>Only developers see it.</summary>
    public bool testProduct_;

    /// <summary>The store has been asked to consume it, or may have been when the program ended.</summary>
    public bool consuming_;

    /// <summary>Known from the server, not from the store.</summary>
    public bool recovery_;
    public string? seriesName_;
    public int seriesNumber_ = -1;

    public virtual void Init(int id, int flag, string? productId, string name, string? price, int type, string? explain)
    {
        (id_, flag_, productId_, name_, price_, type_, explain_) = (id, flag, productId ?? "", name, price ?? "", type, explain ?? "");
        string[] parts = StringUtil.Split(productId, "_");
        int mark = Array.FindIndex(parts, part => part.StartsWith("base", StringComparison.Ordinal) || part.StartsWith("case", StringComparison.Ordinal));
        testProduct_ = mark >= 0 && parts[mark].StartsWith("base", StringComparison.Ordinal);
        if (parts.Length > 0) provisionType_ = parts[0];
        if (mark > 1 || mark < 0 && parts.Length > 1) (provisionValueS_, provisionValueI_) = (parts[1], Amount(parts[1]));
        if (parts.Length >= 4) (seriesName_, seriesNumber_) = (string.Join('_', parts[..3]), JInteger.ParseInt(parts[3]));
    }

    /// <summary>A number, or "on" and "off"; 0 for any other text.</summary>
    internal static int Amount(string value) => value == "on" ? 1 : int.TryParse(value, out int amount) ? amount : 0;

    public static string GetPlatformProductID(string productID) => productID;

    public int GetId() => id_;
    public string GetProductId() => productId_;
    public string GetName() => name_;
    public int GetItemType() => type_;
    public string GetPrice() => price_;
    public string GetExplain() => explain_;
    public int GetState() => state_;
    public Purchase? GetPurchase() => purchase_;
    public string GetProvisionType() => provisionType_;
    public string? GetProvisionValueText() => provisionValueS_;
    public int GetProvisionValue() => provisionValueI_;
    public string? GetSeriesName() => seriesName_;
    public int GetSeriesNumber() => seriesNumber_;
    public bool CheckTestProduct() => testProduct_;
    public void ChangeState(int state) => state_ = state;
    public void SetProvision(bool provision) => provision_ = provision;
    public void SetPurchase(Purchase? purchase) => purchase_ = purchase;

    public bool Check(int bit) => (flag_ & bit) != 0;
    public void On(int bit) => flag_ |= bit;
    public void Off(int bit) => flag_ &= ~bit;

    /// <summary>Delivered? Without <paramref name="force"/> what belongs to a game isn't while none is played.</summary>
    public bool CheckProvision(bool force) => (force || !Check(FLAG_GAMEONLY) || BillingManager.GetInstance().CheckPlayingGame()) && provision_;

    public virtual void Serialize(OutputStream os)
    {
        StreamUtil.WriteByte(os, state_);
        StreamUtil.WriteByte(os, flag_);
        StreamUtil.WriteBoolean(os, provision_);
        StreamUtil.WriteBoolean(os, consuming_);
    }

    /// <summary>All flags but one are the catalogue's, whatever was stored.</summary>
    public virtual void Deserialize(InputStream stream)
    {
        state_ = StreamUtil.ReadByte(stream);
        int flag = StreamUtil.ReadByte(stream);
        provision_ = StreamUtil.ReadBoolean(stream);
        consuming_ = StreamUtil.ReadBoolean(stream);
        flag_ = flag_ & ~FLAG_NEW | flag & FLAG_NEW;
    }
}
