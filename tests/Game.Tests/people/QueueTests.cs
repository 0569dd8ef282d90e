namespace Brenquist.Game.Tests.people;

public class QueueTests
{
    readonly Human_K person_ = new(7) { flg_exist = 1, c_data = new() };

    int[] Opcodes() => person_.script_.Select(command => command[0]).ToArray();

    [Fact]
    public void CommandsOfARunningStepFollowItInOrder()
    {
        person_.AddCommandDriveRoute(0, 0, 1000);
        person_.AddCommandWait(5);
        person_.insertScriptIndex_ = 1; // as while the head command runs
        person_.AddCommandMove(1, 5, 1000);
        person_.AddCommandTenantLinePri(1, 5, 1000);
        person_.AddCommandJamp(1, 5, 1000);
        Assert.Equal([Human_K.SCR_DRIVE_ROUTE, Human_K.SCR_MOVE, Human_K.SCR_TENANT_LINE_PRI, Human_K.SCR_JAMP, Human_K.SCR_WAIT], Opcodes());

        person_.ClearScript();
        person_.AddCommandTenantOut(1, 5, 1000);
        person_.AddCommandDriveRoute(1, 5, 1000);
        Assert.Equal([Human_K.SCR_TENANT_OUT, Human_K.SCR_DRIVE_ROUTE], Opcodes());
    }

    [Fact]
    public void AfterAFailedStepCommandsGoToTheEndAgain()
    {
        person_.AddCommand([Human_K.SCR_JAMP]);
        person_.AddCommandWait(5);
        Assert.Throws<IndexOutOfRangeException>(person_.Script);
        person_.AddCommandMove(1, 5, 1000);
        Assert.Equal([Human_K.SCR_JAMP, Human_K.SCR_WAIT, Human_K.SCR_MOVE], Opcodes());
    }

    [Theory]
    [InlineData(3, 2), InlineData(1, 0), InlineData(0, 0)]
    public void AWaitHoldsOneStepLessAndHides(int wait, int held)
    {
        person_.jamp_obj = new(0, Human_K.ANIME_JAMP_DIS, Human_K.ANIME_JAMP_TIME, Human_K.ANIME_JAMP_WAIT);
        person_.AddCommandWait(wait, false);
        person_.AddCommand([Human_K.SCR_FUKIDASHI2]);
        person_.AddCommandJamp(0, 0, 1000);
        for (int i = 0; i <= held; i++)
        {
            Assert.Equal(0, person_.flg_anime & Human_K.ANIME_JAMP);
            person_.flg_disp = true;
            person_.Script();
            Assert.False(person_.flg_disp);
        }
        Assert.Equal(Human_K.ANIME_JAMP, person_.flg_anime & Human_K.ANIME_JAMP);
    }

    /// <summary>Points are given from the person on; one run of the step turns the first leg into commands {opcode, column, row}.</summary>
    [Fact]
    public void ARouteUnfoldsLegByLeg()
    {
        const int stop = MovePoint.FLG_ELEVATOR, stairs = MovePoint.FLG_UP_STEP_STAIR_1;
        AssertLeg([[10, 5, stop], [10, 6, stop], [10, 7, stop], [12, 7, 0]], left: 2,
            [Human_K.SCR_MOVE, 10, 5], [Human_K.SCR_ELEVATOR_IN, 10, 5], [Human_K.SCR_ELEVATOR_USE, 10, 6], [Human_K.SCR_ELEVATOR_USE, 10, 7],
            [Human_K.SCR_ELEVATOR_OUT, 10, 7]);
        AssertLeg([[10, 7, stop], [10, 6, stop]], left: 1,
            [Human_K.SCR_MOVE, 10, 7], [Human_K.SCR_ELEVATOR_IN, 10, 7], [Human_K.SCR_ELEVATOR_USE, 10, 6], [Human_K.SCR_ELEVATOR_OUT, 10, 6]);
        AssertLeg([[10, 5, stairs], [11, 6, stairs]], left: 1, [Human_K.SCR_MOVE, 10, 5], [Human_K.SCR_STEP_UP, 10, 5], [Human_K.SCR_STEP_UP_MAIN, 10, 5]);
        AssertLeg([[11, 6, stairs], [10, 5, stairs]], left: 1, [Human_K.SCR_MOVE, 11, 6], [Human_K.SCR_STEP_DOWN, 11, 6], [Human_K.SCR_STEP_DOWN_MAIN, 11, 6]);
        AssertLeg([[10, 5, stop], [14, 5, stop]], left: 1, [Human_K.SCR_MOVE, 10, 5]);
    }

    void AssertLeg(int[][] route, int left, params int[][] commands)
    {
        person_.ClearScript();
        person_.route_data.RemoveAllElements();
        foreach (int[] point in route.Reverse()) person_.route_data.AddElement(point);
        person_.AddCommandDriveRoute(0, 0, 1000);
        person_.Script();
        Assert.Equal(left, person_.route_data.Size());
        Assert.Equal([.. commands, [Human_K.SCR_DRIVE_ROUTE, 0, 0]], person_.script_.Select(command => command[..3]));
    }
}
