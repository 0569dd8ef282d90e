/*
 * Runs a loader's queued jobs beside a started program and checks their order, the progress figure
 * and what is repeated after a failure. Jobs run off the UI thread and hand results to it, so the
 * program begun in the fields must live until Dispose. One test queues plain delegates, the other
 * queues fields to be filled from resource files.
 */
using Program = Brenquist.Framework.Tests.host.Program;

namespace Brenquist.Framework.Tests.io;

public sealed class ResourceLoaderTests : IDisposable
{
    static ResourceManager? shared_;

    readonly Program program = new Program().Begin();
    readonly ResourceLoader loader = new();
    ResourceManager? own_ = null;    // filled by the loader

    public void Dispose()
    {
        RecordStore.SetResourceFiles(null);
        shared_ = null;
        program.Dispose();
    }

    [Fact]
    public void JobsRunInOrderAndOnlyWhatFailedRunsAgain()
    {
        var done = new List<string>();
        bool fails = true;
        void Work(string name)
        {
            Assert.False(program.CheckUiThread());
            program.RunOnUiThread(() => done.Add(name), true);    // while the caller waits
            if (name == "c" && fails) throw new IllegalFileException(name);
        }
        Assert.Equal(0, loader.Progress);
        loader.Add(_ => Assert.Fail("replaced by the next"), "a");
        foreach (string name in new[] { "a", "b", "c", "d" }) loader.Add(Work, name);
        Assert.Equal("c", Assert.Throws<IllegalFileException>(loader.StartLoading).Message);
        // The job d still runs after c has failed, so three of four are done: 3 / 4 = 75.
        Assert.Equal(75, loader.Progress);
        fails = false;
        loader.StartLoading();
        Assert.Equal(100, loader.Progress);
        Assert.Equal(["a", "b", "c", "d", "c"], done);
    }

    [Fact]
    public void FieldsAreFilledOnce()
    {
        RecordStore.SetResourceFiles(["nowhere"]);
        var given = new ResourceManager();
        loader.Add(() => own_, "none", this);
        // A static field has no owner, hence the null.
        loader.Add(() => shared_, 0, null, given);
        Assert.Equal("nowhere", Assert.Throws<FileNotFoundException>(loader.StartLoading).Message);
        Assert.NotNull(own_);
        Assert.Null(shared_);
        shared_ = given;
        loader.StartLoading();    // nothing is read for a field that holds something
        Assert.Equal(100, loader.Progress);
        // An instance field without its owner is refused by Add itself, before loading starts.
        Assert.StartsWith("this", Assert.Throws<ArgumentException>(() => loader.Add(() => own_, "none", null)).Message);
        Assert.Throws<ArgumentException>(() => loader.Add(() => Dovezudu.resource, "none", null));
    }
}
