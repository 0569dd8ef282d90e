namespace Brenquist.Game.Tests.support;

/// <summary>The hidden ways to the screen that sends saved games away.</summary>
public sealed class OpenerTests : IDisposable
{
    readonly GameProgram game = new();

    public void Dispose() => game.Dispose();

    static FormBase? Top => FormManager.GetInstance().GetTopForm();

    sealed class BrokenForm() : MyFormBase(AppData.FORMID_TEST)
    {
        public override bool Update() => throw new IOException("broken");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterAnErrorItOpensForWhoeverHoldsTheKey(bool held)
    {
        Log.SetListener(null);    // the error is the point
        if (held) game.Machine.Input.Send(InputKind.Press, KeyCode.KeypadDivide);
        FormManager.GetInstance().Push(new BrokenForm());
        for (int i = 0; i < 4; i++) game.Machine.Step();
        Assert.Equal(held, Top is SpForm);
    }

    [Fact]
    public void TheKeyToTheSiteOpensItOnTheTitleWhenHeldLong()
    {
        game.LoadTables();
        FormManager.GetInstance().ChangeCurrentForm(game.Data.frmTitle_);
        game.Frames(3);
        var key = new TouchComponent { id = GamePad.ID_WEB };
        Send(TouchEvent.TYPE_DOWN);
        game.Frames(90);
        Send(TouchEvent.TYPE_ON);
        game.Frames(1);
        Assert.IsType<TitleForm>(Top);
        game.Frames(20);
        Send(TouchEvent.TYPE_ON);
        game.Frames(1);
        Assert.IsType<SpForm>(Top);

        void Send(int type) => GamePad.GetInstance().OnTouchEvent(new(type, key));
    }
}
