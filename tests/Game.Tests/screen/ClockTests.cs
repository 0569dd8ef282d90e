namespace Brenquist.Game.Tests.screen;

public sealed class ClockTests : IDisposable
{
    const int WeekEnd = 10_800, Step = AppData.FRAME_TIME;

    readonly PlayedStore store = new();

    public void Dispose() => store.Dispose();

    void SetClock(int month, int week, int time) =>
        (store.Clock[AppData.SAVEI_MONTH], store.Clock[AppData.SAVEI_WEEK], store.Clock[AppData.SAVEI_TIME]) = (month, week, time);

    (int Year, int Month, int Week, int Time) Now =>
        (store.Clock[AppData.SAVEI_YEAR], store.Clock[AppData.SAVEI_MONTH], store.Clock[AppData.SAVEI_WEEK], store.Clock[AppData.SAVEI_TIME]);

    [Fact]
    public void AMonthEndsInTheFirstStepOfAFrame()
    {
        SetClock(11, 3, WeekEnd - 2 * Step);
        store.Player.flg_middleWindow = true;    // opened long ago
        (store.Player.numCustomer_year, store.Player.player_income[0][PlayerData.REPORT_ELSE][3][1]) = (7, 9);
        store.Screen.ProgressTime(Step, 0);
        store.Screen.ProgressTime(Step, 1);
        Assert.Equal((0, 11, 3, WeekEnd - 1), Now);
        store.Screen.ProgressTime(Step, 0);
        Assert.Equal((1, 0, 0, Step - 1), Now);
        Assert.Equal((0, 0, 9), (store.Player.numCustomer_year, store.Player.player_income[0][PlayerData.REPORT_ELSE][3][1], store.Player.player_income[1][PlayerData.REPORT_ELSE][3][1]));
    }

    /// <summary>The books close as the month ends; a sale opens with its first step.</summary>
    [Theory]
    [InlineData(4, 3, 6615, PlayerData.MIDDLEWINDOW_MODE_REPORT, 155)]
    [InlineData(6, 3, WeekEnd, PlayerData.MIDDLEWINDOW_MODE_SALE, 95)]
    [InlineData(10, 3, WeekEnd, PlayerData.MIDDLEWINDOW_MODE_SALE, 95)]
    [InlineData(7, 3, WeekEnd, -1, 0)]
    [InlineData(4, 2, 6615, -1, 0)]
    public void AWindowOpensInItsStepAndLasts(int month, int week, int time, int mode, int steps)
    {
        SetClock(month, week, time - 2 * Step);
        store.Screen.ProgressTime(Step, 0);
        Assert.False(store.Player.flg_middleWindow);
        store.Screen.ProgressTime(Step, 0);
        Assert.Equal(mode != -1, store.Player.flg_middleWindow);
        if (mode == -1) return;
        Assert.Equal(mode, store.Player.mode_middleWindow);
        store.Player.player_income[0][PlayerData.REPORT_BENEFIT][month][0] = 1234;
        bool told = store.Program.Draw(store.Screen.DrawPermanent).Exists(drawn => drawn.Text == "1,234万");
        Assert.Equal(mode == PlayerData.MIDDLEWINDOW_MODE_REPORT, told);
        for (int i = 1; i < steps; i++) store.Screen.Update_middleWindow();
        Assert.True(store.Player.flg_middleWindow);
        store.Screen.Update_middleWindow();
        Assert.False(store.Player.flg_middleWindow);
    }

    /// <summary>Whoever hasn't noticed that all goals are met is told, and can apply at once.</summary>
    [Fact]
    public void TheMonthsEndTellsThatAllGoalsAreMet()
    {
        SetClock(JCalendar.SEPTEMBER, 3, WeekEnd - Step);
        Array.Fill(store.Player.flg_rup, true);
        store.Play(1);
        Assert.Equal([(SubForm.TYPE_TALK, 0), (SubForm.TYPE_MONTH_RANKUP, SubForm.GoalsToApply)], store.Pages.Take(2).Select(page => (page.type_, page.value1_)));
    }

    /// <summary>In January, when others have something to say, too. A click that was meant for the store passes the greeting by.</summary>
    [Fact]
    public void TheMerchantShowsHisPlansRightAfterHisGreeting()
    {
        SetClock(0, 0, WeekEnd - Step);
        (store.Clock[AppData.SAVEI_YEAR], store.Player.depart_lv, store.Player.spFloor_store[0]) = (1, 1, true);
        Canvas.GetInstance().KeyClick(Canvas.KEY_SOFT2);
        store.Play(1);
        Assert.Equal([(SubForm.TYPE_TALK, SubForm.SpeakerMerchant), (SubForm.TYPE_SKILL_BUY_SECRET, 0), (SubForm.TYPE_TALK, SubForm.SpeakerSecretary)],
            store.Pages.Take(3).Select(page => (page.type_, page.humanCharaIndex_)));
        Assert.True(store.Pages[0].IsDeaf);
    }
}
