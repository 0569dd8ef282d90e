/*
 * Plays the ticket shop against a TestStore, from purchases that were made beforehand to buying, a
 * sold-out product and the shop's notices. Talks and reports come up between the lists, so Listen,
 * Confirm and WaitForList are called in the order in which the program shows them. BonusOverStore
 * needs the player's store, which EnterStore has opened, and the last step leads back to the title
 * for the scenarios that follow.
 */
using Brenquist.Server;
using system.friend.ui;

namespace Brenquist.Play;

static partial class OnlineScenario
{
    static void Shop(Driver play, Action<string> show)
    {
        var store = new TestStore();
        play.Do(() => new TestShop(store).Init());
        // These two purchases exist before the shop opens, which is why two reports have to be
        // confirmed ahead of the first list.
        store.Buy("ticket_10_case0_00");
        store.Buy("ticket_10_case0_01");
        GameScenario.EnterStore(play);

        Open(play, () => new BillingForm(BillingForm.TYPE_SHOP_CHOICE));
        show("shop-choice");
        Click(play, "ヴェルモラ商会");
        play.Until(() => Top is TestForm);
        Open(play, () => new BillingForm(BillingForm.TYPE_SHOP_CHOICE));
        Click(play, "チケットショップ");
        play.Until(() => Top is SubForm);
        play.Frames(40);
        show("shop-greeting");
        Listen(play);
        // One pass for each purchase made above; null means that these reports are not pictured.
        for (int i = 0; i < 2; i++) Confirm(play, null);
        WaitForList(play);
        show("shop-list");
        play.Press(KeyCode.Return);
        play.Frames(3);
        Listen(play);
        play.Until(() => Top is BillingForm { type_: BillingForm.TYPE_BILLING_ITEM });
        play.Frames(3);
        show("shop-product");
        play.Press(KeyCode.UpArrow);
        play.Frames(2);
        show("shop-product-terms");
        Click(play, "利用規約を読む(必読)");
        // Run's hook puts the address that was asked for into opened, so the wait ends when the
        // terms have been requested.
        play.Until(() => opened.Contains("_kiyaku"));
        Click(play, "規約に同意してﾏｰｹｯﾄへ移動");
        // Agreeing leads to a purchase and so to a third report, this time with pictures.
        Confirm(play, show);
        play.Until(() => Top is BillingForm { type_: BillingForm.TYPE_SHOP });
        WaitForList(play);
        for (int i = 0; i < 2; i++) Click(play, "売り切れ");    // the first one only moves the cursor
        play.Until(() => Top is SubForm);
        play.Frames(60);
        show("shop-sold-out");
        Listen(play);
        play.Do(() => FormManagerBase.instance_.Pop());
        play.Frames(3);

        Open(play, () => new BillingForm(BillingForm.TYPE_HTTP_CONNECT_ERR));
        show("shop-no-connection");
        play.Press(KeyCode.Return);
        play.Frames(3);
        // The setting is shared by the whole program, so it is changed only for the notes page and
        // put back when that is closed.
        int platform = Config.APPLI_TYPE;
        play.Do(() => Config.APPLI_TYPE = Config.APPLITYPE_STEAM);
        Open(play, () => new BillingForm());
        show("shop-notes");
        play.Press(KeyCode.Return);
        play.Do(() => Config.APPLI_TYPE = platform);
        play.Frames(3);
        BonusOverStore(play, show);
        // The scenario has left the title for a store, so the boot form is put back to come to the
        // title again.
        play.Do(() => FormManagerBase.instance_.ChangeCurrentForm(AppData.GetInstance().frmBoot_));
        play.Until(() => Top is TitleForm);
    }

    /// <summary>Once the player is at his store, with nothing over it, the offer comes by itself.</summary>
    static void BonusOverStore(Driver play, Action<string> show)
    {
        play.Do(() =>
        {
            // Both are needed: the 85 minutes give cause for an offer, and it waits until no
            // dialog covers the store.
            MyFriend.GetInstance().friSave_.ints[FriendData.FRISAVEI_MINUTE_DIFF] = 85;
            FormManagerBase.instance_.RemoveAllDialogs();
        });
        play.Until(() => Top is FriendForm { frame_: > 40 });
        show("friend-bonus-over-store");
        // Right moves to the refusing answer before Return takes it.
        play.Press(KeyCode.RightArrow);
        play.Press(KeyCode.Return);
        play.Until(() => Top is TestForm);
        play.Frames(40);
        show("friend-bonus-refused");
    }

    /// <summary>There is no way back while the shop asks for its list.</summary>
    static void WaitForList(Driver play)
    {
        play.Until(() => Top is BillingForm { type_: BillingForm.TYPE_SHOP } && Top.GetRightSoftLabel() != "");
        play.Frames(3);
    }

    static void Click(Driver play, string label)
    {
        // The label has to be on the screen in the current language, for it is found by its
        // translated text.
        play.Click(play.Read(() => RuvodText.LT(label)));
        play.Frames(3);
    }

    /// <summary>Until nobody speaks any more.</summary>
    static void Listen(Driver play)
    {
        // A talk of several pages takes several presses. With no SubForm on top this returns at
        // once, so a talk has to be up before the call.
        while (play.Read(() => Top is SubForm))
        {
            play.Press(KeyCode.Return);
            play.Frames(2);
        }
    }

    /// <summary>The report of something that has come.</summary>
    static void Confirm(Driver play, Action<string>? show)
    {
        play.Until(() => Top is BillingForm { type_: BillingForm.TYPE_RECEIVED_MARKET });
        // Waits for these frames even without pictures, so Return comes only after the report has
        // run to frame 60.
        foreach (int frame in (int[])[5, 30, 60])
        {
            play.Until(() => Top is BillingForm page && page.frame_ >= frame);
            show?.Invoke($"shop-report-{frame}");
        }
        play.Press(KeyCode.Return);
        play.Frames(3);
    }
}
