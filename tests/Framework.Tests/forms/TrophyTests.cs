/*
 * Checks the rules for unlocking trophies and the developers' form that switches them by hand.
 * Trophy is static, so each test sets its data and the platform first, and Dispose sets the
 * platform back to Android. The first test calls Trophy directly, the second reaches it through
 * TrophyManagementForm and key presses.
 */
namespace Brenquist.Framework.Tests.forms;

public sealed class TrophyTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();

    public void Dispose()
    {
        Config.editorPlatform_ = Platforms.Android;
        program.Dispose();
    }

    [Fact]
    public void AchievementsAreUnlockedOnceWhereThePlatformHasThem()
    {
        Trophy.SetData(8);
        Trophy.SetData(0);
        Assert.Equal(6, Trophy.GetData()!.Length);
        Trophy.Unlock(0, true);
        // On Android Unlock changes nothing. Index 6 lies just past the six entries and counts as
        // unlocked.
        Assert.Equal((false, true, false), (Trophy.IsUnlock(0), Trophy.IsUnlock(6), Trophy.shouldUnlock(0)));

        Config.editorPlatform_ = Platforms.x86;
        Trophy.GetData()![0].Load("0\t2\t1\tFirst\tThe first one");
        Trophy.GetData()![2].Load("2\t1\t0\tThird\t");
        Trophy.SetPoints([1, 2, 3]);
        Trophy.Unlock(0, true);
        long time = Trophy.GetData()![0].getDate_;
        ((StepClock)program.Machine.Clock).Advance(1000);
        // Unlocking again a second later must keep the first date, which is compared with time
        // below.
        Trophy.Unlock(0, false);
        Trophy.Unlock(2, true);
        // Indices outside the six entries are ignored: the total stays 18 + 6 = 24.
        Trophy.Unlock(7, true);
        Trophy.Unlock(-1, true);
        Assert.Equal((time, 18, 6, 24), (Trophy.GetData()![0].getDate_, Trophy.GetUnlockPoint(0), Trophy.GetUnlockPoint(2), Trophy.GetUnlockPoint()));
        Trophy.Lock(0);
        // Locking takes the 18 points off again, which leaves 6.
        Assert.Equal((true, false, 6), (Trophy.shouldUnlock(0), Trophy.IsUnlock(0), Trophy.GetUnlockPoint()));
    }

    [Fact]
    public void DevelopersUnlockThemFromAList()
    {
        Config.editorPlatform_ = Platforms.x86;
        Trophy.SetData(3);
        Trophy.StartAchievementSystem(["ONE", "TWO", "THREE"]);
        PlayerPrefs.SetInt("@STEAM_THANKS", 1);
        var manager = new FormManagerBase();
        manager.Push(new TrophyManagementForm());
        // One mark per trophy, '!' for unlocked.
        string Unlocked() => string.Concat(Enumerable.Range(0, 3).Select(i => Trophy.IsUnlock(i) ? '!' : '.'));
        void Press(params int[] keys)
        {
            foreach (int key in keys)
            {
                Canvas.GetInstance().ClearKeyBuffer();
                Canvas.GetInstance().KeyClick(key);
                manager.Execute();
                manager.OnDraw();
            }
        }

        // The leading 0 is a frame without a key, before down and select unlock the second trophy.
        Press(0, Canvas.KEY_DOWN, Canvas.KEY_SELECT);
        Assert.Equal(".!.", Unlocked());
        // One select on this row unlocks both trophies that were left.
        Press(Canvas.KEY_DOWN, Canvas.KEY_DOWN, Canvas.KEY_SELECT);
        Assert.Equal("!!!", Unlocked());
        // Together these three selections leave just the first trophy unlocked and remove the
        // stored thanks.
        Press(Canvas.KEY_DOWN, Canvas.KEY_SELECT, Canvas.KEY_DOWN, Canvas.KEY_SELECT, Canvas.KEY_DOWN, Canvas.KEY_SELECT);
        Assert.Equal(("!..", false), (Unlocked(), PlayerPrefs.HasKey("@STEAM_THANKS")));
    }
}
