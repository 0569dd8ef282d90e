using System.Globalization;

namespace ruvod.vavoz.form;

/// <summary>
/// A run of pictures: the game stands still and is painted at each wanted size for some frames, until everything has
/// found its place; then the picture is saved.
/// </summary>
sealed class ScreenCapture(
    FormManagerBase manager, SurfaceBase view, string[]? table, FormManagerBase.OnCaptureCompleted? callback, bool temporary, bool fullscreen)
{
    const int SettlingFrames = 10;

    static readonly string[] Upright = ["1242:2688,_i65", "1242:2208,_i55", "2048:2732,_iPro", "1290:2796,_i67"];
    static readonly string[] Wide = ["2688:1242,_i65", "2208:1242,_i55", "2732:2048,_iPro", "2796:1290,_i67"];

    /// <summary>A row of the table; without a size the view as large as the game draws it by itself.</summary>
    readonly record struct Shot(int Width, int Height, string Suffix)
    {
        public static Shot Parse(string row)
        {
            string[] parts = row.Split(',', StringSplitOptions.TrimEntries);
            string suffix = parts.Length > 1 ? parts[1] : "";
            if (parts[0] == "") return new(0, 0, suffix);
            string[] size = parts[0].Split(':');
            return new(int.Parse(size[0], CultureInfo.InvariantCulture), int.Parse(size[1], CultureInfo.InvariantCulture), suffix);
        }
    }

    readonly List<string> files = [];
    readonly bool wasPaused = manager.IsPause(), wasFullscreen = Canvas.GetInstance().IsFullscreen();
    readonly (int, int) ownSize = OwnSize();
    Shot[] shots = [];
    int next, frames;

    /// <summary>The window's size when a unit of the layout is a pixel.</summary>
    static (int, int) OwnSize()
    {
        var app = IApplication.GetCurrentApp();
        float ratio = app.GetScaleRatio(false);
        return ((int)(app.GetWidth() * 100 / ratio + 0.5f), (int)(app.GetHeight() * 100 / ratio + 0.5f));
    }

    public void Start()
    {
        manager.SetPause(true);
        if (fullscreen) Canvas.GetInstance().Fullscreen(true);
        manager.capturing_ = true;
        IApplication.GetCurrentApp().Updated += OnUpdated;
        Try(() =>
        {
            shots = [.. (table ?? (Config.LANDSCAPE_GAME ? Wide : Upright)).Select(Shot.Parse)];
            Prepare();
        });
    }

    void OnUpdated(object? sender, EventArgs e)
    {
        if (++frames <= SettlingFrames) return;
        Try(() =>
        {
            Save(shots[next++]);
            Prepare();
        });
    }

    /// <summary>Sets the size of the next picture, or ends.</summary>
    void Prepare()
    {
        frames = 0;
        if (next < shots.Length)
        {
            Machine.Current.PictureSize = shots[next] is { Width: > 0 } shot ? (shot.Width, shot.Height) : ownSize;
            return;
        }
        End();
        callback?.Invoke([.. files]);
    }

    void Save(Shot shot)
    {
        using var screen = Machine.Current.Capture(withPanels: false);
        using var picture = shot.Width > 0 ? screen : screen.Cut(view.x_, view.y_, view.width_, view.height_);
        string name = string.Create(CultureInfo.InvariantCulture, $"{{date}}_gm{Config.PID:000}{shot.Suffix}.png");
        byte[] png = picture.EncodePng();
        if (temporary ? RuvodPlugin.SaveToTmpCaptureDirectory(name, png, out string? file) : RuvodPlugin.SaveToSd(name, png, out file)) files.Add(file!);
    }

    void End()
    {
        IApplication.GetCurrentApp().Updated -= OnUpdated;
        Machine.Current.PictureSize = null;
        manager.capturing_ = false;
        Canvas.GetInstance().Fullscreen(wasFullscreen);
        manager.SetPause(wasPaused);
    }

    /// <summary>An error ends the run, and the player is told.</summary>
    void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            Log.Error(e);
            if (manager.capturing_) End();
            RuvodPlugin.ShowToast(e.Message, 0);
        }
    }
}
