namespace Brenquist.Game.Tests.menus;

/// <summary>Several things happen at once: the player hears of each cause before what it brought.</summary>
public sealed class NewsOrderTests : PlayedPages
{
    public NewsOrderTests()
    {
        EverythingIsExplained();
        store.Player.flg_eventAct3 = 0;    // the newspaper hasn't written of a fever yet
        PlayerData.depart_popularPoint = store.Player.GetFeverPoint() - 1;
    }

    /// <summary>Confirms all pages but menus, and answers them.</summary>
    List<SubForm> Read()
    {
        List<SubForm> pages = [];
        store.Program.Frames(2);
        for (int i = 0; Top is { } page && !page.IsMenu(); i++)
        {
            Assert.True(i < 100, $"nobody can leave {page}");
            if (pages.LastOrDefault() != page) pages.Add(page);
            Press("s ");
        }
        return pages;
    }

    /// <summary>The menu that was opened in the same moment is there afterwards.</summary>
    [Fact]
    public void AFeverThatAGiftBringsIsAnnouncedBeforeThePaperWritesOfIt()
    {
        var giver = store.Program.Data.customer.First(customer => customer.regularBonus_id_ == Customer.REGULAR_BONUS_ID_POPULAR);
        StoreNews.NewRegular(giver, store.Model(giver.toRegular_kind[0]));
        store.Screen.Push(store.Screen.menu_);
        Assert.Equal([SubForm.TYPE_EVENT_NEWREGULAR, SubForm.TYPE_EVENT_NEWREGULAR_BONUS, SubForm.TYPE_TALK, SubForm.TYPE_DIALOG, SubForm.TYPE_NEWS], Read().Select(page => page.type_));
        Assert.Equal(SubForm.TYPE_MAIN_MENU, TopType);
    }

    [Fact]
    public void WhoBringsAFriendSpeaksBeforeTheFriendAndTheSecretary()
    {
        store.Player.flg_eventAct &= ~PlayerData.EVENT_ACT_INIT_REGULARBONUS;
        store.Player.flg_eventAct2 &= ~PlayerData.EVENT_ACT2_RBONUS_FREND;
        var giver = store.Program.Data.customer.First(customer => customer.regularBonus_id_ == Customer.REGULAR_BONUS_ID_CUSTOMER && customer.regularBonus_param_ == Customer.ID_QUIBBET);
        StoreNews.NewRegular(giver, store.Model(giver.toRegular_kind[0]));
        Assert.Equal([giver.id_, Customer.ID_QUIBBET, SubForm.SpeakerSecretary], Read().Where(page => page.type_ == SubForm.TYPE_TALK).Select(talk => talk.humanCharaIndex_));
    }

    [Fact]
    public void TheSaleIsAnnouncedBeforeTheFeverThatItBrings()
    {
        store.Clock[AppData.SAVEI_MONTH] = JCalendar.AUGUST;
        store.Player.OpenMiddleWindow(PlayerData.MIDDLEWINDOW_MODE_SALE, 0, JCalendar.AUGUST);
        while (store.Player.flg_middleWindow) store.Program.Frames(1);
        store.Program.Frames(2);
        Assert.Contains("夏休み商戦", Words());
        Assert.Equal([SubForm.TYPE_TALK, SubForm.TYPE_TALK, SubForm.TYPE_DIALOG, SubForm.TYPE_NEWS], Read().Select(page => page.type_));
    }

    /// <summary>In a second game the player knows all that the merchant brings on his first visit.</summary>
    [Fact]
    public void TheMerchantIsAnnouncedBeforeHeSaysThatHeHasNothingNew()
    {
        Array.Fill(store.Player.chipModel_find, true);
        StoreNews.MerchantComes();
        Assert.Equal([SubForm.SpeakerSecretary, SubForm.SpeakerMerchant], Read().Select(talk => talk.humanCharaIndex_));
    }

    /// <summary>Figures that have grown unseen are found while the shop's page opens.</summary>
    [Fact]
    public void TheNewspaperIsOutBeforeItIsRead()
    {
        var shop = store.Player.tenantData_v[0];
        shop.tenant_bonusParam[TenantData.BONUSP_QUALITY] = 100;
        Open(new SubForm(SubForm.TYPE_TENANT_INFO_2, shop));
        Press("2");
        Assert.Equal([SubForm.TYPE_DIALOG, SubForm.TYPE_NEWS], Read().Select(page => page.type_));
    }

    string Words() => string.Concat(store.Program.Draw(Top!.Draw).Select(drawn => drawn.Text));
}
