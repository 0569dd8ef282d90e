namespace Brenquist.Game.Tests.screen;

/// <summary>A player who builds, moves, tears down and improves at random, while people walk about.</summary>
public sealed class SoakTests : IDisposable
{
    readonly PlayedStore store = new();
    Random random = new();

    public void Dispose() => store.Dispose();

    [Theory]
    [InlineData(7)]
    [InlineData(8)]
    public void AWildYearLeavesEverythingInOrder(int seed)
    {
        (random, GameUtil.random) = (new(seed), new(seed));
        store.Clock[AppData.SAVEI_GAME_SPEED] = 1;
        PlayerData.now_BFNum = 1;
        for (int action = 0; action < 500; action++)
        {
            store.Money = 1_000_000;
            store.Player.num_heart = 100;
            UseTool(random.Next(8));
            store.Press(Canvas.KEY_SOFT2);
            store.Press(Canvas.KEY_SOFT2);
            store.Screen.ChangeState(TestForm.STATE_MAIN);
            store.Play(15);
            if (action % 4 == 0) StoreOrder.Check(store.Program.Data);    // the next works would hide what these have left undone
        }
        Assert.InRange(store.Clock[AppData.SAVEI_YEAR], 1, int.MaxValue);
        Assert.InRange(store.Player.tenantData_v.Count, 11, int.MaxValue);
    }

    void UseTool(int tool)
    {
        var (models, shops) = (store.Player.getModelOrder_v, store.Player.tenantData_v);
        if (tool == 7)
        {
            var shop = shops[random.Next(shops.Count)];
            shop.Tenant_lvUp(shop.Model);
            return;
        }
        if (tool < 4) store.Screen.BuildMode(models[random.Next(models.Count)]);
        else if (tool == 4) store.Screen.DestructMode();
        else if (tool == 5) store.Screen.TenantMoveMode();
        else store.Screen.ChangeState(TestForm.STATE_SALE);
        for (int i = 0; i < 2; i++) store.Select(random.Next(8, 22), random.Next(3, 10));
    }
}
