namespace system.billing;

/// <summary>A store's words for its kinds of products.</summary>
public static class IabHelper
{
    public const string ITEM_TYPE_INAPP = "inapp", ITEM_TYPE_SUBS = "subs";
}
