namespace java.lang;

/// <summary>A background task. It ends with the program, at its next sleep.</summary>
public class JThread
{
    public const int NORM_PRIORITY = 0, MAX_PRIORITY = 1, MIN_PRIORITY = 2;

    /// <summary>Set once, when the program ends: every thread then ends after its next sleep.</summary>
    public static bool abort_ { get => Machine.Current.StopsWorkers; set => Machine.Current.StopsWorkers = value; }

    [ThreadStatic] static JThread? current;

    readonly Thread? thread_;
    int priority_;

    public JThread() { }
    public JThread(JRunnable target) : this(target.Run) { }

    public JThread(ThreadStart start) => thread_ = Machine.MakeWorker(() => Run(start));

    JThread(Thread thread) => thread_ = thread;

    static void Run(ThreadStart start)
    {
        try
        {
            start();
        }
        catch (ThreadEndException)
        {
            // The program ends.
        }
        catch (Exception e)
        {
            // An unhandled exception of a worker would end the program without a word to the player.
            Console.Error.WriteLine(e);
        }
    }

    public void Start() => thread_?.Start();
    public void Interrupt() => thread_?.Interrupt();
    public int GetPriority() => priority_;

    public void SetPriority(int newPriority)
    {
        priority_ = newPriority;
        if (thread_ == null) return;
        thread_.Priority = newPriority switch
        {
            NORM_PRIORITY => ThreadPriority.Normal,
            MAX_PRIORITY => ThreadPriority.Highest,
            MIN_PRIORITY => ThreadPriority.Lowest,
            _ => thread_.Priority,
        };
    }

    public static void Sleep(long millis)
    {
        var machine = Machine.Current;
        machine.Clock.Sleep((int)millis);
        if (machine.StopsWorkers && !machine.Ui.IsHere) throw new ThreadEndException();
    }

    public static void Yield() => Thread.Sleep(0);

    public static JThread CurrentThread() => current ??= new(Thread.CurrentThread);
    public static bool IsCurrentThread(JThread? thread) => thread?.thread_ == Thread.CurrentThread;

    public override bool Equals(object? obj) => obj switch
    {
        JThread other => other.thread_ == thread_,
        Thread thread => thread == thread_,
        _ => false,
    };

    public override int GetHashCode() => thread_?.GetHashCode() ?? 0;
    public static bool operator ==(JThread? obj1, JThread? obj2) => obj1?.Equals(obj2) ?? obj2 is null;
    public static bool operator !=(JThread? obj1, JThread? obj2) => !(obj1 == obj2);
}
