namespace Brenquist.Game.Tests.menus;

/// <summary>Pages that no menu opens, pushed by hand and worked with the player's keys.</summary>
public sealed class UnopenedPageTests : PlayedPages
{
    AppData Data => store.Program.Data;
    ref int Shared => ref Data.sysSave_.ints[AppData.SYSSAVEI_ZUZUZURI_TWITTED];

    [Theory]
    [InlineData(SubForm.TYPE_DIALOG_CHARA, "s")]
    [InlineData(SubForm.TYPE_SETTING_MENU, "2")]
    [InlineData(SubForm.TYPE_LIST_MENU, "2")]
    [InlineData(SubForm.TYPE_NO_MYMENU, "s")]
    [InlineData(SubForm.TYPE_TENANT_INFO, "2")]
    [InlineData(SubForm.TYPE_AREA_ATTRACT, "s")]
    [InlineData(SubForm.TYPE_AREA_INVEST_ADD, "2")]
    [InlineData(SubForm.TYPE_AREA_LVUP, "s")]
    [InlineData(SubForm.TYPE_AREA_BATTLE, "s")]
    public void EachCanBeClosed(int type, string key)
    {
        store.Screen.Push(type == SubForm.TYPE_TENANT_INFO ? new SubForm(type, store.Player.tenantData_v[0]) : new SubForm(type));
        store.Program.Frames(65);    // the longest cards wait so long
        Assert.Equal(type, TopType);
        Press(key);
        Assert.Equal(Closed, TopType);
    }

    [Fact]
    public void DevelopersHaveOneMoreEntry()
    {
        Config.DEBUG_CMD = true;
        try
        {
            Open(SubForm.TYPE_MAIN_MENU);
            Assert.Equal(SubForm.MENU_SHARE, ((MenuPage)Top!.Page).menus_[^1]);
            Press("us");
        }
        finally
        {
            Config.DEBUG_CMD = false;
        }
        Assert.Equal(SubForm.TYPE_DIALOG, TopType);
        Press("s");    // "no" is chosen
        Assert.Equal((Closed, TestForm.STATE_MAIN), (TopType, TestForm.state_));
    }

    [Fact]
    public void WithoutASaveNoPictureIsTaken()
    {
        store.Screen.Push(SubForm.MakeShareWindow(1));
        store.Program.Frames(3);
        WithoutDisk(() => Press("ls"));
        Assert.Equal((SubForm.TYPE_DIALOG, TestForm.STATE_MAIN, 0), (TopType, TestForm.state_, Shared));
    }

    [Fact]
    public void APictureThatWasSharedMakesShopsFree()
    {
        Assert.False(TestForm.isCaptureState());
        store.Screen.CaptureMode(1);
        Assert.True(TestForm.isCaptureState());
        Press(" s");
        Assert.Equal((SubForm.TYPE_SAVE, 1), (TopType, Shared));
        Assert.Single(Directory.GetFiles(store.Program.Machine.PicturesFolder));
        Press("ss2");

        EverythingIsExplained();
        int model = Array.FindIndex(Data.chipModels_K_, Tenant.TENANT_ID_HELI + 1, shop => !store.Player.chipModel_find[shop.id_]);
        Array.Clear(store.Player.chipModel_store);
        for (int i = 0; i < model; i++) store.Player.chipModel_find[i] = true;
        store.Player.chipModel_store[model] = true;
        store.Player.num_heart = 0;
        AppData.shareBlockTenantID = [model];
        Shared = 0;
        try
        {
            Assert.Equal(SubForm.TYPE_SKILL_BUY_TENANT, Buy());    // too dear
            Shared = 1;
            Assert.Equal(SubForm.TYPE_DEPART_POLICY_EVENT_T, Buy());
        }
        finally
        {
            AppData.shareBlockTenantID = [];
        }
        Assert.Equal(0, store.Player.num_heart);

        int Buy()
        {
            Data.PopAllSubForms();
            Open(SubForm.TYPE_SKILL_BUY_TENANT);
            CloseTalks();
            Press(" s");
            return TopType;
        }
    }
}
