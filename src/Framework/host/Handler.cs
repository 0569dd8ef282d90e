namespace ruvod.vavoz.ui;

/// <summary>Hands calls to the UI thread without waiting, now or later. Any thread.</summary>
public sealed class Handler
{
    /// <summary>A worker without posts stays so long, for the next one.</summary>
    const int RestMs = 1000;

    readonly record struct PostData(ThreadStart Start, long DueMs);

    readonly Lock lock_ = new();
    readonly List<PostData> postQueue_ = [];
    JThread? thread_;

    /// <summary>At once when the caller is the UI thread, else in the next frame.</summary>
    public bool Post(ThreadStart start)
    {
        Machine.Current.Ui.Run(start.Invoke, wait: false);
        return true;
    }

    /// <param name="start">What to run.</param>
    /// <param name="uptimeMillis">When, on the computer's clock.</param>
    public bool PostAtTime(ThreadStart start, long uptimeMillis)
    {
        lock (lock_)
        {
            postQueue_.Add(new(start, uptimeMillis));
            if (thread_ is null) (thread_ = new(Run)).Start();
        }
        return true;
    }

    public bool PostDelayed(ThreadStart start, long delayMillis)
    {
        long now = JSystem.CurrentTimeMillis();
        return PostAtTime(start, now + Math.Min(delayMillis, long.MaxValue - now));
    }

    void Run()
    {
        do
        {
            long now = JSystem.CurrentTimeMillis(), wait = RestMs;
            List<PostData> due;
            lock (lock_)
            {
                due = postQueue_.FindAll(post => post.DueMs <= now);
                postQueue_.RemoveAll(post => post.DueMs <= now);
                foreach (var post in postQueue_) wait = Math.Min(wait, post.DueMs - now);
            }
            foreach (var post in due) Post(post.Start);
            JThread.Sleep(wait);
        }
        while (HasPosts());
    }

    bool HasPosts()
    {
        lock (lock_)
        {
            if (postQueue_.Count == 0) thread_ = null;
            return thread_ is not null;
        }
    }
}
