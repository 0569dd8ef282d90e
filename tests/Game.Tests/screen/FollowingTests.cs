namespace Brenquist.Game.Tests.screen;

/// <summary>While the map is dragged it is painted more often than the game steps.</summary>
public sealed class FollowingTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NothingBlinksOrVanishesSooner(bool builds) => Assert.Equal(Drag(builds, between: 0), Drag(builds, between: 2));

    /// <param name="between">Pictures between two frames.</param>
    /// <returns>What each frame shows, the map included.</returns>
    static List<string> Drag(bool builds, int between)
    {
        using var store = new PlayedStore();
        GameUtil.random = new(1);
        store.Play(200);
        if (builds) store.Hold(10, cost: 50);
        Map.GetInstance().SetUnderExplain("A");
        var input = store.Program.Machine.Input;
        var game = (IGame)Main.GetInstance()!;
        int x = 120, painted = 0;
        List<string> shown = [];
        Point();
        input.Send(InputKind.Press, KeyCode.MouseLeft);
        for (int frame = 0; frame < 30; frame++)
        {
            store.Play(1);
            foreach (var drawn in store.Program.Machine.Shown.Describe().Concat(store.Program.Draw(g => store.Screen.DynamicRender(g, TestForm.imgOffscreen!))))
                shown.Add($"{frame}: {drawn.Text} {drawn.X} {drawn.Y} {drawn.Width} {drawn.Height}");
            x += 4;
            Point();
            for (int i = 0; i < between; i++) game.Follow(Paint);
        }
        Assert.Equal(between == 0, painted == 0);
        return shown;

        void Point() => input.Send(InputKind.Move, x: x, y: 500);

        void Paint()
        {
            painted++;
            game.PaintTargets();
            game.Paint(new DrawList());
        }
    }
}
