namespace Brenquist.Game.Tests.menus;

/// <summary>Pages that are read, worked with the mouse alone.</summary>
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
        SubForm.tenant = store.Player.tenantData_v[0].parent;
        SubForm.tenant.tenantData!.tenant_lv = 1;
        Open(SubForm.TYPE_TENANT_LVUP, SubForm.tenant.chip_tenant!.id_);
        Click(40, 60);
        Assert.Equal(SubForm.TYPE_TENANT_LVUP, TopType);
        Click(40, 60);
        Assert.NotEqual(SubForm.TYPE_TENANT_LVUP, TopType);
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
