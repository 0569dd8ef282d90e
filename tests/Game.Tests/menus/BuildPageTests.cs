using Brenquist.Game.Tests.screen;

namespace Brenquist.Game.Tests.menus;

/// <summary>The list of what can be built, and the question which of two things goes.</summary>
public sealed class BuildPageTests : PlayedPages
{
    const int Corridor = 0, Stairs = 1, Newsstand = 10, Other = 12, Bench = 13, BusStop = PlayerData.SP_TENANT_BUS, Demolish = -1, Move = -2;

    void OpenList(params int[] owned)
    {
        store.Player.getModelOrder_v.Clear();
        foreach (int model in owned) store.Player.getModelOrder_v.Add(model);
        Open(SubForm.TYPE_BUILD);
        store.Program.Frames(3);    // keys wait until it has opened
    }

    [Theory]
    [InlineData(new[] { Other, 3, Stairs, Corridor }, new[] { Corridor, Demolish, Move, Stairs, 3, Other })]
    [InlineData(new[] { Stairs }, new[] { Stairs, Demolish, Move })]
    [InlineData(new int[0], new[] { Demolish, Move })]
    public void ToolsStandBehindTheFirstFacility(int[] owned, int[] rows)
    {
        store.Model(Other).category_ = ChipModel.CATEGORY_ENVIRONMENT;
        OpenList(owned);
        Assert.Equal(rows, ((BuildPage)Top!.Page).buildList_[0].Select(choice => choice.Id));
    }

    [Theory]
    [InlineData("s", 99, TestForm.STATE_MAIN)]
    [InlineData("s", 100, TestForm.STATE_BUILD_ROAD)]
    [InlineData("ds", -5, TestForm.STATE_DESTRUCT)]    // a player in debt can still make room
    [InlineData("dds", 49, TestForm.STATE_MAIN)]
    [InlineData("dds", 50, TestForm.STATE_TENANTMOVE)]
    [InlineData("rs", 100, TestForm.STATE_BUILD)]
    public void AChoiceBeginsItsToolIfThereIsMoney(string keys, int money, int state)
    {
        EverythingIsExplained();
        store.Model(Corridor).build_cost_ = store.Model(Newsstand).build_cost_ = 100;
        store.Money = money;
        OpenList(Corridor, Newsstand);
        Press(keys);
        CloseTalks();    // the first corridor has one
        Assert.Equal((state, state == TestForm.STATE_MAIN ? SubForm.TYPE_DIALOG : Closed, money), (TestForm.state_, TopType, store.Money));
    }

    [Fact]
    public void TheCursorRunsOverEmptyRows()
    {
        OpenList(Corridor);
        Press("us");
        Assert.Equal((SubForm.TYPE_BUILD, 4), (TopType, Top!.select_));
        Press("d");
        Assert.Equal(0, Top.select_);
        Press("2");
        Assert.Equal((Closed, TestForm.STATE_MAIN), (TopType, TestForm.state_));
    }

    [Fact]
    public void OnlyShopsHaveMoreToTell()
    {
        OpenList(Corridor, Newsstand);
        Press("1d1");
        Assert.Equal(SubForm.TYPE_BUILD, TopType);
        Press("r1");
        Assert.Equal((SubForm.TYPE_TENANT_INFO_BUILD, Newsstand), (TopType, Top!.value1_));
    }

    [Theory]
    [InlineData("ddds", Stairs)]
    [InlineData("dds", Corridor)]
    [InlineData("ls", BusStop)]
    [InlineData("rs", Bench)]
    public void AToolIsExplainedOnce(string keys, int owned)
    {
        EverythingIsExplained();
        store.Player.flg_eventAct &= ~(PlayerData.EVENT_ACT_INIT_BUILDSTEP | PlayerData.EVENT_ACT_INIT_BUILDEQUIP | PlayerData.EVENT_ACT_INIT_BUILDSPECIAL);
        store.Player.flg_eventAct2 &= ~PlayerData.EVENT_ACT2_CHANGE_T;
        store.Money = 1_000_000;
        foreach (int page in (int[])[SubForm.TYPE_TALK, Closed])
        {
            OpenList([.. new[] { Corridor, owned }.Distinct()]);
            Press(keys);
            Assert.Equal(page, TopType);
            CloseTalks();
            Press("2");
            Assert.Equal(TestForm.STATE_MAIN, TestForm.state_);
        }
    }

    [Fact]
    public void TheLastTabExplainsItselfOnceAndIsNotKept()
    {
        store.Player.flg_eventAct &= ~PlayerData.EVENT_ACT_OPENMENU_SPECIAL;
        OpenList(Corridor, BusStop);
        Press("l");
        Assert.Equal(SubForm.TYPE_TALK, TopType);
        CloseTalks();
        Press("rl2");
        Assert.Equal(Closed, TopType);
        OpenList(Corridor, BusStop);
        Assert.Equal(0, Top!.page_);
    }

    /// <summary>Stairs stand before a shop.</summary>
    [Theory]
    [InlineData("2", true, true)]
    [InlineData("s2", true, true)]    // the question has only just come
    [InlineData(" s", true, false)]
    [InlineData("ls", false, true)]
    public void OneOfTwoThingsIsTornDown(string keys, bool shopStays, bool stairsStay)
    {
        const int x = 12, y = 6;
        EverythingIsExplained();
        store.Money = 100_000;
        store.Hold(Stairs, 10);
        store.Select(x, y);
        var cell = PlayedStore.Cell(x, y);
        Assert.Equal((Tenant.TYPE_TENANT, Tenant.TYPE_STAIR), (cell.chip_tenant?.type_, cell.chip_step?.type_));

        store.Screen.DestructMode();
        store.Select(x, y);
        Assert.Equal(SubForm.TYPE_DESTRUCT, store.Pages[^1].type_);    // closed at once: it answers nothing
        Press(" s" + keys);
        store.Program.Frames(1);
        Assert.Equal((shopStays, stairsStay), (cell.chip_tenant != null, cell.chip_step != null));
    }
}
