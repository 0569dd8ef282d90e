namespace Brenquist.Framework.Tests.forms;

public sealed class FormStackTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly FormManagerBase manager = new();
    readonly List<string> diary = [];

    public void Dispose()
    {
        program.Dispose();
    }

    sealed class Screen(string name, FormStackTests test) : FormBase(0)
    {
        public Action? Updating { get; set; }
        public Queue<bool> Answers { get; } = [];

        public Action? Preparing { get; set; }

        public override bool Init()
        {
            Note("init");
            Preparing?.Invoke();
            return true;
        }

        public Action? Leaving { get; set; }

        public override bool Finish()
        {
            Note("finish");
            Leaving?.Invoke();
            return true;
        }

        public override bool Update()
        {
            Note("update");
            Updating?.Invoke();
            return !Answers.TryDequeue(out bool answer) || answer;
        }

        public override bool ProcessEvent(AppEvent e) => !Note(e.Type.ToString());

        bool Note(string what)
        {
            test.diary.Add($"{name} {what}");
            return true;
        }
    }

    Screen Open(string name)
    {
        var screen = new Screen(name, this);
        manager.Push(screen);
        return screen;
    }

    void Expect(params string[] lines)
    {
        Assert.Equal(lines, diary);
        diary.Clear();
    }

    [Fact]
    public void AFormThatBeginsAnewIsMadeReadyBeforeItsNextUpdate()
    {
        var screen = Open("game");
        manager.SetTargetFps(20);
        screen.updateFrameRate_ = 40;
        screen.Updating = () =>
        {
            screen.Updating = null;
            manager.ChangeCurrentForm(screen);
        };
        manager.Execute();
        Expect("game init", "game update", "game init", "game update", "game update");
    }

    [Fact]
    public void AFormThatFailsToLeaveIsGone()
    {
        Open("A");
        Open("B").Leaving = () => throw new FormatException();
        manager.Execute();
        manager.Pop();
        diary.Clear();
        Assert.Throws<FormatException>(() => manager.Execute());
        manager.Execute();
        Expect("B finish", "A update");
    }

    [Fact]
    public void InputIsUsedOnceForEachPicture()
    {
        Open("A");
        manager.Execute();
        manager.Execute();
        Expect("A init", "A update");
        manager.OnDraw();
        manager.Execute();
        Expect("A update");
    }

    [Fact]
    public void AnUpdateThatIsNotDoneIsCalledAgainAtOnce()
    {
        var a = Open("A");
        foreach (bool answer in new[] { false, false, true }) a.Answers.Enqueue(answer);
        manager.Execute();
        Expect("A init", "A update", "A update", "A update");
    }

    [Fact]
    public void AFormOpenedInAnUpdateIsUpdatedInTheSameFrame()
    {
        var a = Open("A");
        a.Updating = () => Open("B");
        manager.Execute();
        Expect("A init", "A update", "B init", "B update");
    }

    [Fact]
    public void FormsOpenedAboveAnotherAreSeenInTheOppositeOrder()
    {
        var a = Open("A");
        manager.Execute();
        manager.Push(a, new Screen("first", this));
        manager.Push(a, new Screen("second", this));
        diary.Clear();
        manager.Execute();
        Expect("second init", "first init", "first update");
    }

    [Fact]
    public void AllFormsLeaveButADialogStays()
    {
        Open("A");
        manager.Execute();
        DialogForm.Start(Dialog.DIALOG_YESNO, "", "?", null);
        manager.RemoveAllForms();
        manager.Execute();
        Assert.IsType<DialogForm>(manager.GetTopForm());
        Assert.Equal(1, manager.GetFormsNum());
    }

    [Fact]
    public void TheEndIsToldOnce()
    {
        Open("A");
        manager.Execute();
        diary.Clear();
        for (int i = 0; i < 2; i++) FormManagerBase.ProcessEvent(AppEventType.Exit, null);
        Expect("A Exit");
    }

    [Fact]
    public void ChangingTheScreenLeavesTheOthers()
    {
        var a = Open("A");
        Open("B");
        manager.Execute();
        diary.Clear();
        manager.ChangeCurrentForm(a);
        manager.Execute();
        Expect("B finish", "A update");
        a.Updating = () =>
        {
            a.Updating = null;
            manager.ChangeCurrentForm(a);    // begins anew
        };
        manager.OnDraw();
        manager.Execute();
        Expect("A update", "A init", "A update");
    }

    [Fact]
    public void AChangeOfScreensMayRunOnAThreadOfItsOwn()
    {
        var a = Open("A");
        manager.Execute();
        diary.Clear();
        using var loaded = new ManualResetEventSlim();
        var b = new Screen("B", this) { Preparing = loaded.Wait };
        manager.ChangeCurrentForm(b, async: true);
        manager.Execute();
        Assert.False(SpinWait.SpinUntil(() => manager.GetFormsNum() < 2, 50));    // this thread may be looking through them
        manager.OnDraw();
        Assert.True(manager.IsFormChanging());
        Assert.DoesNotContain("A update", diary);
        loaded.Set();
        WaitForChange();
        manager.Execute();
        Expect("A finish", "B init", "B update");
        Assert.Same(b, manager.GetTopForm());

        manager.ChangeCurrentForm(new Screen("C", this) { Preparing = () => throw new FormatException() }, async: true);
        manager.Execute();
        WaitForChange();
        Assert.Throws<FormatException>(() => manager.Execute());
    }

    /// <summary>The thread needs this one now and then.</summary>
    void WaitForChange() => program.Until(() => !manager.IsFormChanging());

    [Fact]
    public void WhileItWaitsOrPausesTheTopFormIsNotUpdated()
    {
        Open("A").Updating = () => manager.SetWait(3);
        Frames(2);
        Expect("A init", "A update");
        Frames(1);
        Expect("A update");

        manager.SetWait(0);
        manager.SetPause(true);
        Frames(5);
        Expect();
        manager.FrameAdvance();
        Frames(5);
        Expect("A update");
    }

    void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            manager.Execute();
            manager.OnDraw();
        }
    }

    [Fact]
    public void ClosingIsAskedAndOnlyYesEnds()
    {
        Open("A");
        Frames(1);
        diary.Clear();
        program.Answer = new(1);
        manager.ProcessBackKey();
        Frames(2);
        Expect("A update", "A update");
        program.Answer = new(0);
        manager.ProcessBackKey();
        Frames(2);
        Expect("A Exit", "A finish");
        Open("B");
        Assert.Equal(0, manager.GetFormsNum());
        Assert.Equal(2, program.Asked.Count);
    }

    [Theory]
    [InlineData(Dialog.DIALOG_YESNO, null, new[] { Canvas.KEY_SELECT }, Dialog.BUTTON_YES)]
    [InlineData(Dialog.DIALOG_YESNO, null, new[] { Canvas.KEY_RIGHT, Canvas.KEY_SELECT }, Dialog.BUTTON_NO)]
    [InlineData(Dialog.DIALOG_YESNOCANCEL, "A,B,C", new[] { Canvas.KEY_LEFT, Canvas.KEY_SELECT }, Dialog.BUTTON_CANCEL)]
    [InlineData(9, "A,B,C", new[] { Canvas.KEY_LEFT, Canvas.KEY_SELECT }, 2)]
    [InlineData(Dialog.DIALOG_INFO, null, new[] { Canvas.KEY_SOFT2 }, -1)]
    [InlineData(Dialog.DIALOG_INFO, "A,B", new[] { Canvas.KEY_RIGHT, Canvas.KEY_SELECT }, Dialog.BUTTON_OK)]
    public void ADialogAnswersWithItsButton(int type, string? labels, int[] keys, int result)
    {
        var dialog = new DialogForm(type, "", "?", labels);
        manager.Push(dialog);
        Frames(1);
        foreach (int key in keys)
        {
            Canvas.GetInstance().KeyClick(key);
            Frames(1);
        }
        Frames(2);
        Assert.Equal(result, dialog.result_);
        Assert.Equal(result, DialogForm.GetResult());
        Assert.Equal(0, manager.GetFormsNum());
    }

    [Theory]
    [InlineData("花丸百貨店", null)]
    [InlineData("とても長い名前の百貨店", "全角7文字以内にして下さい")]
    [InlineData("a';<", "システムの都合上 '; は使えません")]
    [InlineData("a<b", "システムの都合上 / | < > は使えません")]
    [InlineData(@"a\b", null)]
    [InlineData("  ", "名前を入力して下さい")]
    public void NamesThatCantBeKeptAreRefused(string name, string? reason) =>
        Assert.Equal(reason, new tvf.panel.MainPanel("ﾃﾞﾊﾟｰﾄの名前", "").Refusal(name));
}
