namespace ruvod.vavoz.task;

/// <summary>Divides a task's frames into phases: each question takes the next phase, in the order of the calls.</summary>
public sealed class TaskFrameChecker
{
    Task? task_;
    int frame_;

    /// <summary>The frame within the phase that was asked for last.</summary>
    public int Frame { get; private set; }

    /// <summary>All phases so far.</summary>
    public int Length { get; private set; }

    public static implicit operator int(TaskFrameChecker checker) => checker.Frame;

    public void Init(Task task) => (task_, frame_, Length) = (task, task.Frame, 0);

    /// <summary>Is the task in this phase? One of length 0 is the moment between its neighbours.</summary>
    public bool Check(int length)
    {
        Take(length);
        return length == 0 ? Frame == 0 : Frame >= 0 && Frame < length;
    }

    /// <summary>Is the task in this phase or behind it?</summary>
    public bool End(int length)
    {
        Take(length);
        return length == 0 ? Frame == 0 : Frame >= 0;
    }

    void Take(int length)
    {
        Frame = frame_;
        frame_ -= length;
        Length += length;
    }

    public bool IsFinished() => task_!.Frame >= Length;
}
