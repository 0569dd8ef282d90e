/*
 * Drives a task controller frame by frame and checks the order of steps, nested tasks, phases and
 * the stored form. Controller wraps a test's function so that each step is noted, and Steps runs
 * one Update and returns those notes as text. Tasks at one level run one after another: the next
 * begins only when the one before it has finished. Stored and Read carry a controller to bytes and
 * back, which the storage tests then compare or damage.
 */
using ruvod.vavoz.task;
using Task = ruvod.vavoz.task.Task;

namespace Brenquist.Framework.Tests.types;

public class TaskTests
{
    /// <summary>
    /// The notes rely on each Id giving the name of its field; the numbers serve Search.
    /// </summary>
    static readonly Id A = new(1), B = new(2), C = new(3);

    readonly List<string> steps = [];

    /// <summary>Notes each step as name and frame; <paramref name="work"/> answers whether the task has finished.</summary>
    TaskController Controller(Func<TaskController, Task, bool> work) => new((TaskController controller, Task task, ref bool finish) =>
    {
        // Noted before the work runs, so a step that throws or clears the controller still
        // appears.
        steps.Add($"{task.Id.Name}{task.Frame}");
        return finish = work(controller, task);
    });

    string Steps(TaskController controller)
    {
        // Drops the notes of earlier updates, so the text covers exactly one.
        steps.Clear();
        controller.Update();
        return string.Join(' ', steps);
    }

    [Fact]
    public void TheNextTaskBeginsInTheFrameInWhichOneEnds()
    {
        // The first parameter of a task is the frame in which it ends: A with 1 steps as A0 and
        // A1.
        var controller = Controller((_, task) => task.Frame == task[0]);
        controller.Add(new(A, 1));
        controller.Add(new(B, 0));
        controller.Add(new(C, 5));
        Assert.Equal(["A0", "A1 B0 C0", "C1"], Enumerable.Range(0, 3).Select(_ => Steps(controller)));
        // The next Add now goes in front of C, which waits at frame 1 meanwhile. Frame -1 in the
        // text marks a task that has not begun.
        controller.BeginInsert();
        controller.Add(new(B, 0));
        Assert.Equal(2, controller.GetTotal());
        Assert.Equal("[0] [TaskTests.B(2),Frame=-1] \n[1] [TaskTests.C(3),Frame=1] ", controller.ToString());
        // The tuple is evaluated from left to right, so FirstId is read after the update has
        // finished B.
        Assert.Equal(("B0 C2", C), (Steps(controller), controller.FirstId));
        controller.Remove(controller.First!);
        Assert.Equal(("", true), (Steps(controller), controller.Empty));
    }

    [Fact]
    public void ChildrenStepFirstAndTheirParentStaysUntilTheyEnd()
    {
        var controller = Controller((controller, task) =>
        {
            // A never reports an end itself. B and C end in their second step, at frame 1.
            if (task.Id != A || task.Frame > 0) return task.Id != A && task.Frame == 1;
            controller.BeginChilds();
            controller.Add(new(B));
            controller.Add(new(C));
            controller.EndChilds();
            return false;
        });
        var parent = controller.Add(new(A));
        controller.Add(new(B));
        // In the first update A creates its children, B steps, and A then steps again. The B added
        // beside A has to wait.
        Assert.Equal(["A0 B0 A1", "B1 C0 A2"], Enumerable.Range(0, 2).Select(_ => Steps(controller)));
        // Search also finds the child C, while the total counts only A and the B beside it.
        Assert.Equal((C, 2), (controller.Search(3)!.Id, controller.GetTotal()));
        // A removed parent steps no more, but its child still finishes before the next task
        // begins.
        controller.Remove(parent);
        Assert.Equal("C1 B0", Steps(controller));
    }

    [Fact]
    public void AStepMayPutTasksInFrontOrClearAll()
    {
        var controller = Controller((controller, task) =>
        {
            // Clearing from within a step also drops the second A, which therefore never appears.
            if (task.Id == C) controller.Clear();
            if (task.Id != A) return true;
            controller.BeginInsert();
            controller.Add(new(B));
            return true;
        });
        controller.Add(new(A));
        controller.Add(new(C));
        controller.Add(new(A));
        Assert.Equal(("A0 B0 C0", true), (Steps(controller), controller.Empty));
    }

    [Fact]
    public void AnErrorReachesTheCallerAndTheTaskStays()
    {
        var controller = Controller((_, task) => throw new IOException());
        controller.Add(new(A));
        Assert.Throws<IOException>(controller.Update);
        controller.Add(new(B));
        // The failed update has not damaged the list: A is still there and B is added behind it.
        Assert.Equal((2, B), (controller.GetTotal(), controller.Last!.Id));
        controller.SetDoTaskMethod(null);
        // Without a method each task counts as finished, so one update empties the list.
        controller.Update();
        Assert.True(controller.Empty);
    }

    [Fact]
    public void PhasesFollowEachOther()
    {
        var task = new Task(A) { Frame = 35 };
        var phase = task.FrameChecker;
        phase.Init(task);
        // The calls in the tuple build on each other: frame 35 lies past the first 30 and inside
        // the next 10, at position 5, and the lengths add up to 40.
        Assert.Equal((false, true, 5, 40, false), (phase.Check(30), phase.Check(10), phase, phase.Length, phase.IsFinished()));
        task.Frame = 30;
        phase.Init(task);
        Assert.Equal((true, true, true, false), (phase.End(30), phase.Check(0), phase.End(5), phase.IsFinished()));
    }

    static byte[] Stored(TaskController controller)
    {
        var bytes = new ByteArrayOutputStream();
        controller.Serialize(bytes);
        return bytes.ToByteArray();
    }

    static TaskController Read(byte[] bytes)
    {
        var controller = new TaskController(null);
        // This task must vanish on reading, which proves that Deserialize replaces the old
        // contents.
        controller.Add(new(A));
        controller.Deserialize(new ByteArrayInputStream(bytes));
        return controller;
    }

    [Fact]
    public void ALongChainAndAllParametersAreStored()
    {
        var controller = new TaskController(null);
        Assert.True(Read(Stored(controller)).Empty);
        var paint = new Task.PaintInfo(false) { Pos = new(1, 2, 3), Dir = 4 }.SetArgs(5, 6);
        controller.Add(new(A, [1], [2], [3], ["4", null], new FixedFloat(5)) { Frame = 6, Paint = paint });
        controller.BeginChilds();
        // A plain object cannot be stored; it is left out and read back as null.
        controller.Add(new(B, [1], null, null, null, new object()));
        controller.EndChilds();
        // The bytes nest each task in the one before it, so one nested call per task could exhaust
        // the stack.
        for (int i = 0; i < 100_000; i++) controller.Add(new(C));

        byte[] bytes = Stored(controller);
        var read = Read(bytes);
        Assert.Equal(bytes, Stored(read));
        // The total is A and the 100,000 C; the child B is not counted.
        Assert.Equal(100_001, read.GetTotal());
        var first = read.First!;
        Assert.Equal((A, 6, 2L, "4", new FixedFloat(5), 6), (first.Id, first.Frame, first.L![0], first.S![0], first.Opt, first.Paint!.Args![1]));
        Assert.Null(read.Search(2)!.Opt);
    }

    [Fact]
    public void TheNextTaskLiesInsideThePreviousOne()
    {
        var controller = new TaskController(null);
        controller.Add(new(new Id(7, null), null!));
        controller.Add(new(new Id(8, null), null!));
        string Head(int id) => "01" + "00000007" + "556E6B6E6F776E" + "00000000" + "00000001" + $"3{id}" + $"0000000{id}" + "FFFFFFFF" + "FFFFFFFF"
            + "FFFFFFFF" + "FFFFFFFF" + "FFFFFFFF" + "FFFFFFFF" + "00";
        const string Tail = "00000000" + "00";
        // Head is what a task writes before its successor and Tail what it writes after, so both
        // tails gather at the end. 01 announces a task, 00 none.
        Assert.Equal("01" + Head(7) + "01" + Head(8) + "00" + Tail + Tail, Convert.ToHexString(Stored(controller)));
    }

    [Fact]
    public void DamagedTasksAreRefused()
    {
        var controller = new TaskController(null);
        controller.Add(new(A, null, null, null, null, new FixedFloat(5)));
        byte[] bytes = Stored(controller);
        // From here on the table no longer knows the type name of the stored FixedFloat, so
        // reading must fail. The table is static, which makes the order of these steps matter.
        TextTable.Deserialize(new ByteArrayInputStream([]));
        Assert.Throws<IllegalFileException>(() => Read(bytes));
        TextTable.Regist(typeof(Thread).FullName);
        Assert.Throws<IllegalFileException>(() => Read(bytes));

        TextTable.Regist(typeof(FixedFloat).FullName);
        controller.BeginChilds();
        controller.Add(new(B, [1, 2], [3], [4], ["five", null], new Circle(1, 2, 3, 4)) { Paint = new(true) });
        Damage.Try(Stored(controller), data => Read(data));

        // A task whose only child is a task with one child, and so on.
        byte[] head = new byte[31];
        head[^1] = 1;
        Array.Fill(head, (byte)0xFF, 9, 16);
        // An overflowing stack would end the whole test process, so such depth must lead to an
        // ordinary exception.
        Assert.Throws<IllegalFileException>(() => Read([1, .. Enumerable.Repeat(head, 300_000).SelectMany(b => b)]));
    }
}
