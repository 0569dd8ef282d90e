namespace Brenquist.Game.Tests.core;

public class MemoryTests
{
    /// <summary>A whole set of pictures is some 15 MB.</summary>
    [Fact]
    public void AnEndedGameLeavesNothingBehind()
    {
        Play();
        long once = GC.GetTotalMemory(forceFullCollection: true);
        for (int i = 0; i < 3; i++) Play();
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - once, long.MinValue, 10_000_000);

        static void Play()
        {
            using var game = new GameProgram();
            game.LoadTables();
        }
    }
}
