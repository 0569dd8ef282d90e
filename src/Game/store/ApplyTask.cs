namespace system.billing;

/// <summary>
/// Something to be delivered, or taken back: a product, or a gift from the server, which is a product's id with or without
/// a name ("ticket_1,Gift"), or a talk: who speaks and what is said, with a tab between.
/// </summary>
public class ApplyTask
{
    public const int TYPE_PROVISION = 0, TYPE_CANCEL = 1;
    const char ScriptMark = '@';
    const string TalkMark = "\t";

    public BillingItem? item_;
    public string gift_ = "";

    /// <summary>The player is shown it.</summary>
    public bool notice_;

    /// <summary>Handed out already in this run.</summary>
    public bool lock_;
    public int type_;
    public string name_ = "", productId_ = "", provisionType_ = "", provisionValueS_ = "";
    public int provisionValueI_;
    public int talkCharaId_;
    public string? talkText_;

    public ApplyTask() { }
    public ApplyTask(BillingItem item, int type, bool notice) => Init(item, "", type, notice);
    public ApplyTask(string gift) => Init(null, gift, TYPE_PROVISION, true);

    void Init(BillingItem? item, string gift, int type, bool notice)
    {
        (item_, gift_, type_, notice_) = (item, gift, type, notice);
        if (item != null)
        {
            (name_, productId_, provisionType_) = (item.name_, item.productId_, item.provisionType_);
            (provisionValueS_, provisionValueI_) = (item.provisionValueS_ ?? "", item.provisionValueI_);
        }
        else if (gift.Contains(TalkMark))
        {
            string[] talk = StringUtil.Split(gift, TalkMark);
            (talkCharaId_, talkText_) = (JInteger.ParseInt(talk[0]), talk[1]);
        }
        else if (gift != "" && !IsGiftScript()) ReadProduct(StringUtil.Split(gift, ","));
    }

    void ReadProduct(string[] gift)
    {
        string[] parts = StringUtil.Split(gift[0], "_");
        productId_ = gift[0];
        if (parts.Length > 0) provisionType_ = parts[0];
        if (parts.Length > 1) provisionValueS_ = parts[1];
        provisionValueI_ = BillingItem.Amount(provisionValueS_);
        name_ = gift.Length > 1 ? gift[1] : "";
        if (name_ == "") name_ = CatalogueName();
    }

    /// <summary>The name of a product like this one: of the same amount, else a set for a set, else a single one.</summary>
    string CatalogueName()
    {
        BillingItem? exact = null, set = null, single = null;
        foreach (var item in BillingManager.GetInstance().GetItems())
        {
            if (item?.provisionType_ != provisionType_) continue;
            if (item.provisionValueS_ == provisionValueS_) exact = item;
            else if (item.provisionValueI_ >= 2 && provisionValueI_ > 1) set = item;
            else single = item;
        }
        return (exact ?? set ?? single)?.name_ ?? "";
    }

    public bool Enable() => IsItem() || IsGift();
    public bool IsItem() => item_ != null;
    public bool IsGift() => gift_ != "";
    public bool IsGiftScript() => gift_.StartsWith(ScriptMark);

    /// <summary>Does it belong to the game that is played?</summary>
    public bool IsGameApply() => IsGift() || item_?.Check(BillingItem.FLAG_GAMEONLY) == true;

    public bool Equals(ApplyTask obj) =>
        item_ != null && obj.item_ != null ? item_ == obj.item_ && type_ == obj.type_ :
        IsGift() ? gift_ == obj.gift_ :
        item_ == null && !obj.Enable();

    public void Serialize(OutputStream os)
    {
        StreamUtil.WriteInt(os, item_?.id_ ?? -1);
        StreamUtil.WriteString(os, gift_);
        StreamUtil.WriteByte(os, type_);
        StreamUtil.WriteBoolean(os, notice_);
    }

    public void Deserialize(InputStream stream)
    {
        var item = BillingManager.GetInstance().GetItem(StreamUtil.ReadInt(stream));
        string gift = StreamUtil.ReadString(stream) ?? "";
        int type = StreamUtil.ReadByte(stream);
        Init(item, gift, type, StreamUtil.ReadBoolean(stream));
    }
}
