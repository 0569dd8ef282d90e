using System.Linq.Expressions;
using System.Reflection;

namespace ruvod.vavoz.util;

/// <summary>Loads in the background, one job after the other, while the caller waits and the UI thread goes on serving others.</summary>
public sealed class ResourceLoader
{
    const int PollMs = 10;

    readonly List<LoadTask> tasks_ = [];

    /// <summary>Fills the field from an archive in store 1.</summary>
    /// <param name="e">Names the field: <c>() => resource_</c>.</param>
    /// <param name="resRecord">The archive's number.</param>
    /// <param name="obj">Whose field it is, unless it is static.</param>
    /// <param name="res">What to load into; null for a new one.</param>
    public void Add(Expression<Func<ResourceManager?>> e, int resRecord, object? obj, ResourceManager? res) =>
        Add(new LoadTask(GetField(obj, e), resRecord, obj, res));

    /// <summary>Fills the field from a packaged folder, or the archive of its name.</summary>
    public void Add(Expression<Func<ResourceManager?>> e, string resName, object? obj) => Add(new LoadTask(GetField(obj, e), resName, obj));

    public void Add(LoadTask.TaskMethod method, string name) => Add(new LoadTask(method, name));

    /// <summary>The same job again takes the place of the first.</summary>
    void Add(LoadTask task)
    {
        int known = tasks_.FindIndex(task.IsSameAs);
        if (known < 0) tasks_.Add(task);
        else tasks_[known] = task;
    }

    static FieldInfo GetField(object? obj, Expression<Func<ResourceManager?>> e)
    {
        var member = (MemberExpression)e.Body;
        var field = member.Member as FieldInfo ?? throw new ArgumentException("見つかりません");
        if (obj != null || field.IsStatic) return field;
        string owner = (member.Expression as MemberExpression)?.Member.Name ?? "this";
        throw new ArgumentException(owner + " を引数 obj に渡して下さい。");
    }

    /// <summary>How many percent of the jobs are done.</summary>
    public int Progress => tasks_.Count == 0 ? 0 : tasks_.Count(task => task.State == LoadTask.States.Complete) * 100 / tasks_.Count;

    /// <summary>Runs what isn't done yet and waits for it. The first error among the jobs is the caller's.</summary>
    public void StartLoading()
    {
        LoadTask[] pending = [.. tasks_.Where(task => task.State != LoadTask.States.Complete)];
        foreach (var task in pending) task.Begin();
        new JThread(() =>
        {
            foreach (var task in pending) task.Run();
        }).Start();
        IApplication.instance_.Wait(() => !pending.Any(task => task.State == LoadTask.States.Loading), PollMs, 0);
        if (pending.FirstOrDefault(task => task.State == LoadTask.States.Failure) is { Error: { } error })
            System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(error);
    }
}
