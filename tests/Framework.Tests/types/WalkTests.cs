using ruvod.vavoz.task;
using Program = Brenquist.Framework.Tests.host.Program;
using Task = ruvod.vavoz.task.Task;

namespace Brenquist.Framework.Tests.types;

/// <summary>A figure finds its way, walks it a little each frame, and goes on after the program has ended.</summary>
public sealed class WalkTests : IDisposable
{
    const int Store = 3, Record = 0, StepsPerCell = 5;

    static readonly Id Walk = new(1), Go = new(2);

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("brenquist");

    public void Dispose() => folder.Delete(recursive: true);

    sealed class Figure : ISerializable
    {
        public PointF Place;

        public void Serialize(OutputStream stream) => StreamUtil.WritePointF(stream, Place);
        public void Deserialize(InputStream stream) => Place = StreamUtil.ReadPointF(stream);
    }

    /// <summary>The walk has a child for each cell on its way.</summary>
    static bool Step(TaskController controller, Task task, ref bool finish)
    {
        if (task.Id == Walk)
        {
            if (task.Frame > 0) return finish = task.Childs.Count == 0;
            var finder = new PassFinder();
            finder.Init([[1, -1, 1, 1], [1, -1, 1, -1], [1, 1, 1, 1]]);
            controller.BeginChilds();
            foreach (var cell in finder.Search(0, 0, 3, 0, -1)![1..]) controller.Add(new(Go, cell.Xi, cell.Yi));
            controller.EndChilds();
            return false;
        }
        if (task.Frame == StepsPerCell) return finish = true;
        var figure = (Figure)controller.Search(Walk)!.Opt!;
        var goal = new PointF(task[0], task[1], 0);
        figure.Place += (goal - figure.Place) / (StepsPerCell - task.Frame);
        return false;
    }

    /// <summary>Runs the program for so many frames, stores the walk in each, and answers where the figure was.</summary>
    List<PointF> Run(int frames)
    {
        var places = new List<PointF>();
        var walk = new TaskController(Step);
        using var program = new Program(folder);
        program.Creating = () =>
        {
            RecordStore.SetPreferenceMode(false);
            RecordStore.Setup();
            TextTable.Deserialize(new ByteArrayInputStream([]));
            TextTable.Regist($"{frames}");    // no run numbers its types like another
            if (RecordStore.ReadRecord(Store, Record) is not { Length: > 0 } stored)
            {
                walk.Add(new(Walk, null, null, null, null, new Figure()));
                return;
            }
            var stream = new ByteArrayInputStream(stored);
            TextTable.Deserialize(stream);
            walk.Deserialize(stream);
        };
        program.Updating = () =>
        {
            if (walk.First?.Opt is not Figure figure) return;
            walk.Update();
            places.Add(figure.Place);
            var stream = new ByteArrayOutputStream();
            TextTable.Serialize(stream);
            walk.Serialize(stream);
            RecordStore.WriteRecord(Store, Record, stream.ToByteArray());
        };
        program.Begin().Frames(frames);
        program.Machine.Input.Send(InputKind.Close);
        program.Frames(3);
        Assert.Equal("destroy", program.Life[^1]);
        return places;
    }

    [Fact]
    public void AFigureWalksOnAfterARestart()
    {
        var places = Run(12);
        int before = places.Count;
        places.AddRange(Run(1000));
        Assert.InRange(before, 12, 15);
        Assert.True(places[^1] == new PointF(3, 0, 0));

        // Seven cells at an even pace, without a jump where the program ended. In the last frame it stands.
        Assert.Equal(7 * StepsPerCell + 1, places.Count);
        Assert.All(places.Zip(places.Skip(1).SkipLast(1)), pair => Assert.Equal(1f / StepsPerCell, (pair.Second - pair.First).Length, 0.001f));
    }
}
