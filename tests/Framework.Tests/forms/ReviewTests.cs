/*
 * Checks when ReviewManager decides to ask for a review and how ReviewForm reports the player's
 * answer. Start sets a countdown, each Update counts, and the update that returns true has put the
 * form on the manager. Initialize plays the part of a program restart, so what holds after it must
 * come from stored state. The page address lies in static Config, which is why Dispose empties it.
 */
namespace Brenquist.Framework.Tests.forms;

public sealed class ReviewTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly FormManagerBase manager = new();

    public ReviewTests()
    {
        Canvas.GetInstance().SetSurfaceManager(new host.TouchScreen(new host.TestSurface()));
        ReviewManager.Initialize();
        Config.URL_REVIEW = "https://review.example";
    }

    public void Dispose()
    {
        Config.URL_REVIEW = "";
        program.Dispose();
    }

    /// <summary>
    /// One mark per update, '!' where it asked: "..!.." means the third of five.
    /// </summary>
    static string Updates(int count) => string.Concat(Enumerable.Range(0, count).Select(_ => ReviewManager.Update() ? '!' : '.'));

    [Fact]
    public void ThePlayerIsAskedOnceAlsoOverRestarts()
    {
        ReviewManager.Start(3);
        // A second Start does not shorten the countdown already running: the question still comes
        // at the third update, not the first.
        ReviewManager.Start(1);
        Assert.Equal("..!..", Updates(5));
        Assert.Equal(FormBase.FORMID_REVIEW, manager.GetTopForm()!.GetId());
        ReviewManager.Initialize();    // a restart before the answer
        // The unanswered question is due again at the very first update.
        Assert.Equal("!..", Updates(3));
        // The finished state outlasts Initialize, and Start(1) then does nothing until Reset.
        ReviewManager.ChangeState(ReviewManager.STATE_FINISH, 0);
        ReviewManager.Initialize();
        ReviewManager.Start(1);
        Assert.Equal("...", Updates(3));
        ReviewManager.Reset();
        ReviewManager.Start(1);
        Assert.Equal("!.", Updates(2));
    }

    [Fact]
    public void WithoutAPageForReviewsNobodyIsAsked()
    {
        Config.URL_REVIEW = "";
        ReviewManager.Start(ReviewManager.AtOnce);
        ReviewManager.Start(0);
        Assert.Equal("...", Updates(3));
        Assert.Equal(0, manager.GetFormsNum());
        // Without an address Start must not even store a state, or a later run would find one.
        Assert.False(PlayerPrefs.HasKey("@REVIEW_MANAGER_STATE"));
    }

    /// <summary>Only who has seen the page is thanked, and not asked again.</summary>
    [Fact]
    public void ThanksComeWhenThePageHasOpened()
    {
        string? page = null;
        // While the device says that the page did not open, the form keeps RESLUT_NONE and stays,
        // so the next select can try again.
        bool opens = false;
        program.Machine.Device.Opening = link =>
        {
            page = link;
            return opens;
        };
        ReviewManager.Start(1);
        ReviewManager.Update();
        var form = (ReviewForm)manager.GetTopForm()!;
        // Select is pressed in all twenty frames, yet no link is opened before the clock has moved
        // on.
        Frames(20);    // it fades in, and hears no keys
        Assert.Null(page);
        ((StepClock)program.Machine.Clock).Advance(200);
        Frames(1);
        Assert.StartsWith("https://review.example", page);
        Assert.Equal((ReviewForm.RESLUT_NONE, false), (form.result_, ReviewManager.IsFinish()));
        opens = true;
        Frames(1);
        Assert.Equal((ReviewForm.RESLUT_REVIEW, true), (form.result_, ReviewManager.IsFinish()));
        Frames(2);
        Assert.Equal(0, manager.GetFormsNum());
    }

    /// <summary>With the select key pressed anew each time.</summary>
    void Frames(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Emptying the buffer first makes each click a new press instead of a key still held.
            Canvas.GetInstance().ClearKeyBuffer();
            Canvas.GetInstance().KeyClick(Canvas.KEY_SELECT);
            manager.Execute();
            manager.OnDraw();
        }
    }
}
