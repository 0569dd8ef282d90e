namespace ruvod.vavoz.task;

/// <summary>Runs a chain of tasks, a step each frame, through one method that knows them all by their ids.</summary>
public class TaskController : ISerializable
{
    /// <summary>Takes a task's step; <paramref name="finish"/> ends it.</summary>
    public delegate bool DoTaskDelegate(TaskController controller, Task task, ref bool finish);

    Task? first_;

    /// <summary>New tasks follow this one: the last that was added, or the one that takes its step.</summary>
    Task? pointer_;

    /// <summary>The places outside the child chains that are being filled.</summary>
    readonly Stack<Task> stack_ = new();
    bool beginInsert_;

    public TaskController(DoTaskDelegate? method) => DoTask = method;

    public DoTaskDelegate? DoTask { get; private set; }
    public void SetDoTaskMethod(DoTaskDelegate? method) => DoTask = method;

    public Task? First => first_;
    public Id FirstId => first_?.Id ?? Id.Empty;
    public Task? Last => Chain().LastOrDefault();
    public bool Empty => first_ == null;
    public int GetTotal() => Chain().Count();

    IEnumerable<Task> Chain()
    {
        for (var task = first_; task != null; task = task.Next) yield return task;
    }

    /// <summary>Around the steps of each frame that has any.</summary>
    protected virtual void OnBeginTask() { }
    protected virtual void OnEndTask() { }

    public void Update()
    {
        if (first_ == null) return;
        OnBeginTask();
        while (first_ is { } task && Step(task))
            if (first_ == task) first_ = task.Next;    // or else its step has put another one in front
        OnEndTask();
    }

    /// <summary>True when the task and its children have finished.</summary>
    bool Step(Task task)
    {
        do StepChilds(task.Childs);
        while (task.Id != -1 && StepItself(task));
        return task.Id == -1 && task.Childs.Count == 0;
    }

    void StepChilds(List<Task> chains)
    {
        for (int i = 0; i < chains.Count;)
        {
            if (!Step(chains[i])) i++;
            else if (chains[i].Next is { } next) chains[i] = next;
            else chains.RemoveAt(i);
        }
    }

    /// <summary>True when the task has got its first children, which begin in the same frame.</summary>
    bool StepItself(Task task)
    {
        task.Frame++;
        task.Count++;
        if (task.Paint is { AutoReset: true } paint) paint.Reset();
        task.FrameChecker.Init(task);
        bool finish = DoTask == null, alone = task.Childs.Count == 0;
        pointer_ = task;
        try
        {
            DoTask?.Invoke(this, task, ref finish);
        }
        catch (Exception e)
        {
            Log.Info($"タスクの実行に失敗しました:{task} : {e}");
            throw;
        }
        finally
        {
            pointer_ = null;
        }
        if (finish) task.Id = Id.Empty;
        return !finish && alone && task.Childs.Count > 0;
    }

    /// <summary>Behind the task that was added last, or that takes its step; else at the end.</summary>
    public virtual Task Add(Task add)
    {
        if (beginInsert_)
        {
            if (first_ != null) add.Next = first_;
            first_ = add;
            beginInsert_ = false;
        }
        else if (first_ == null) first_ = add;
        else if (pointer_ != null) (add.Next, pointer_.Next) = (pointer_.Next, add);
        else Last!.Next = add;
        return pointer_ = add;
    }

    /// <summary>The next task goes before all others.</summary>
    public void BeginInsert() => beginInsert_ = true;

    /// <summary>Until <see cref="EndChilds"/>, new tasks form a chain of children.</summary>
    public void BeginChilds()
    {
        if (first_ == null) Add(new());
        pointer_ ??= first_!;
        stack_.Push(pointer_);
        var head = new Task();
        pointer_.Childs.Add(head);
        pointer_ = head;
    }

    public void EndChilds()
    {
        if (stack_.TryPop(out var parent)) pointer_ = parent;
    }

    /// <summary>It takes no more steps, but its children finish theirs.</summary>
    public void Remove(Task task) => task.Id = Id.Empty;

    public virtual void Clear() => first_ = pointer_ = null;

    public Task? Search(int id) => All(first_).FirstOrDefault(task => task.Id == id);
    public Task[] SearchAll(int id) => [.. All(first_).Where(task => task.Id == id)];

    static IEnumerable<Task> All(Task? chain)
    {
        for (var task = chain; task != null; task = task.Next)
        {
            yield return task;
            foreach (var child in task.Childs.SelectMany(All)) yield return child;
        }
    }

    public override string ToString() => string.Join('\n', Chain().Select((task, i) => $"[{i}] {task}"));

    /// <summary>All tasks. See <see cref="Task.Serialize"/> for what has to be stored before.</summary>
    public virtual void Serialize(OutputStream stream) => StreamUtil.WriteObject(stream, first_);

    public virtual void Deserialize(InputStream stream)
    {
        var first = StreamUtil.ReadBoolean(stream) ? Task.Read(stream) : null;
        Clear();
        first_ = first;
    }
}
