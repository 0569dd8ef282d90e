using System.Runtime.ExceptionServices;

namespace Brenquist.Engine;

/// <summary>Work that other threads hand to the UI thread, run in order.</summary>
public sealed class UiQueue
{
    readonly Lock gate = new();
    readonly Queue<Entry> entries = new();
    readonly AutoResetEvent arrived = new(false);
    readonly int thread = Environment.CurrentManagedThreadId;
    bool closed;

    /// <summary>Is the caller the UI thread?</summary>
    public bool IsHere => Environment.CurrentManagedThreadId == thread;

    /// <summary>
    /// On the UI thread a plain call, elsewhere appended. With <paramref name="wait"/> the task's own exception
    /// reaches the caller; without, it is written to the error output.
    /// </summary>
    public void Run(Action task, bool wait)
    {
        if (IsHere)
        {
            if (wait) task();
            else RunUnwatched(task);
            return;
        }
        var entry = new Entry(task, wait);
        lock (gate)
        {
            if (closed)
            {
                if (wait) throw new ThreadEndException();
                return;
            }
            entries.Enqueue(entry);
        }
        arrived.Set();
        if (wait) entry.Await();
    }

    public T Run<T>(Func<T> task) => IsHere ? task() : Fetch(task);

    // Apart, so that the plain call allocates nothing for the lambda.
    T Fetch<T>(Func<T> task)
    {
        T result = default!;
        Run(() => { result = task(); }, wait: true);
        return result;
    }

    /// <summary>Runs what is queued, also what these tasks append; answers how many succeeded.</summary>
    public int Drain()
    {
        int succeeded = 0;
        while (true)
        {
            Entry entry;
            lock (gate)
            {
                if (!entries.TryDequeue(out entry!)) return succeeded;
            }
            if (entry.Run()) succeeded++;
        }
    }

    /// <summary>The UI thread has nothing to do for a while; a task wakes it, so that loaders lose no time.</summary>
    internal void Rest(int ms) => arrived.WaitOne(ms);

    /// <summary>The program ends: whoever waits, or comes later, gets a <see cref="ThreadEndException"/>.</summary>
    internal void Close()
    {
        lock (gate)
        {
            closed = true;
            while (entries.TryDequeue(out var entry)) entry.Abandon();
        }
    }

    static bool RunUnwatched(Action task)
    {
        try
        {
            task();
            return true;
        }
        catch (Exception e)
        {
            Console.Error.WriteLine(e);
            return false;
        }
    }

    sealed class Entry(Action task, bool wait)
    {
        readonly ManualResetEventSlim? done = wait ? new() : null;
        ExceptionDispatchInfo? error;

        public bool Run()
        {
            if (done == null) return RunUnwatched(task);
            try
            {
                task();
            }
            catch (Exception e)
            {
                error = ExceptionDispatchInfo.Capture(e);
            }
            done.Set();
            return error == null;
        }

        public void Abandon()
        {
            error = ExceptionDispatchInfo.Capture(new ThreadEndException());
            done?.Set();
        }

        public void Await()
        {
            done!.Wait();
            done.Dispose();
            error?.Throw();
        }
    }
}
