namespace ruvod.vavoz.task;

/// <summary>
/// Work that takes a step each frame, with its parameters. Its child chains step before it; when it has finished, the next task
/// of its own chain follows.
/// </summary>
public sealed partial class Task : ISerializable
{
    internal Task() => FrameChecker = new();

    public Task(Id id, params int[]? param) : this(id, param, null, null, null, null) { }

    public Task(Id id, int[]? ints, long[]? longs, float[]? floats, string?[]? strs, object? option) : this() =>
        (Id, I, L, F, S, Opt) = (id, (int[]?)ints?.Clone(), (long[]?)longs?.Clone(), floats, strs, option);

    /// <summary><see cref="Id.Empty"/> for a task that has finished.</summary>
    public Id Id { get; set; } = Id.Empty;

    /// <summary>0 in the first step. The task may set it.</summary>
    public int Frame { get; set; } = -1;

    /// <summary>Steps since the beginning.</summary>
    public int Count { get; internal set; } = -1;

    public int[]? I { get; set; }
    public long[]? L { get; set; }
    public float[]? F { get; set; }
    public string?[]? S { get; set; }

    /// <summary>Stored only if it can store itself.</summary>
    public object? Opt { get; set; }

    public Task? Next { get; set; }

    /// <summary>The first task of each chain.</summary>
    public List<Task> Childs { get; private set; } = [];
    public PaintInfo? Paint { get; set; }
    public TaskFrameChecker FrameChecker { get; }

    public int this[int index] { get => I![index]; set => I![index] = value; }
    public int Length => I!.Length;

    public override string ToString() => $"[{Id},Frame={Frame}] ";
}
