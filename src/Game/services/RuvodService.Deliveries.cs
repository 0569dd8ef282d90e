using system.billing;

namespace system;

/// <summary>What the player has bought reaches him whenever he comes to another screen.</summary>
partial class RuvodService
{
    const int RefreshTries = 3, RefreshPauseMs = 1000;

    readonly Worker provideThread_ = new();

    /// <summary>Ends for this run with the first failure.</summary>
    bool autoProvision_ = true;
    int lastFormId_ = -1;

    static MyBilling billing_ => MyBilling.GetInstance();

    static void RefreshShop()
    {
        for (int i = 0; i < RefreshTries; i++)
        {
            if (BillingManager.Try(() =>
            {
                billing_.UpdateBillingItems(false);
                billing_.UpdateApplyTask(false);
            })) return;
            JThread.Sleep(RefreshPauseMs);
        }
    }

    void DeliverPurchases()
    {
        switch (provideThread_.Take())
        {
            case Worker.THSTATE_RUN:
                if (provideThread_.Frames == 1) FormManager.GetInstance().Push(new ConnectForm());    // a quick one isn't announced
                return;
            case Worker.THSTATE_FAILURE:
                Log.Info(provideThread_.Exception);
                autoProvision_ = false;
                break;
            case Worker.THSTATE_SUCCESS:
                autoProvision_ = !billing_.CheckNextConsume();
                break;
        }

        var forms = FormManager.GetInstance();
        int form = forms.GetFormsNum() > 0 ? forms.GetForm(0).GetId() : AppData.FORMID_BOOT;
        if (autoProvision_ && form != lastFormId_ && form != AppData.FORMID_BOOT)
        {
            if (billing_.CheckNextConsume()) StartDelivery();
            else if (!billing_.UpdateApplyTask(true)) return;    // a worker is at it: again in the next frame
        }
        lastFormId_ = form;
    }

    void StartDelivery()
    {
        ConnectForm.close_ = false;
        provideThread_.Start(0, () =>
        {
            try
            {
                billing_.UpdateApplyTask(true);
            }
            finally
            {
                ConnectForm.close_ = true;
            }
        });
    }

    /// <summary>After each request the server also hears what was bought.</summary>
    public override void Connected(string? cgi, byte[]? send, bool split)
    {
        base.Connected(cgi, send, split);
        if (login_) BillingManager.Try(billing_.ConnectRegistMarketPurchase);
    }

    public override void Finish()
    {
        BillingManager.instance_?.Finish();
        base.Finish();
    }
}
