using System.Text;
using ruvod.vavoz.system.payment;
using ruvod.vavoz.system.tapjoy.ui;

namespace ruvod.vavoz.system
{
    /// <summary>Bookings of bought currency, receipts and gifts. What can't be booked now waits in the queue.</summary>
    partial class RuvodBase
    {
        public const int PAY_MODE_GET = 1, PAY_MODE_ADD = 2, PAY_MODE_USE = 3;
        const string PAYMENT_CGI = "virtual_currency.php", PAY_ASYNC_TAG = "startUpSync";
        const int CONNECT_TRY_SLEEP = 100, Booked = 1;

        /// <summary>Tries of a request, by its mode.</summary>
        static readonly int[] CONNECT_TRY = [1, 2, 3, 1];

        /// <summary>Answers in words, in the order of their coming.</summary>
        public readonly List<string> connectPaymemtMoneyResponse_ = [];

        /// <summary>Set by the offerwall's component, where there is one.</summary>
        public static ITapjoy? GetTapjoy() => Only<ITapjoy>.Value;

        static PaymentDataRecord Booking(string productId, string orderId, string token, int amount, int action) => new()
        {
            productId_ = productId, orderId_ = orderId, purchaseToken_ = token, amount_ = amount, actCode_ = action,
            timestamp_ = ClockTime.GetTime(), send_ = true,
        };

        /// <summary>Books a purchase; true when the server, or the queue, has it. A refusal is an exception.</summary>
        public bool AddPaymentMoney(string productId, string orderCode, string purchaseToken, int amount, int action, bool async)
        {
            try
            {
                return Book(PAY_MODE_ADD, [Booking(productId, orderCode, purchaseToken, amount, action)], async);
            }
            catch (Exception e) when (e is not (IllegalPurchaseException or RuvodException or ThreadEndException))
            {
                Log.Info(e);
                return false;
            }
        }

        public bool UsePaymentMoney(int useAmount, int action) => UsePaymentMoney(useAmount, action, null, false);
        public bool UsePaymentMoney(List<PaymentDataRecord> list, bool async) => UsePaymentMoney(0, 0, list, async);

        public bool UsePaymentMoney(int useAmount, int action, List<PaymentDataRecord>? list, bool async)
        {
            try
            {
                return Book(PAY_MODE_USE, list ?? [Booking("", "", "ex", useAmount, action)], async);
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                Log.Info(e);
                return false;
            }
        }

        bool Book(int mode, List<PaymentDataRecord> records, bool async)
        {
            if (async || !Machine.Current.Ui.IsHere)    // the screen never waits for a server
            {
                int result = ConnectPaymemtMoney(mode, records, async);
                if (result == Booked) return true;
                if (mode == PAY_MODE_ADD && result is 2 or 3 or 10) throw new IllegalPurchaseException();
                if (async) return result == 0 && Keep();
            }
            if (ConnectPaymemtMoney(mode, records, async: true) == 0) Keep();
            return false;
        }

        /// <summary>Stores the queue. It waits there, whether this succeeds or not.</summary>
        bool Keep()
        {
            try
            {
                Save();
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                Log.Error(e);
            }
            return true;
        }

        /// <summary>Is the payment server there? Below 0: no.</summary>
        public int GetPaymentMoney()
        {
            try
            {
                return ConnectPaymemtMoney(PAY_MODE_GET, [new() { orderId_ = "get_order", productId_ = "get_product", send_ = true }], async: false);
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                Log.Info(e);
                return -1;
            }
        }

        /// <summary>The server's number; 0 when queued, −1 for any failure.</summary>
        public int ConnectPaymemtMoney(int mode, List<PaymentDataRecord> records, bool async)
        {
            if (userId_ == "" || mode is < PAY_MODE_GET or > PAY_MODE_USE) return -1;
            string package = IApplication.GetCurrentApp().GetPackageName();
            string[] lines = [.. records.Where(record => record.send_).Select(record =>
            {
                string order = record.orderId_ + (mode == PAY_MODE_USE && Config.APPLI_TYPE == Config.APPLITYPE_IPHONE ? "_" + userId_ : "");
                return $"{mode},{order},{record.productId_},{package},{record.amount_},{record.actCode_},{record.timestamp_},{record.purchaseToken_}" +
                    (mode == PAY_MODE_ADD ? ",1" : "");
            })];
            if (lines.Length == 0) return -1;
            byte[] body = Encoding.UTF8.GetBytes(string.Join('\t', lines));
            if (async)
            {
                ConnectAsync(PAYMENT_CGI + MakeQuery(PAY_ASYNC_TAG, "1"), body, count: 15, day: -1);
                return 0;
            }
            if (mode == PAY_MODE_USE) ExecuteAsyncConnects();
            int result = TryPayment(mode, body);
            if (mode != PAY_MODE_GET && IsAutoBackup) BackupUploadReserve();
            return result;
        }

        int TryPayment(int mode, byte[] body)
        {
            for (int i = 0; i < CONNECT_TRY[mode]; i++)
            {
                try
                {
                    if (Connect(PAYMENT_CGI, body) is { } reply)
                    {
                        if (reply.Length == 0) return i == 0 ? 0 : -1;
                        if (reply.Length == sizeof(int)) return StreamUtil.ReadInt(new ByteArrayInputStream(reply));
                        if (reply.Length > sizeof(int))
                        {
                            connectPaymemtMoneyResponse_.Add(Encoding.UTF8.GetString(reply));
                            return Booked;
                        }
                    }
                }
                catch (RuvodException e) when (IsPending(e.Message) || IsPending(e.DisplayMessage))
                {
                    throw;
                }
                catch (Exception e) when (e is not ThreadEndException)
                {
                    Log.Info(e);
                }
                JThread.Sleep(CONNECT_TRY_SLEEP);
            }
            return -1;

            static bool IsPending(string? text) => text != null && (text.Contains("Process pending purchases") || text.Contains("保留中の購入を処理して下さい"));
        }

        /// <summary>The server's word on a store's receipt; null if it has none.</summary>
        public string? VerificationReceipt(string productId, string orderCode, string purchaseToken, bool subscription)
        {
            string package = IApplication.GetCurrentApp().GetPackageName();
            string body = $"5,{orderCode},{productId},{package},0,0,{ClockTime.GetTime()},{purchaseToken},1,{(subscription ? 1 : 0)}";
            try
            {
                return Connect(PAYMENT_CGI, Encoding.UTF8.GetBytes(body)) is { Length: >= 5 } reply ? Encoding.UTF8.GetString(reply) : null;
            }
            catch (Exception e) when (e is not ThreadEndException)
            {
                Log.Info(e);
                return null;
            }
        }

        /// <summary>What a code from the outside brings, a line each.</summary>
        public string[] ConnectGift(string code)
        {
            if (OfflineMode || Connect("gift.php" + MakeQuery("pw", code)) is not { } reply) return [];
            return StringUtil.Split(Encoding.UTF8.GetString(reply), "\n", true);
        }
    }
}

namespace ruvod.vavoz.system.tapjoy.ui
{
    /// <summary>A component that rewards its player for looking at offers.</summary>
    public interface ITapjoy
    {
        /// <summary>Asks for the player's balance.</summary>
        void CallBalance();
    }
}
