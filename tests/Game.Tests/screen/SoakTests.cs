using Brenquist.Game.Tests.menus;

namespace Brenquist.Game.Tests.screen;

/// <summary>
/// A player who builds, moves, tears down, improves, invests, hires and dismisses at random, while people walk about. Whatever
/// page opens, he presses any key.
/// </summary>
public sealed class SoakTests : PlayedPages
{
    Random random = new();

    /// <param name="interval">Acts between two loadings. After a single one the culprit is known; what several do together shows later.</param>
    [Theory]
    [InlineData(7, 1)]
    [InlineData(8, 4)]
    public void AWildYearLeavesEverythingInOrder(int seed, int interval)
    {
        (random, GameUtil.random) = (new(seed), new(seed));
        store.Clock[AppData.SAVEI_GAME_SPEED] = 1;
        store.Player.Grow(PlayerData.Basement);
        store.Player.depart_lv = 1;    // so that its own district has plans, too
        Action[] acts = [Build, Build, Build, Build, TearDown, Move, PutOnSale, Improve, Invest, ChangeClerks];
        var done = new List<string>();
        for (int action = 0; action < 500; action++)
        {
            store.Money = 1_000_000;
            store.Player.num_heart = 100;
            var act = acts[random.Next(acts.Length)];
            act();
            Live(15);
            done.Add(act.Method.Name);
            if (done.Count < interval) continue;
            var fault = Record.Exception(() => StoreOrder.Check(store.Program.Data));
            Assert.True(fault == null, $"after {string.Join(", ", done)}: {fault?.Message}");
            done.Clear();
        }
        Assert.InRange(store.Clock[AppData.SAVEI_YEAR], 1, int.MaxValue);
        Assert.InRange(store.Player.tenantData_v.Count, 11, int.MaxValue);
    }

    void Live(int frames)
    {
        for (; frames > 0; frames--)
        {
            store.Program.Frames(1);
            Answer();
        }
    }

    void Answer()
    {
        const string keys = "udlrsss2";    // mostly he says yes
        while (Top != null) Press(keys[random.Next(keys.Length)].ToString());
    }

    void Build() => Use(() => store.Screen.BuildMode(Any(store.Player.getModelOrder_v)));
    void TearDown() => Use(() => store.Screen.DestructMode());
    void Move() => Use(() => store.Screen.TenantMoveMode());
    void PutOnSale() => Use(() => store.Screen.ChangeState(TestForm.STATE_SALE));

    void Use(Action tool)
    {
        Camera.GetInstance().scope_obj = null;    // the menu, too, lets go of whom the view follows
        tool();
        for (int i = 0; i < 2; i++)
        {
            store.Point(random.Next(8, 22), random.Next(3, 10));
            Press("s");
            Answer();
        }
        while (TestForm.state_ != TestForm.STATE_MAIN) Press("2");
    }

    void Improve()
    {
        var shop = Any(store.Player.tenantData_v);
        shop.Tenant_lvUp(shop.Model);
    }

    void Invest() => Open(SubForm.TYPE_AREA_TOP2);
    void ChangeClerks() => Open(SubForm.TYPE_CLERK_MANAGER);

    T Any<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];
}
