namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public bool AddPaymentMoney(string productId, string orderCode, string purchaseToken, int amount, int action, bool async) => throw new NotImplementedException();
    public int GetPaymentMoney() => throw new NotImplementedException();
    public string? VerificationReceipt(string productId, string orderCode, string purchaseToken, bool subscription) => throw new NotImplementedException();
    public string[] ConnectGift(string code) => throw new NotImplementedException();
    public static byte[]? Expand(byte[]? data) => throw new NotImplementedException();
}
