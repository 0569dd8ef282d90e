namespace Brenquist.Play;

/// <summary>Pictures of the running game in the sizes that shops ask for, out of a window of another shape.</summary>
static class CaptureScenario
{
    const string Sizes = "_i65 1242x2688, _i55 1242x2208, _iPro 2048x2732, _i67 1290x2796";

    public static int Capture() => Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = "ja-JP" }, _ => new Main(), play =>
    {
        play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
        GameScenario.EnterStore(play);
        LetTimePass(play);
        play.Picture("before-capture");
        play.Check.Same("sizes", Sizes, string.Join(", ", Take(play, null).Select(Describe)));
        play.Picture("after-capture");
        LetTimePass(play);
        play.Check.Same("the view at the game's own size", "_own 427x240", Describe(Take(play, [",_own"]).Single()));

        play.Do(() =>
        {
            Directory.Delete(play.Machine.PicturesFolder, recursive: true);
            File.WriteAllText(play.Machine.PicturesFolder, "in the way");
            play.Provokes = play.Machine.PicturesFolder;
        });
        play.Check.Same("pictures without a folder", 0, Take(play, null).Length);
        LetTimePass(play);
    });

    /// <summary>Talks that open are closed: time stands still under them.</summary>
    static void LetTimePass(Driver play)
    {
        var before = play.Read(Time);
        for (int i = 0; i < 5; i++)
        {
            play.Frames(40);
            while (play.Read(() => FormManagerBase.instance_.GetTopForm() is SubForm)) play.Press(KeyCode.Return);
        }
        play.Check.True("time goes on", before != play.Read(Time));
    }

    /// <summary>The store stands still meanwhile, and the camera finds its place again.</summary>
    static string[] Take(Driver play, string[]? table)
    {
        string[]? files = null;
        (int, int) timeAfter = default;
        var (time, camera) = play.Read(() => (Time(), CameraPlace()));
        play.Do(() => FormManagerBase.instance_.Capture(GameView.GetInstance(), table, taken => (files, timeAfter) = (taken, Time())));
        play.Until(() => files != null);
        play.Frames(2);
        play.Check.Same("time after the pictures", time, timeAfter);
        play.Check.Same("camera after the pictures", camera, play.Read(CameraPlace));
        return files!;
    }

    static string CameraPlace() => $"{Camera.pos.x:0.0} {Camera.pos.y:0.0}";
    static (int Week, int Time) Time() => (AppData.GetInstance().save_.ints[AppData.SAVEI_WEEK], AppData.GetInstance().save_.ints[AppData.SAVEI_TIME]);

    /// <summary>Ending and size of a picture; a copy goes to the others.</summary>
    static string Describe(string file)
    {
        string name = Path.GetFileNameWithoutExtension(file), ending = name[name.LastIndexOf('_')..];
        File.Copy(file, Path.Combine(Driver.Pictures, $"capture{ending}.png"), overwrite: true);
        using var picture = Texture.Decode(File.ReadAllBytes(file))!;
        return $"{ending} {picture.Width}x{picture.Height}";
    }
}
