namespace Brenquist.Game.Tests.menus;

/// <summary>Pages worked with the mouse alone.</summary>
public sealed class ClickTests : PlayedPages
{
    /// <summary>In the page's own units.</summary>
    void Click(int x, int y)
    {
        int[] at = SurfaceManager.view_.LocalTouchToScreen((SurfaceManager.view_.GetGameWidth() - 240) / 2 + x, (SurfaceManager.view_.GetGameHeight() - 240) / 2 + y);
        store.Program.Machine.Input.Send(InputKind.Move, x: at[0], y: at[1]);
        store.Program.Machine.Input.Send(InputKind.Press, KeyCode.MouseLeft);
        store.Program.Frames(2);
        store.Program.Machine.Input.Send(InputKind.Release, KeyCode.MouseLeft);
        store.Program.Frames(4);
    }

    /// <summary>Down is negative.</summary>
    void Wheel(int notches)
    {
        store.Program.Machine.Input.Send(InputKind.Wheel, y: notches);
        store.Program.Frames(1);
    }

    void OpenShopsToBuild()
    {
        store.Player.getModelOrder_v.Clear();
        foreach (var model in store.Program.Data.chipModels_K_.Where(model => model.category_ == ChipModel.CATEGORY_WORKSHOP)) store.Player.getModelOrder_v.Add(model.id_);
        Open(SubForm.TYPE_BUILD);
        store.Program.Frames(3);
        Press("r");
    }

    [Fact]
    public void TheWheelScrollsAListAndStopsAtItsEnds()
    {
        OpenShopsToBuild();
        int count = store.Player.getModelOrder_v.Count;
        Wheel(-1);
        Wheel(-2);
        Assert.Equal((9, 9), (Top!.scrollValue_, Top.select_));
        for (int i = 0; i < count; i++) Wheel(-1);
        Assert.Equal(count - 5, Top.scrollValue_);
        for (int i = 0; i < count; i++) Wheel(1);
        Assert.Equal((0, 0, 1), (Top.scrollValue_, Top.select_, Top.page_));
    }

    [Fact]
    public void AWheelThatTurnsWhileAListOpensDoesNotTurnItsTabs()
    {
        store.Screen.Push(new SubForm(SubForm.TYPE_BUILD));
        for (int i = 0; i < 8; i++) Wheel(-1);
        Assert.Equal(0, Top!.page_);
    }

    [Fact]
    public void ATabThatWasClickedFlashes()
    {
        Open(SubForm.TYPE_BUILD);
        store.Program.Frames(3);
        Assert.False(Flashes());
        Click(120, 35);
        Assert.Equal(1, Top!.page_);
        Assert.True(Flashes());
        store.Program.Frames(10);
        Assert.False(Flashes());

        bool Flashes() => store.Program.Draw(Top!.Draw).Any(drawn => drawn is { Text: null, Width: > 66 and < 90, Height: > 20 and < 50 });
    }

    [Fact]
    public void TheWheelStopsAtTheLastPage()
    {
        Open(SubForm.TYPE_DEPART_INFO);
        for (int i = 0; i < 4; i++) Wheel(-1);
        Assert.Equal(2, Top!.page_);
        Wheel(2);
        Assert.Equal(0, Top.page_);
    }

    /// <summary>The price in a row, also for a hand that was at the keyboard, and the thumb of the scroll bar below the arrow of the tabs.</summary>
    [Theory]
    [InlineData(195, 140, 2, KeyCode.None)]
    [InlineData(195, 140, 2, KeyCode.UpArrow)]
    [InlineData(204, 52, 4, KeyCode.None)]
    public void AClickTakesWhatItPointsAt(int x, int y, int row, KeyCode pressed)
    {
        OpenShopsToBuild();
        Click(120, 200);    // marks the last row that is seen
        store.Program.Machine.Input.Send(InputKind.Press, pressed);
        store.Program.Frames(2);
        store.Program.Machine.Input.Send(InputKind.Release, pressed);
        store.Program.Frames(2);
        Click(x, y);
        Assert.Equal((1, row, 0), (Top!.page_, Top.select_, Top.scrollValue_));
    }

    [Fact]
    public void ADoubleClickSpendsNoHearts()
    {
        const int hearts = 100, x = 120, secondRow = 100;
        EverythingIsExplained();
        store.Player.num_heart = hearts;
        Open(SubForm.TYPE_SKILL_BUY_TENANT);
        CloseTalks();
        store.Program.Frames(20);
        Click(x, secondRow);
        Click(x, secondRow);
        Assert.Equal((SubForm.TYPE_SKILL_BUY_TENANT, 1, hearts), (TopType, Top!.select_, store.Player.num_heart));
        store.Program.Frames(10);
        Click(x, secondRow);
        Assert.Equal(SubForm.TYPE_DEPART_POLICY_EVENT_T, TopType);
        Assert.InRange(store.Player.num_heart, 0, hearts - 1);
        int left = store.Player.num_heart = hearts;
        while (TopType != SubForm.TYPE_SKILL_BUY_TENANT) Click(x, secondRow);
        store.Program.Frames(30);
        Click(x, secondRow);
        Assert.Equal((SubForm.TYPE_SKILL_BUY_TENANT, left), (TopType, store.Player.num_heart));    // another shop stands there now
    }

    [Fact]
    public void ASecondClickOrEnterInTheMenuRunsNoAdvert()
    {
        const int x = 120, firstRow = 66;
        EverythingIsExplained();
        bool[] runs = store.Player.flg_adverUse;
        Open(SubForm.TYPE_ADVERTISE);
        Click(x, firstRow);    // whoever has pointed at it means it
        Assert.True(runs[0]);
        Press("2");
        Open(SubForm.TYPE_ADVERTISE);
        Click(x, firstRow);
        Assert.True(runs[0]);
        Press("s");
        Assert.True(runs[0]);
        store.Program.Frames(20);
        Click(x, firstRow);
        Assert.False(runs[0]);
        Press("s");
        Assert.True(runs[0]);
    }

    [Fact]
    public void TheArrowsOfTheManualTurnItsPages()
    {
        Open(SubForm.TYPE_MANUAL);
        Click(211, 37);
        Assert.Equal((SubForm.TYPE_MANUAL, 1), (TopType, Top!.page_));
        Click(34, 37);
        Assert.Equal((SubForm.TYPE_MANUAL, 0), (TopType, Top!.page_));
        Click(120, 120);
        Assert.Equal(Closed, TopType);
    }

    [Fact]
    public void TheArrowsOfTheNewspaperTurnItsPages()
    {
        store.Screen.Push(SubForm.MakeNews(9, "A\t1"));
        store.Program.Frames(2);
        Click(211, 37);
        Assert.Equal((SubForm.TYPE_NEWS, 1), (TopType, Top!.page_));
    }

    /// <summary>The first click brings it to its end.</summary>
    [Fact]
    public void AClickAnywherePassesANewLevel()
    {
        var shop = store.Player.tenantData_v[0];
        shop.tenant_lv = 1;
        Open(new SubForm(SubForm.TYPE_TENANT_LVUP, shop));
        Click(40, 60);
        Assert.Equal(SubForm.TYPE_TENANT_LVUP, TopType);
        Click(40, 60);
        Assert.NotEqual(SubForm.TYPE_TENANT_LVUP, TopType);
    }

    /// <summary>They stood in a shop that was clicked twice. The place is that of a button on a regular's card.</summary>
    [Theory]
    [InlineData(Customer.CUSTOMER_ID_ITIGEN, SubForm.TYPE_CUSTOMER_ITIGEN_INFO_DEPART)]
    [InlineData(Customer.CUSTOMER_ID_REGULAR, SubForm.TYPE_CUSTOMER_REGULAR_INFO_DEPART)]
    public void TheSecondClickThatMeetsAPersonDoesNotFollowHim(int kind, int page)
    {
        var people = HumanManager.GetInstance();
        while (people.GetActiveHumanNum() == 0) store.Play(1);
        var guest = people.human_k.First(person => person is { flg_exist: not 0, c_data: not null });
        guest.c_data!.regular_info = kind;
        StoreNews.PersonChosen(guest);
        store.Program.Frames(2);
        Click(75, 183);
        Assert.Equal(page, TopType);
        store.Program.Frames(5);
        Click(75, 183);
        Assert.Equal((Closed, Camera.CAMERA_MODE_SCOPE_FOLLOW), (TopType, Camera.GetInstance().camera_mode));
    }

    /// <summary>An announcement comes by itself; the newspaper behind it was asked for, and takes the next press at once.</summary>
    [Theory]
    [InlineData(KeyCode.MouseLeft)]
    [InlineData(KeyCode.Return)]
    [InlineData(KeyCode.Escape)]
    public void APressThatWasMeantForTheStoreDoesNotCloseWhatComesByItself(KeyCode key)
    {
        const int eventWithNewspaper = 2;
        int[] at = SurfaceManager.view_.LocalTouchToScreen(SurfaceManager.view_.GetGameWidth() / 2, SurfaceManager.view_.GetGameHeight() / 2);
        store.Program.Machine.Input.Send(InputKind.Move, x: at[0], y: at[1]);
        store.Screen.AddCommandEvent(eventWithNewspaper);
        store.Program.Frames(1);
        Assert.Equal(SubForm.TYPE_DIALOG, TopType);
        PressShortly();
        Assert.Equal(SubForm.TYPE_DIALOG, TopType);
        store.Program.Frames(5);
        PressShortly();
        Assert.Equal(SubForm.TYPE_NEWS, TopType);
        PressShortly();
        Assert.Equal(Closed, TopType);

        void PressShortly()
        {
            store.Program.Machine.Input.Send(InputKind.Press, key);
            store.Program.Frames(2);
            store.Program.Machine.Input.Send(InputKind.Release, key);
            store.Program.Frames(2);
        }
    }

    [Theory]
    [InlineData(SubForm.TYPE_EVENT_PROJECT_WEATHER)]
    [InlineData(SubForm.TYPE_EVENT_PROJECT_BUSINESS)]
    public void ACardThatOffersTheWayBackGoesIt(int card)
    {
        Open(card);
        Press("2");
        Assert.Equal(Closed, TopType);
    }
}
