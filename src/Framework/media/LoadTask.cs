/*
 * Carries one job of a ResourceLoader through its states. StartLoading calls Begin on the pending
 * jobs before their thread starts; that thread then calls Run, which executes the job and records
 * how it ended. Meanwhile the caller polls State, so the state and the error are shared between
 * threads.
 */
using System.Reflection;

namespace ruvod.vavoz.util;

/// <summary>One job of a <see cref="ResourceLoader"/>: fills a field with a set of resources, or calls a method with a name.</summary>
public sealed class LoadTask
{
    public enum States { None, Loading, Complete, Failure }

    public delegate void TaskMethod(string name);

    const int NoRecord = -1, ResourceStore = 1;

    public readonly object? Object;
    public readonly string? Name;
    public readonly FieldInfo? FieldInfo;
    public readonly int ResRecord = NoRecord;
    public readonly string? ResDirectory;
    public readonly TaskMethod? Method;
    public readonly ResourceManager? Resource;

    /// <summary>
    /// Volatile because one thread writes it while another polls. Run stores Error first, so
    /// whoever reads Failure finds the error too.
    /// </summary>
    volatile States state_;

    internal LoadTask(FieldInfo field, int resRecord, object? obj, ResourceManager? res) : this(field, obj) => (ResRecord, Resource) = (resRecord, res);
    internal LoadTask(FieldInfo field, string resDirectory, object? obj) : this(field, obj) => ResDirectory = resDirectory;
    internal LoadTask(TaskMethod method, string name) => (Method, Name) = (method, name);

    LoadTask(FieldInfo field, object? obj) => (FieldInfo, Object) = (field, field.IsStatic ? null : obj);

    public States State => state_;

    /// <summary>Why it failed.</summary>
    public Exception? Error { get; private set; }

    /// <summary>
    /// The source isn't compared: a second job for the same field replaces the first even if it
    /// names another archive.
    /// </summary>
    internal bool IsSameAs(LoadTask other) =>
        Name != null ? Name == other.Name : other.FieldInfo == FieldInfo && ReferenceEquals(other.Object, Object);

    internal void Begin() => (Error, state_) = (null, States.Loading);

    /// <summary>An error is kept for whoever waits.</summary>
    internal void Run()
    {
        try
        {
            Execute();
            state_ = States.Complete;
        }
        catch (Exception e)
        {
            Error = e;
            state_ = States.Failure;
        }
    }

    internal void Execute()
    {
        if (FieldInfo == null)
        {
            Method?.Invoke(Name!);
            return;
        }
        // A field that is already filled keeps its set, and the job counts as complete.
        if (FieldInfo.GetValue(Object) != null) return;
        var resource = Resource ?? new ResourceManager();
        if (ResRecord == NoRecord) resource.Load(ResDirectory!);
        else resource.Load(RecordStore.ReadArchive(ResourceStore, ResRecord));
        // Set last, so a load that throws leaves the field null and the next StartLoading tries
        // again.
        FieldInfo.SetValue(Object, resource);
    }
}
