/*
 * Follows a game from its start to its first form: the splash form's steps, the offer to delete
 * damaged saves, the key presses that wipe the records, and the logo. Most tests push a form and
 * drive the manager by hand through Frames. The logo test runs program frames and moves the clock
 * instead, because the logo goes by time.
 */
namespace Brenquist.Framework.Tests.forms;

/// <summary>What comes before a game's first screen.</summary>
public sealed class StartFormsTests : IDisposable
{
    /// <summary>
    /// Not begun here, since some tests must set APPLI_TYPE before Begin.
    /// </summary>
    readonly host.Program program = new host.Program();
    readonly FormManagerBase manager = new();
    readonly FormBase next = new();
    int deletions;

    public void Dispose()
    {
        Config.APPLI_TYPE = Config.APPLITYPE_ANDROID;
        program.Dispose();
    }

    SplashForm Open(int state)
    {
        program.Begin();
        var form = new SplashForm(next, () => deletions++);
        // A negative state leaves the form in the state its constructor gave it.
        if (state >= 0) form.SetState(state);
        manager.Push(form);
        return form;
    }

    void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            manager.Execute();
            manager.OnDraw();
        }
    }

    /// <summary>
    /// The second number is the length of the step in updates: for 12 the splash form is still on
    /// top after 11 and gone after 13.
    /// </summary>
    [Theory]
    [InlineData(-1, 62)]
    [InlineData(SplashForm.STATE_FADEIN, 12)]
    [InlineData(SplashForm.STATE_AUTOSAVE, 122)]
    [InlineData(SplashForm.STATE_ARCADESPLASH, 3)]
    public void TheGameBeginsAfterItsSteps(int state, int updates)
    {
        // The form may change this static setting while it runs, but has to leave it as it was
        // found.
        bool layout = Graphics.IsAutoTextLayout();
        Open(state);
        Frames(updates - 1);
        Assert.IsType<SplashForm>(manager.GetTopForm());
        Frames(2);
        Assert.Same(next, manager.GetTopForm());
        Assert.Equal((1, layout), (manager.GetFormsNum(), Graphics.IsAutoTextLayout()));
    }

    [Fact]
    public void DamagedSavesAreDeletedOnceThePlayerAgrees()
    {
        Open(SplashForm.STATE_RESTART);
        // Refusing leads to a second dialog, and closing that one brings the question back, so
        // deletion needs a clear yes.
        Answer(button: 1);    // no
        Answer(button: 0);    // "please leave the game"
        Assert.Equal(0, deletions);
        Answer(button: 0);    // yes
        Frames(3);
        Assert.Equal(1, deletions);
        Assert.Same(next, manager.GetTopForm());
    }

    void Answer(int button)
    {
        // Frames before the answer let the dialog reach the top; those after it let the dialog
        // close.
        Frames(3);
        Assert.IsType<DialogForm>(manager.GetTopForm()).Decide(button);
        Frames(2);
    }

    /// <summary>
    /// On Steam nine presses keep the record and the tenth deletes it; on Android ten presses
    /// change nothing.
    /// </summary>
    [Theory]
    [InlineData(Config.APPLITYPE_STEAM, 9, true)]
    [InlineData(Config.APPLITYPE_STEAM, 10, false)]
    [InlineData(Config.APPLITYPE_ANDROID, 10, true)]
    public void TenPressesOfZeroDeleteTheGamesOfOneEdition(int edition, int presses, bool kept)
    {
        Config.APPLI_TYPE = edition;
        program.Begin();
        RecordStore.Setup();
        RecordStore.WriteRecord(0, 1, [1, 2, 3]);
        manager.Push(new DialogForm(Dialog.DIALOG_INFO, "", "?", null));
        Frames(1);
        for (int i = 0; i < presses; i++)
        {
            Canvas.GetInstance().KeyClick(Canvas.KEY_0);
            Frames(2);
        }
        // A size above zero means that the three bytes written to record 1 are still there.
        Assert.Equal(kept, RecordStore.OpenRecordStore(0).GetRecordSize(1) > 0);
    }

    [Fact]
    public void WithoutNewsFromOtherDevicesItLeaves()
    {
        Open(SplashForm.STATE_RESUMECHECK);
        Frames(2);
        // In this state the form removes itself without pushing next, unlike the steps that lead
        // to the game.
        Assert.Equal(0, manager.GetFormsNum());
    }

    [Fact]
    public void TheLogoPlaysThreeSecondsBeforeTheGame()
    {
        int ended = 0;
        SplashScreen.OnFinishedMethod = () => ended++;
        Config.APPLI_TYPE = Config.APPLITYPE_STEAM;
        program.Begin();
        // The logo runs at 60 frames a second and the game at 20, so the rate must have changed
        // back by the end.
        Assert.Equal(60, program.Machine.FrameRate);
        program.Frames(1);
        ((StepClock)program.Machine.Clock).Advance(2900);
        program.Frames(1);
        // At 2900 the game must not have run yet; another 100 completes the three seconds.
        Assert.DoesNotContain("run", program.Life);
        ((StepClock)program.Machine.Clock).Advance(100);
        program.Frames(2);
        Assert.Contains("run", program.Life);
        Assert.Equal((20, 1), (program.Machine.FrameRate, ended));
        // The handler is static and would otherwise be called in later tests too.
        SplashScreen.OnFinishedMethod = null;
    }
}
