namespace Brenquist.Framework.Tests.forms;

public sealed class ReviewTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly FormManagerBase manager = new();

    public ReviewTests()
    {
        ReviewManager.NewForm = _ => new FormBase(FormBase.FORMID_REVIEW);
        ReviewManager.Initialize();
        Config.URL_REVIEW = "https://review.example";
    }

    public void Dispose()
    {
        Config.URL_REVIEW = "";
        ReviewManager.NewForm = null;
        program.Dispose();
    }

    static string Updates(int count) => string.Concat(Enumerable.Range(0, count).Select(_ => ReviewManager.Update() ? '!' : '.'));

    [Fact]
    public void ThePlayerIsAskedOnceAlsoOverRestarts()
    {
        ReviewManager.Start(3);
        ReviewManager.Start(1);
        Assert.Equal("..!..", Updates(5));
        Assert.Equal(FormBase.FORMID_REVIEW, manager.GetTopForm()!.GetId());
        ReviewManager.Initialize();    // a restart before the answer
        Assert.Equal("!..", Updates(3));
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
        Assert.False(PlayerPrefs.HasKey("@REVIEW_MANAGER_STATE"));
    }
}
