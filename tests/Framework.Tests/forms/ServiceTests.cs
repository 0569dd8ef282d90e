/*
 * Writes a settings file for a small service and checks which lines take effect, and when. The
 * service's property setters note each value they receive in Diary, so the order and form of the
 * values can be compared. Fields marked onAwake are set during Instantiate, the others by the end
 * of the first frame, so the file must exist before the service is made.
 */
using ruvod.vavoz.mono;

namespace Brenquist.Framework.Tests.forms;

/// <summary>A service whose settings lie beside the program.</summary>
public sealed class RuvodKettleInterface : InterfaceBase<RuvodKettleInterface>
{
    /// <summary>
    /// The file names the field, heat_, but the value arrives through the property Heat, as the
    /// entry in Diary shows.
    /// </summary>
    [RuvodFrameworkField("Kettle", "Heat", 0, 100, playingReadOnly: false, onAwake: true)] int heat_ = 1;
    [RuvodFrameworkField("Kettle", "Does it whistle?", playingReadOnly: false, onAwake: false)] readonly bool whistles_ = false;
    [RuvodFrameworkField("Tea", "Its kind", playingReadOnly: true, onAwake: true)] readonly string tea = "black";
    [RuvodFrameworkField("Kettle", "Where it stands", playingReadOnly: true, onAwake: true)] readonly RectF place_ = new(0, 0, 1, 1);
    readonly PointF steam_ = new();
    public readonly List<string> Diary = [];

    /// <summary>
    /// The assignment sits inside the interpolated string, so one expression both stores and notes
    /// the value.
    /// </summary>
    public int Heat { get => heat_; set => Diary.Add($"heat {heat_ = value}"); }
    public bool Whistles { get => whistles_; set => Diary.Add($"whistles {value}"); }
    public RectF Place { get => place_; set => Diary.Add($"place {value.X} {value.Y} {value.Width} {value.Height}"); }
    public PointF Steam => steam_;

    /// <summary>
    /// tea has no property of its own, so its getter and setter are added by hand under the field's
    /// name.
    /// </summary>
    protected override void OnInitFieldAccessor() => Add(nameof(tea), () => tea, value => Diary.Add($"tea {value}"));
}

public sealed class ServiceTests : IDisposable
{
    readonly string folder = Path.Combine(AppContext.BaseDirectory, "Data", "SerializedObjects");

    public ServiceTests() => Directory.CreateDirectory(folder);
    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void SettingsTakeEffectWhenTheServiceIsMadeAndWhenItStarts()
    {
        // A line splits at its first equals sign, so tea becomes "green = fresh". The lines for
        // nonsense, hot, Diary and steam_ leave no entry and do not stop the ones after them.
        File.WriteAllText(Path.Combine(folder, "RuvodKettleInterface.txt"),
            "heat_ = 90\r\nnonsense\r\nheat_ = hot\r\nDiary = 1\r\nsteam_ = (1, 2, 3)\r\nwhistles_=true\r\ntea=green = fresh\r\nplace_ = (x:1 y:2 width:30 height:40.5)\r\n");
        using var program = new host.Program().Begin();
        // GetInstance only looks the service up; Instantiate makes it, and a second call returns
        // the same one.
        Assert.Null(RuvodKettleInterface.GetInstance());
        var kettle = RuvodKettleInterface.Instantiate();
        Assert.Same(kettle, RuvodKettleInterface.Instantiate());
        Assert.Equal(["heat 90", "tea green = fresh", "place 1 2 30 40.5"], kettle.Diary);
        program.Frames(1);
        Assert.Equal("whistles True", kettle.Diary[^1]);
    }
}
