using System.Runtime.CompilerServices;

namespace ruvod.vavoz.task;

// A task's bytes hold the next task within, between its head and its children. So a chain is all its heads and then, from
// the last to the first, all its tails.
public sealed partial class Task
{
    /// <summary>
    /// The task, all that follow it and their children. An option's type is stored as a number of <see cref="TextTable"/>, which
    /// holds for one run: whoever stores tasks stores that table before them.
    /// </summary>
    public void Serialize(OutputStream stream)
    {
        var chain = new Stack<Task>();
        for (var task = this; task != null; task = task.Next)
        {
            task.WriteHead(stream);
            StreamUtil.WriteBoolean(stream, task.Next != null);
            chain.Push(task);
        }
        foreach (var task in chain) task.WriteTail(stream);
    }

    public void Deserialize(InputStream stream)
    {
        var chain = new Stack<Task>();
        for (var task = this; task != null; task = task.Next)
        {
            task.ReadHead(stream);
            task.Next = StreamUtil.ReadBoolean(stream) ? new() : null;
            chain.Push(task);
        }
        foreach (var task in chain) task.ReadTail(stream);
    }

    internal static Task Read(InputStream stream)
    {
        var task = new Task();
        task.Deserialize(stream);
        return task;
    }

    void WriteHead(OutputStream stream)
    {
        StreamUtil.WriteObject(stream, Id);
        StreamUtil.WriteInt(stream, Frame);
        StreamUtil.WriteInt(stream, Count);
        StreamUtil.WriteArray(stream, I, 4);
        StreamUtil.WriteArray(stream, L, 4);
        StreamUtil.WriteArray(stream, F, 4);
        StreamUtil.WriteArray(stream, S, 4);
        var option = Opt as ISerializable;
        StreamUtil.WriteBoolean(stream, option != null);
        if (option == null) return;
        StreamUtil.WriteInt(stream, TextTable.Regist(option.GetType().FullName));
        StreamUtil.WriteObject(stream, option);
    }

    void ReadHead(InputStream stream)
    {
        Id = StreamUtil.ReadObject<Id>(stream) ?? Id.Empty;
        Frame = StreamUtil.ReadInt(stream);
        Count = StreamUtil.ReadInt(stream);
        I = StreamUtil.ReadArray<int[]>(stream, 4);
        L = StreamUtil.ReadArray<long[]>(stream, 4);
        F = StreamUtil.ReadArray<float[]>(stream, 4);
        S = StreamUtil.ReadArray<string?[]>(stream, 4);
        Opt = StreamUtil.ReadBoolean(stream) ? StreamUtil.ReadNewObject(stream, OptionType(StreamUtil.ReadInt(stream))) : null;
    }

    static Type OptionType(int id)
    {
        string? name = TextTable.Get(id);
        var types = name == null ? [] : AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(name));
        return types.FirstOrDefault(type => type is { IsAbstract: false } && type.IsAssignableTo(typeof(ISerializable)))
            ?? throw new IllegalFileException($"option of type {id} {name}");
    }

    void WriteTail(OutputStream stream)
    {
        StreamUtil.WriteInt(stream, Childs.Count);
        foreach (var child in Childs) child.Serialize(stream);
        StreamUtil.WriteObject(stream, Paint);
    }

    void ReadTail(InputStream stream)
    {
        if (!RuntimeHelpers.TryEnsureSufficientExecutionStack()) throw new IllegalFileException("children of children without end");
        Childs = [];
        for (int count = StreamUtil.ReadInt(stream); count > 0; count--) Childs.Add(Read(stream));
        Paint = StreamUtil.ReadBoolean(stream) ? new(true) : null;
        Paint?.Deserialize(stream);
    }
}
