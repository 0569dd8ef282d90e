namespace Brenquist.Game.Tests.screen;

public sealed class GestureTests : IDisposable
{
    readonly PlayedStore store = new();

    public void Dispose() => store.Dispose();

    InputState Input => store.Program.Machine.Input;

    void Wheel(int notches)
    {
        Input.Send(InputKind.Wheel, y: notches);
        store.Play(20);    // the pinch that it plays ends after a while
    }

    [Theory]
    [InlineData(80, 80)]
    [InlineData(100, 100)]
    [InlineData(140, 100)]
    [InlineData(180, 140)]
    [InlineData(240, 200)]
    public void TheMapRestsAtItsNormalSize(int pinch, int scale) => Assert.Equal(scale, MapZoom.ScaleOfPinch(pinch));

    [Theory]
    [InlineData(480, 800)]
    [InlineData(1280, 720)]
    public void TheWheelZoomsAndTheMapAlwaysFillsTheView(int width, int height)
    {
        Input.Send(InputKind.Resize, x: width, y: height);
        store.Play(2);
        for (int i = 0; i < 20; i++) Wheel(-3);
        Assert.Equal(2, Canvas.GetInstance().GetMouseWheelMode());
        Assert.Equal(TestForm.GetScaleMin(), TestForm.scale_);
        Image map = TestForm.imgOffscreen!.Image;
        Assert.InRange(TestForm.GetGameWidth(), 1, map.Width);
        Assert.InRange(TestForm.GetGameHeight() + TestForm.VIEW_Y, 1, map.Height);
        for (int i = 0; i < 40; i++) Wheel(3);
        Assert.Equal(200, TestForm.scale_);
        Assert.Equal([], store.Pages.Select(page => page.type_).Where(type => type != SubForm.TYPE_TALK));
    }

    /// <summary>The view then stands in the middle of the window, with bars beside it.</summary>
    [Fact]
    public void TheWheelZoomsAnUprightViewInAWideWindow()
    {
        store.Program.Data.sysSave_.ints![AppData.SYSSAVEI_SCREEN_ORIENTATION] = SurfaceManager.KeepsUpright;
        Input.Send(InputKind.Resize, x: 1280, y: 720);
        store.Play(2);
        Assert.InRange(SurfaceManager.view_.GetX(), 1, 640);
        int before = TestForm.scale_;
        Wheel(3);
        Assert.InRange(TestForm.scale_, before + 1, 200);
        Wheel(-6);
        Assert.InRange(TestForm.scale_, TestForm.GetScaleMin(), before - 1);
    }

    [Fact]
    public void WhatTheMousePointsAtStaysUnderItWhenTheWheelZooms()
    {
        Input.Send(InputKind.Resize, x: 1280, y: 720);
        store.Play(2);
        PointAt(17, 6);
        for (int i = 0; i < 6; i++) Wheel(1);
        Assert.InRange(TestForm.scale_, 101, 200);
        Click();
        Assert.Equal([17, 6], Camera.GetInstance().cursor_address);
    }

    /// <summary>A slow touchpad turns the wheel by less than a pixel of its pinch.</summary>
    [Fact]
    public void ManySmallPartsZoomLikeANotch()
    {
        int before = TestForm.scale_;
        for (int i = 0; i < 50; i++)
        {
            Input.Send(InputKind.Wheel, y: -0.02f);
            store.Play(1);
        }
        Assert.InRange(TestForm.scale_, before - 11, before - 9);
        Assert.Equal(TestForm.scale_, store.Clock[AppData.SAVEI_SCALE]);
    }

    /// <summary>Let go in motion it glides on; put down, it stays.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(5, false)]
    public void AThrownMapGlides(int restingFrames, bool glides)
    {
        PointAt(13, 7);
        Input.Send(InputKind.Press, KeyCode.MouseLeft);
        store.Play(1);
        var begun = (Camera.pos.x, Camera.pos.y);
        PointAt(14, 6);
        store.Play(restingFrames);
        Input.Send(InputKind.Release, KeyCode.MouseLeft);
        store.Play(1);
        var thrown = (Camera.pos.x, Camera.pos.y);
        store.Play(10);
        Assert.Equal(glides ? Way(begun, thrown) : (0, 0), Way(thrown, (Camera.pos.x, Camera.pos.y)));

        static (int, int) Way((float X, float Y) from, (float X, float Y) to) => (Math.Sign(to.X - from.X), Math.Sign(to.Y - from.Y));
    }

    /// <summary>The view is held no longer than the map is touched: what was pulled too far comes back.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyHoldsTheMapForever(bool byWheel)
    {
        PointAt(13, 7);
        if (byWheel) Wheel(-1);
        else
        {
            Input.Send(InputKind.Press, KeyCode.MouseLeft);
            store.Play(1);
            for (int i = 0; i < 10; i++)
            {
                Input.Send(InputKind.Move, x: Input.X + 60, y: Input.Y);
                store.Program.Frames(1);
            }
            store.Screen.Push(SubForm.MakeDialog("A"));
            store.Program.Frames(2);
            Input.Send(InputKind.Release, KeyCode.MouseLeft);
            store.Program.Frames(2);
            float left = Camera.pos.x;
            store.Play(20);
            Assert.True(Camera.pos.x > left);
        }
        Assert.False(Camera.touchNow);
    }

    /// <summary>A press counts in its own frame, and a dragged map is painted where the pointer is, also between two frames.</summary>
    [Fact]
    public void TheMapFollowsThePointerAtOnce()
    {
        PointAt(13, 7);
        Input.Send(InputKind.Press, KeyCode.MouseLeft);
        store.Play(1);
        Assert.True(Camera.touchNow);
        Input.Send(InputKind.Move, x: Input.X + 60, y: Input.Y);
        store.Play(1);
        float before = Camera.pos.x, painted = before;
        Input.Send(InputKind.Move, x: Input.X + 60, y: Input.Y);
        ((IGame)Main.GetInstance()!).Follow(() => painted = Camera.pos.x);
        Assert.True(painted < before);
        Assert.Equal(before, Camera.pos.x);
        store.Play(1);
        Assert.Equal((int)painted, Camera.pos.x);
    }

    [Fact]
    public void AContinuedGameZoomsOnFromItsSize()
    {
        store.Clock[AppData.SAVEI_SCALE] = 150;
        store.Screen.Init();
        Wheel(1);
        Assert.Equal(160, TestForm.scale_);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void AClickFixesOneEndOfACorridor(int frames)
    {
        store.Money = 10_000;
        store.Hold(0, cost: 10);
        foreach (int column in (int[])[12, 12, 15, 15])
        {
            PointAt(column, 8);
            Click(frames);
        }
        Assert.Equal((true, 10_000 - 4 * 160), (PlayedStore.Cell(13, 8).flg_exist, store.Money));
        store.Press(Canvas.KEY_SOFT2);
        Assert.Equal(TestForm.STATE_MAIN, TestForm.state_);    // no further corridor had begun
        Assert.DoesNotContain(Map.GetInstance().tenant.SelectMany(row => row), cell => cell.flg_build);
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(600, 900)]
    public void AWindowThatIsPulledLeavesTheCursorAtItsCell(int width, int height)
    {
        store.Hold(0, cost: 10);
        store.Select(12, 8);
        store.Point(17, 8);
        Input.Send(InputKind.Resize, x: width, y: height);
        store.Play(3);
        Assert.Equal([17, 8], Camera.GetInstance().cursor_address);
    }

    /// <summary>Whoever has let go too early drags on; only a click pays.</summary>
    [Fact]
    public void TheEndOfACorridorCanBeDraggedAgain()
    {
        store.Money = 10_000;
        store.Hold(0, cost: 10);
        PointAt(12, 8);
        Click();
        foreach (int column in (int[])[14, 13, 16])
        {
            Input.Send(InputKind.Press, KeyCode.MouseLeft);
            store.Play(1);
            PointAt(column, 8);
            store.Play(2);
            Input.Send(InputKind.Release, KeyCode.MouseLeft);
            store.Play(4);
        }
        Assert.Equal(10_000, store.Money);
        Click();
        Assert.Equal((true, 10_000 - 5 * 160), (PlayedStore.Cell(16, 8).flg_exist, store.Money));
    }

    /// <summary>The first click marks a shop, the next one opens its page; the wheel does neither.</summary>
    [Fact]
    public void AClickSelectsAndTheWheelDoesNot()
    {
        PointAt(13, 5);
        Click();
        Assert.Equal([13, 5], Camera.GetInstance().cursor_address);
        Wheel(1);
        Assert.DoesNotContain(store.Pages, page => page.type_ == SubForm.TYPE_TENANT_INFO_2);
        Wheel(-1);
        Click();
        Click();
        Assert.Contains(store.Pages, page => page.type_ == SubForm.TYPE_TENANT_INFO_2);
    }

    /// <summary>In a busy store somebody stands before every shop.</summary>
    [Fact]
    public void TheSecondClickOpensTheShopAndNotTheGuestWhoHasComeThere()
    {
        var people = HumanManager.GetInstance();
        Human_K Guest() => people.human_k.Skip(HumanManager.OFF_CUSTOMER).First(person => person.flg_exist != 0);
        while (people.GetActiveHumanNum() == 0) store.Play(1);
        store.Point(13, 5);
        store.Play(20);    // the map glides there
        foreach (var clerk in people.human_k.Take(HumanManager.OFF_CUSTOMER)) people.TakeAway(clerk);
        store.Pages.Clear();
        PointAt(13, 5);
        Click();
        StandAtCursor(Guest());
        Click();
        Assert.Equal([SubForm.TYPE_TENANT_INFO_2], store.Pages.Select(page => page.type_).Where(type => type != SubForm.TYPE_TALK));

        store.Pages.Clear();
        Click();
        store.Play(20);
        StandAtCursor(Guest());
        Click();
        Assert.DoesNotContain(store.Pages, page => page.type_ == SubForm.TYPE_TENANT_INFO_2);    // by now the guest is meant
        Assert.NotEmpty(store.Pages);
    }

    static void StandAtCursor(Human_K guest)
    {
        var cursor = Camera.GetInstance().cursor_pos;
        guest.pos.Set(
            (cursor.x - Camera.MAP_SCREEN_LEFT) * Camera.MAP_GLOBAL_W / (Camera.MAP_SCREEN_RIGHT - Camera.MAP_SCREEN_LEFT) + Camera.MAP_GLOBAL_LEFT,
            (Camera.MAP_SCREEN_TOP - cursor.y + 15) * Camera.MAP_GLOBAL_H / (Camera.MAP_SCREEN_BOTTOM - Camera.MAP_SCREEN_TOP) + Camera.MAP_GLOBAL_TOP, 0);
        Camera.ConvertGlobalToScreen(guest.pos, guest.screen_pos);
    }

    [Fact]
    public void ClicksThatWereMeantForAPageBuildNothing()
    {
        store.Money = 1000;
        store.Hold(10, cost: 50);
        store.Point(13, 7);
        store.Play(20);    // the map glides there
        PointAt(13, 7);
        store.Screen.Push(SubForm.MakeDialog("A"));
        store.Play(1);
        Click();
        Assert.Equal(1000, store.Money);
        Assert.Equal([13, 7], Camera.GetInstance().cursor_address);
        store.Play(20);
        Click();
        Assert.Equal(850, store.Money);

        PointAt(14, 7);
        Click();    // places the cursor
        store.Screen.Push(SubForm.MakeDialog("A"));
        store.Play(1);
        Click();
        Assert.Equal(850, store.Money);
    }

    /// <summary>The last click has put the shop down; this one slips off the upper bar.</summary>
    [Fact]
    public void WhoLetsGoOnTheMapWithoutHavingPressedThereConfirmsNothing()
    {
        store.Screen.TenantMoveMode();
        store.Play(20);
        PointAt(13, 5);
        Click();
        Click();
        Assert.NotNull(store.Screen.tool_!.Carried);
        Click();
        Assert.Null(store.Screen.tool_.Carried);
        Input.Send(InputKind.Move, x: Input.X, y: 1);
        Input.Send(InputKind.Press, KeyCode.MouseLeft);
        store.Play(2);
        PointAt(13, 5);
        store.Play(2);
        Input.Send(InputKind.Release, KeyCode.MouseLeft);
        store.Play(4);
        Assert.Null(store.Screen.tool_.Carried);
    }

    /// <summary>From the list to the cell under the cursor in a fifth of a second.</summary>
    [Fact]
    public void AQuickHandBuildsAtOnce()
    {
        store.Money = 1000;
        store.Hold(10, cost: 50);
        store.Point(13, 7);
        store.Play(20);    // the map glides there
        PointAt(17, 8);
        store.Screen.Push(SubForm.MakeDialog("A"));
        store.Play(4);
        PointAt(13, 7);
        Click();
        Assert.Equal(850, store.Money);
    }

    const int Row = 7;

    /// <summary>The last cell of a row that is lit.</summary>
    static int LastLit => Array.FindLastIndex(Map.GetInstance().tenant[Row], cell => cell.flg_build);

    /// <summary>Takes the first shop of a width from the build menu.</summary>
    void HoldShop(int width)
    {
        store.Money = 1000;
        store.Hold(Enumerable.Range(10, 30).First(id => store.Model(id) is { type_: Tenant.TYPE_TENANT, size_tate_: 1 } model && model.size_yoko_ == width), cost: 50);
    }

    /// <summary>The first click leads the cursor to a place, the second one pays for it.</summary>
    void ClickTwice(int column, int leadsTo)
    {
        long before = store.Money;
        PointAt(column, Row);
        Click();
        Assert.Equal([leadsTo, Row], Camera.GetInstance().cursor_address);
        Assert.Equal(before, store.Money);
        Click();
        Assert.Equal((leadsTo, before - 150), (PlayedStore.Cell(column, Row).body_x[0], store.Money));
    }

    /// <summary>Each cell that is lit can be clicked: the last one of a row, and one under a cursor that lies half over another shop.</summary>
    [Fact]
    public void AWideShopFitsIntoTheCellsThatAreLit()
    {
        HoldShop(width: 1);
        store.Select(13, Row);
        HoldShop(width: 2);
        store.Play(20);
        ClickTwice(LastLit, leadsTo: LastLit - 1);
        store.Point(12, Row);
        ClickTwice(12, leadsTo: 11);
        store.Point(13, Row);
        ClickTwice(14, leadsTo: 14);
    }

    /// <summary>Picked up by any of its cells.</summary>
    [Fact]
    public void AWideShopIsMovedAsItIsBuilt()
    {
        HoldShop(width: 2);
        store.Select(13, Row);
        store.Screen.TenantMoveMode();
        store.Select(14, Row);
        Assert.Equal([13, Row], Camera.GetInstance().cursor_address);
        store.Play(20);
        ClickTwice(LastLit, leadsTo: LastLit - 1);
        Assert.Null(PlayedStore.Cell(13, Row).chip_tenant);
    }

    void PointAt(int column, int row)
    {
        int[] at = Map.GetInstance().GetDepartDispPos([column, row]);
        int[] pixel = SurfaceManager.view_.LocalTouchToScreen((at[0] + 16) * TestForm.scale_ / 100, (at[1] - 30 - TestForm.VIEW_Y) * TestForm.scale_ / 100 + TestForm.VIEW_Y);
        Input.Send(InputKind.Move, x: pixel[0], y: pixel[1]);
    }

    void Click(int frames = 2)
    {
        Input.Send(InputKind.Press, KeyCode.MouseLeft);
        store.Play(frames);
        Input.Send(InputKind.Release, KeyCode.MouseLeft);
        store.Play(4);
    }

    [Fact]
    public void EscapeLetsGoOfWhomTheViewFollowsBeforeItAsksWhetherToLeave()
    {
        var people = HumanManager.GetInstance();
        while (people.GetActiveHumanNum() == 0) store.Play(1);
        Camera.GetInstance().SetScopeMode(Array.FindIndex(people.human_k, person => person.flg_exist != 0));
        PressEscape();
        Assert.Equal((Camera.CAMERA_MODE_TENANTCUSTOMER, 0), (Camera.GetInstance().camera_mode, store.Program.Asked.Count));
        PressEscape();
        Assert.Single(store.Program.Asked);

        void PressEscape()
        {
            Input.Send(InputKind.Press, KeyCode.Escape);
            store.Program.Frames(2);
            Input.Send(InputKind.Release, KeyCode.Escape);
            store.Program.Frames(1);
        }
    }

    /// <summary>Everybody leaves at the same doors, and stays in the list of people.</summary>
    [Fact]
    public void OnlyPeopleInTheStoreCanBePicked()
    {
        Human_K[] people = HumanManager.GetInstance().human_k;
        for (int i = 10; i < 15; i++) people[i].screen_pos.Set(50, 60, 0);
        people[14].screen_pos.x++;
        people[14].flg_exist = 1;
        Assert.Same(people[14], HumanManager.GetInstance().GetHuman(50, 70));
        people[14].flg_exist = 0;
        Assert.Null(HumanManager.GetInstance().GetHuman(50, 70));
    }
}
