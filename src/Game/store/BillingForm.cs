using system.billing;

namespace system.form;

/// <summary>
/// The ticket shop: its list, the page of one product, and the pages round them. What a page asks of the store runs in its
/// worker; the page acts on the outcome in its next update.
/// </summary>
public partial class BillingForm : MyFormBase
{
    public const int FORMID_BILLING = 900;

    public const int TYPE_MARKET_NOTES = 0, TYPE_HTTP_CONNECT_ERR = 1, TYPE_SHOP = 2, TYPE_BILLING_ITEM = 3, TYPE_RECEIVED_MARKET = 4, TYPE_SHOP_CHOICE = 5;

    // The worker's jobs.
    const int THTYPE_GETLIST = 0, THTYPE_PURCHASE = 1, THTYPE_GIFT = 2;

    /// <summary>The list is waited for at least so long.</summary>
    const int ShortestWaitMs = 350;
    const int UnknownCode = 210;

    const string
        NoConnection = "通信を許可し電波を確認して再起動してください。\n通信OFFの場合は一部の機能がご利用頂けない場合がございます。",
        NoConnectionDocomo = "通信を許可し電波を確認して再起動してください。\nおまかせロック等をご利用の方は解除をご確認ください。\n" +
            "ｷｯｽﾞiﾓｰﾄﾞﾌｨﾙﾀ設定中は一部機能がご利用頂けません。";

    /// <summary>What is to be known before buying, for platforms without a page of terms.</summary>
    static readonly string[] marketNotes_ = [RealMoney, AskParents];

    public int type_, frame_;

    /// <summary>The cursor, and that of the two buttons for developers.</summary>
    public int select_, select2_;
    int scrollValue_, page_, loopCounter_;

    /// <summary>How far the shop is: the greeting, the list's request, the list.</summary>
    int mode_;

    /// <summary>Until the first update there is nothing to see.</summary>
    bool untilActiveHide_ = true;
    TextLayout? textLay_;

    /// <summary>The product's page that was opened last.</summary>
    BillingForm? bform_;
    readonly ApplyTask? task_;
    BillingItem? item_;
    BillingItem[]? sales_;
    bool skipUpdateSales_;
    string password_ = "";
    string[] gift_ = [];
    readonly Worker worker_ = new();

    static RuvodBase service_ => RuvodBase.GetInstance();
    static MyBilling shop_ => MyBilling.GetInstance();

    /// <param name="provide">What is reported as delivered.</param>
    public BillingForm(int type = TYPE_MARKET_NOTES, ApplyTask? provide = null) : base(FORMID_BILLING) => (type_, task_) = (type, provide);

    public override string ToString() => $"BillingForm:{type_}";
    public override bool CheckMainWindow() => false;

    public override bool Init()
    {
        base.Init();
        LoadResource();
        frame_ = 0;
        switch (type_)
        {
            case TYPE_BILLING_ITEM:
                BeginItem();
                break;
            case TYPE_HTTP_CONNECT_ERR:
                textLay_ = Lay(166, Config.APPLI_TYPE == Config.APPLITYPE_DOCOMO ? NoConnectionDocomo : RuvodText.LT(NoConnection));
                break;
            case TYPE_MARKET_NOTES when Config.APPLI_TYPE == Config.APPLITYPE_ANDROID:
                OpenTerms();
                break;
            case TYPE_MARKET_NOTES:
                ShowNote();
                break;
        }
        ShowLabels();
        return true;
    }

    /// <summary>During a game the page is shown once; from then on it buys at once.</summary>
    void BeginItem()
    {
        if (shop_.CheckPlayingGame())
        {
            if (service_.Check(RuvodService.FLAG_BILLING_CONFIRM))
            {
                Begin(THTYPE_PURCHASE);
                return;
            }
            Remember(RuvodService.FLAG_BILLING_CONFIRM);
        }
        if (!skipUpdateSales_) Begin(THTYPE_GETLIST);
        select_ = 1;
    }

    /// <summary>They open in the browser, and this page closes at once.</summary>
    void OpenTerms()
    {
        string folder = Language.Japanese() ? "policy" : "policy/en";
        if (!Canvas.OpenBrowser(Config.Address(Config.HOST_SITE, $"/android/{folder}/app_gm{Config.PID}_kiyaku.html"))) Push(SubForm.MakeDialog(RuvodText.LT("通信に失敗しました")));
        Pop();
    }

    void ShowNote() => textLay_ = Lay(146, RuvodText.LT(marketNotes_[page_]));

    static TextLayout Lay(int width, string text)
    {
        var layout = new TextLayout();
        layout.SetSize(width, 124);
        layout.SetLineSpace(6);
        layout.SetColor(Ink);
        layout.SetText(text);
        layout.Flush();
        return layout;
    }

    /// <summary>"Back", unless the page waits.</summary>
    void ShowLabels()
    {
        int right = worker_.State == Worker.THSTATE_NONE ? AppData.SOFT_MODORU : AppData.SOFT_NONE;
        SetSoftLabels(AppData.SOFT_NONE, right);
    }

    /// <summary>Something is said or done once. It may be said again if it can't be stored.</summary>
    static void Remember(int flag)
    {
        service_.On(flag);
        BillingManager.Try(service_.Save);
    }

    void Begin(int job) => worker_.Start(job, () =>
    {
        switch (job)
        {
            case THTYPE_GETLIST:
                shop_.UpdateBillingItems(true);
                if (type_ == TYPE_SHOP) BillingManager.Try(() => shop_.UpdateApplyTask(true));
                break;
            case THTYPE_PURCHASE:
                shop_.LaunchPurchaseFlow(item_!);
                break;
            case THTYPE_GIFT:
                gift_ = service_.ConnectGift(password_);
                break;
        }
    });

    /// <summary>Asks for what a code brings.</summary>
    internal void TakeGift(string code)
    {
        password_ = code;
        Begin(THTYPE_GIFT);
    }

    public override bool Update()
    {
        base.Update();
        untilActiveHide_ = false;
        if (!Waits()) UpdatePage();
        ShowLabels();
        return true;
    }

    /// <summary>Is the page still waiting, or has the outcome led elsewhere?</summary>
    bool Waits()
    {
        switch (worker_.Take(worker_.Type == THTYPE_GETLIST ? ShortestWaitMs : 0))
        {
            case Worker.THSTATE_RUN:
                return true;
            case Worker.THSTATE_SUCCESS:
                return HasSucceeded();
            case Worker.THSTATE_FAILURE:
                Log.Info(worker_.Exception);
                HasFailed();
                return true;
            default:
                return false;
        }
    }

    bool HasSucceeded()
    {
        switch (worker_.Type)
        {
            case THTYPE_GIFT:
                AddGifts();
                return true;
            case THTYPE_PURCHASE:
                Pop();
                return true;
            default:
                if (type_ == TYPE_SHOP) UpdateSaleList();
                return false;
        }
    }

    void AddGifts()
    {
        foreach (string text in gift_.Reverse())
        {
            BillingManager.Try(() =>    // one that can't be read spoils no other
            {
                var gift = new ApplyTask(text);
                if (gift.Enable()) shop_.AddApplyTask(gift, false);
            });
        }
        if (!BillingManager.Try(service_.SaveAll)) service_.SetReserveSave(true);
        shop_.UpdateApplyTask(true);
    }

    void HasFailed()
    {
        if (worker_.Type == THTYPE_PURCHASE) Pop();
        else if (worker_.Type == THTYPE_GIFT)
            Push(worker_.ErrorCode == UnknownCode ? SubForm.MakeDialog(worker_.Error) : new BillingForm(TYPE_HTTP_CONNECT_ERR));
        else if (type_ == TYPE_SHOP && !service_.Check(RuvodService.FLAG_BILLING_LIST_ERR))
        {
            Say("おっと…<br>本部との<co=60,100,200>通信に失敗</co>してしまいました。", "電波や通信の状態を確認して<br>もう一回お店に来ると…",
                "本来のステキな商品が陳列されますよ。", "というわけで…<br>またお待ちしています。");
            service_.On(RuvodService.FLAG_BILLING_LIST_ERR);
            Pop();
        }
        else
        {
            Push(new BillingForm(TYPE_HTTP_CONNECT_ERR));
            Pop();
        }
    }

    /// <summary>The shopkeeper's words, one window after the other.</summary>
    void Say(params string[] talks)
    {
        foreach (string talk in talks) Push(SubForm.MakeTalkForm(MyBilling.SHOP_OWNER, talk, null));
    }

    public override int GetTouchValue(int type, int index) => KindOf(type) switch
    {
        GameView.VALUE_SCROLL => scrollValue_,
        GameView.VALUE_SELECT => select_,
        _ => base.GetTouchValue(type, index),
    };

    public override void SetTouchValue(int type, int value)
    {
        switch (KindOf(type))
        {
            case GameView.VALUE_SCROLL:
                scrollValue_ = value;
                break;
            case GameView.VALUE_SELECT:
                select_ = value;
                break;
            default:
                base.SetTouchValue(type, value);
                break;
        }
    }

    /// <summary>The two buttons for developers.</summary>
    public override bool OnTouchEvent(TouchEvent e)
    {
        if (type_ != TYPE_SHOP || e.component.id != GameView.ID_KEYCLICK) return true;
        if (e.type is TouchEvent.TYPE_UP or TouchEvent.TYPE_ENTER) select2_ = e.component.value;
        if (e.type == TouchEvent.TYPE_UP) canvas_.KeyClick(Canvas.KEY_POUND);
        return false;
    }
}
