/*
 * Handles the player's input for each kind of page, once per update and only while the page's
 * worker has nothing pending. UpdatePage reads the keys into confirmed_ and back_, then branches
 * on type_, and the page methods move the cursor, push or pop forms, or start a worker job. The
 * shop page runs through mode_ first: greeting, list request, then browsing. Its list in sales_ is
 * rebuilt by UpdateSaleList, which also pulls select_ and scrollValue_ back into range.
 */
using system.billing;

namespace system.form;

// What the player does on each page.
public partial class BillingForm
{
    /// <summary>
    /// Rows of the sale list in view at once; ScrollUpdate keeps the cursor inside this window.
    /// </summary>
    const int SHOW_SALE_H = 6;

    /// <summary>Frames of the report: from the first on its text comes out, from the second on it may be closed.</summary>
    const int MAKET_ITEM_GET_END_FRAME = 25, MAKET_ITEM_GET_END_FRAME2 = 50;

    const string RealMoney = "こちらは<co=60,100,200>現実のお金で購入する</co>ステキな商品です。",
        AskParents = "ちびっこは、<co=60,100,200>保護者の方</co>に確認してから購入するようにして下さいね。フフフ。";

    static readonly int[] Directions = [Canvas.KEY_UP, Canvas.KEY_DOWN, Canvas.KEY_LEFT, Canvas.KEY_RIGHT];

    /// <summary>What the player answers in this update: a key tells it only once.</summary>
    bool confirmed_, back_;

    void UpdatePage()
    {
        // Two or more directions held together empty the buffer before any page reads it.
        if (Directions.Count(canvas_.CheckKeyState) > 1) canvas_.ClearKeyBuffer();
        (confirmed_, back_) = (canvas_.CheckKeyPulse(Canvas.KEY_SELECT), apdat_.IsPushSoftLabel(AppData.SOFT_MODORU));
        // The remainder wraps the counter to 0 before it could overflow into negative numbers.
        loopCounter_ = (loopCounter_ + 1) % int.MaxValue;
        switch (type_)
        {
            case TYPE_MARKET_NOTES:
                UpdateNotes();
                break;
            case TYPE_HTTP_CONNECT_ERR:
                if (confirmed_ || back_) Pop();
                break;
            case TYPE_SHOP:
                UpdateShop();
                break;
            case TYPE_BILLING_ITEM:
                MoveBetweenTwo();
                // Entry 1 buys and entry 0 opens the notes. The page stays open during the
                // purchase; HasSucceeded or HasFailed closes it.
                if (confirmed_ && select_ == 1) Begin(THTYPE_PURCHASE);
                else if (confirmed_) Push(new BillingForm(TYPE_MARKET_NOTES));
                else if (back_) Pop();
                break;
            case TYPE_RECEIVED_MARKET:
                UpdateReport();
                break;
            case TYPE_SHOP_CHOICE:
                MoveBetweenTwo();
                if (confirmed_ && select_ == 1) Push(new BillingForm(TYPE_SHOP));
                if (confirmed_ || back_) Pop();
                break;
        }
    }

    void MoveBetweenTwo()
    {
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP) || canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) select_ = (select_ + 1) % 2;
    }

    void UpdateNotes()
    {
        frame_ = (frame_ + 1) % int.MaxValue;
        // A step left is written as Length - 1, because -1 % Length would be negative in C#. With
        // two notes, left from page 0 gives (0 + 1) % 2 = 1.
        int step = canvas_.CheckKeyRepeat(Canvas.KEY_RIGHT) ? 1 : canvas_.CheckKeyRepeat(Canvas.KEY_LEFT) ? marketNotes_.Length - 1 : 0;
        if (step != 0)
        {
            page_ = (page_ + step) % marketNotes_.Length;
            ShowNote();
        }
        if (back_ || confirmed_) Pop();
    }

    /// <summary>The first confirmation shows the rest of the report, the second one delivers.</summary>
    void UpdateReport()
    {
        frame_ = (frame_ + 1) % int.MaxValue;
        if (!confirmed_ && !back_) return;
        if (frame_ < MAKET_ITEM_GET_END_FRAME2)
        {
            frame_ = MAKET_ITEM_GET_END_FRAME2;
            return;
        }
        // Only here does the task leave the waiting list and its item count as delivered, so this
        // page must have been created with a task.
        shop_.Provisioning(task_!);
        Pop();
    }

    void UpdateShop()
    {
        // Set by Choose: a product page was opened and may have changed what is sold out, so the
        // list is rebuilt without a new request.
        if (bform_ != null)
        {
            UpdateSaleList();
            bform_ = null;
        }
        if (mode_ < 2)
        {
            // The old value is compared, so the first update greets and the second requests the
            // list. mode_ reaches 2 even if the request is skipped.
            if (mode_++ == 0) Greet();
            else if (!skipUpdateSales_) Begin(THTYPE_GETLIST);
            return;
        }
        if (sales_ != null) ScrollControl(sales_.Length, SHOW_SALE_H);
        // The cast also rejects the cursor of an empty list: -1 becomes 4294967295, which is below
        // no length.
        if (confirmed_ && sales_ != null && (uint)select_ < sales_.Length) Choose(sales_[select_]);
        else if (back_) SayGoodbye();
        else if (Config.DEBUG && canvas_.CheckKeyPulse(Canvas.KEY_POUND)) ShowLog();
    }

    void Greet()
    {
        if (service_.Check(RuvodService.FLAG_BILLING_IN))
        {
            Say("フフフ<br>いらっしゃい。");
            return;
        }
        Say("ここは、世界的に見て超レアな<br>｢チケット｣を売るお店ですよ。", "なかなかの金額だからよく考えて買っていってくださいね。", "フフフ。");
        Remember(RuvodService.FLAG_BILLING_IN);
    }

    void Choose(BillingItem item)
    {
        // Offered keeps the last item of a wholly bought series in the list, so a sold-out one can
        // be chosen.
        if (item.state_ == BillingItem.STATE_PURCHASED)
        {
            Say("あー、残念ながら<br>そちらは<co=60,100,200>売り切れ</co>です。<br>他の商品もご覧下さいませ。");
            return;
        }
        if (!service_.Check(RuvodService.FLAG_BILLING_NOTES))
        {
            Say("おや、お目が高いですね。", RealMoney, AskParents);
            Remember(RuvodService.FLAG_BILLING_NOTES);
        }
        // The flag must be set before Init runs, or BeginItem would request the list again.
        Push(bform_ = new(TYPE_BILLING_ITEM) { item_ = item, skipUpdateSales_ = true });
    }

    void SayGoodbye()
    {
        if (service_.Check(RuvodService.FLAG_BILLING_OUT)) Say("フフフ<br>また来てくださいね。");
        else
        {
            Say("これからいつでもお店はありますからいつでも来て下さいね。");
            Remember(RuvodService.FLAG_BILLING_OUT);
        }
        Pop();
    }

    /// <summary>For developers: all that was ever bought, or what is owned now.</summary>
    void ShowLog()
    {
        // OnTouchEvent stores the touched button in select2_ before it raises the key that leads
        // here.
        bool now = select2_ != 0;
        string[] entries = now
            ? [.. from item in shop_.GetItemListAll()
                where item is { state_: BillingItem.STATE_PURCHASED, purchase_: not null }
                select $"{item.productId_}\n{item.purchase_!.mOrderId}"]
            : [.. shop_.GetPurchaseLog().Select(record => record.ToString())];
        var view = new PurchaseLogView(now ? "現在の購入状態" : "過去の購入履歴");
        view.SetLog(entries.Length, string.Join("\n\n", entries), !now);
        view.Show();
    }

    /// <summary>One product of each series: the first that can still be bought, else the last one.</summary>
    internal void UpdateSaleList()
    {
        // An item without a series is its own key and so forms a group of one.
        // "ticket_10_case0_01" and "ticket_10_case0_02" share the key "ticket_10_case0"; once 01
        // is bought, 02 takes its place.
        sales_ = [.. from item in shop_.GetSales()
            group item by item.seriesNumber_ == -1 ? item : (object?)item.seriesName_ into series
            select Offered([.. series])];
        // An empty list leaves select_ at -1.
        select_ = Math.Min(Math.Max(select_, 0), sales_.Length - 1);
        ScrollUpdate(sales_.Length, SHOW_SALE_H, select_);
    }

    /// <summary>
    /// MinBy gives null when everything is bought, and MaxBy then finds an item because a group is
    /// never empty.
    /// </summary>
    static BillingItem Offered(BillingItem[] series) =>
        series.Where(item => item.state_ != BillingItem.STATE_PURCHASED).MinBy(item => item.seriesNumber_) ?? series.MaxBy(item => item.seriesNumber_)!;

    void ScrollControl(int num, int showMax)
    {
        // Guards the remainders below against division by zero.
        if (num < 1) return;
        if (canvas_.CheckKeyRepeat(Canvas.KEY_UP)) select_ = (num + select_ - 1) % num;
        else if (canvas_.CheckKeyRepeat(Canvas.KEY_DOWN)) select_ = (select_ + 1) % num;
        ScrollUpdate(num, showMax, select_);
    }

    /// <summary>Moves the rows so that one of them can be seen, and none is missing at the end.</summary>
    void ScrollUpdate(int num, int showMax, int value)
    {
        if (num < 1) return;
        // Ten rows, six in view, cursor on 9: the range is 4 to 9, so an offset of 0 becomes 4.
        scrollValue_ = Math.Clamp(scrollValue_, value - showMax + 1, value);
        // If the list shrinks to seven rows while the offset is 4, it drops to 1 and the window is
        // full again.
        if (scrollValue_ > 0 && scrollValue_ + showMax > num) scrollValue_ = Math.Max(0, num - showMax);
    }
}
