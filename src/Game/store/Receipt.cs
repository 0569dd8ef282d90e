using System.Buffers.Binary;
using System.Text;

namespace system.billing;

/// <summary>
/// The store's text for one purchase. It is kept obscured, with a checksum. One that was damaged can't be read any more:
/// it is left out everywhere, but stored again as it is.
/// </summary>
public class Receipt
{
    public const int TYPE_CONSUMABLE = 0, TYPE_NON_CONSUMABLE = 1, TYPE_SUBSCRIPTION = 2;

    public enum State { None, Consume }

    static byte[] PASSKEY => Config.RECEIPT_KEY;

    string productID_ = "", receipt_ = "";
    public State state_;
    public int productType_;

    /// <summary>Booked at the payment server.</summary>
    public bool paymentComplete_;

    /// <summary>In milliseconds.</summary>
    public long purchaseTime_;

    Lazy<Purchase?> purchase_;
    string verificationJsonTmp_ = "";
    string? verificationResultTmp_;

    Receipt() => purchase_ = new(ReadPurchase);

    /// <param name="receipt">The purchase as the store writes it.</param>
    public Receipt(string productID, string receipt, int productType) : this()
    {
        (productID_, receipt_, productType_) = (PasswordEncode(productID), PasswordEncode(receipt), productType);
        purchaseTime_ = GetPurchase().mPurchaseTime;
    }

    public string GetProductID() => PasswordDecodeToString(productID_) ?? throw new IllegalFileException("a damaged receipt");
    public string GetReceipt() => PasswordDecodeToString(receipt_) ?? throw new IllegalFileException("a damaged receipt");
    public string GetJson() => Json.AdjustJson(GetReceipt());
    public string? GetJsonParam(string tag) => Json.ReadJSon(GetJson(), tag);
    public string? GetOrderId() => GetJsonParam(Json.JsonParam.ORDER_ID);
    public int GetProductType() => productType_;
    public static string GetItemType(int type) => type == TYPE_SUBSCRIPTION ? IabHelper.ITEM_TYPE_SUBS : IabHelper.ITEM_TYPE_INAPP;

    public Purchase GetPurchase() => new(GetItemType(productType_), GetJson(), GetJsonParam(Json.JsonParam.SIGNATURE));

    /// <summary>Null for a damaged one.</summary>
    internal Purchase? Known => purchase_.Value;

    Purchase? ReadPurchase()
    {
        try
        {
            GetProductID();
            return GetPurchase();
        }
        catch (Exception e) when (e is not ThreadEndException)
        {
            Log.Info(e);
            return null;
        }
    }

    public void Copy(Receipt r)
    {
        (productID_, receipt_, state_, productType_) = (r.productID_, r.receipt_, r.state_, r.productType_);
        purchase_ = new(ReadPurchase);
    }

    /// <summary>A copy equals its original.</summary>
    public override bool Equals(object? o) => o is Receipt other && ReferenceEquals(productID_, other.productID_) && ReferenceEquals(receipt_, other.receipt_);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(receipt_);

    public void Consume()
    {
        if (productType_ == TYPE_CONSUMABLE) state_ = State.Consume;
    }

    public bool IsConsume() => productType_ == TYPE_CONSUMABLE && state_ == State.Consume;
    public bool IsTicketProduct() => StoreBase.IsPaymentProduct(GetProductID());

    /// <summary>The server's word on it. An unchanged receipt is asked about once.</summary>
    public string? VerificationReceipt(bool sub)
    {
        string json = GetJson();
        if (verificationJsonTmp_ == json) return verificationResultTmp_;
        string token = GetJsonParam(Json.JsonParam.TOKEN) ?? GetJsonParam(Json.JsonParam.PURCHASE_TOKEN) ?? "";
        verificationResultTmp_ = RuvodBase.GetInstance().VerificationReceipt(GetProductID(), GetOrderId() ?? "", token, sub);
        verificationJsonTmp_ = json;
        return verificationResultTmp_;
    }

    public void Save(OutputStream stream)
    {
        // One byte a letter: what was damaged on the disk stays as it was.
        StreamUtil.Write(stream, Encoding.Latin1.GetBytes(productID_), true);
        StreamUtil.Write(stream, Encoding.Latin1.GetBytes(receipt_), true);
        StreamUtil.WriteInt(stream, (int)state_);
        StreamUtil.WriteInt(stream, productType_);
        StreamUtil.WriteBoolean(stream, paymentComplete_);
        StreamUtil.WriteLong(stream, purchaseTime_);
    }

    public static Receipt Load(InputStream stream)
    {
        string Text() => Encoding.Latin1.GetString(StreamUtil.Read(stream, true) ?? []);
        return new()
        {
            productID_ = Text(),
            receipt_ = Text(),
            state_ = (State)StreamUtil.ReadInt(stream),
            productType_ = StreamUtil.ReadInt(stream),
            paymentComplete_ = StreamUtil.ReadBoolean(stream),
            purchaseTime_ = StreamUtil.ReadLong(stream),
        };
    }

    public static string PasswordEncode(string src) => PasswordEncode(Encoding.UTF8.GetBytes(src));

    /// <summary>The checksum and the packed bytes, obscured, in letters.</summary>
    public static string PasswordEncode(byte[] src)
    {
        byte[] payload = Compressor.Compress(src, timed: false);
        var block = new byte[CRC64.SIZE + payload.Length];
        BinaryPrimitives.WriteInt64LittleEndian(block, CRC64.GetValue(payload));
        payload.CopyTo(block, CRC64.SIZE);
        Encrypter.Encode(block, PASSKEY);
        return Base64.Encode(block);
    }

    public static string? PasswordDecodeToString(string src) => PasswordDecodeToBytes(src) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <summary>Null for a damaged text.</summary>
    public static byte[]? PasswordDecodeToBytes(string src)
    {
        if (Base64.Decode(src) is not { Length: >= CRC64.SIZE } block) return null;
        Encrypter.Decode(block, PASSKEY);
        byte[] payload = block[CRC64.SIZE..];
        return CRC64.GetValue(payload) == BinaryPrimitives.ReadInt64LittleEndian(block) ? Compressor.Expand(payload, timed: false) : null;
    }
}
