namespace ruvod.vavoz.form;

// Pictures of the game in any size.
public partial class FormManagerBase
{
    /// <summary>Gets the whole paths of the pictures that could be saved.</summary>
    public delegate void OnCaptureCompleted(string[] files);

    public bool IsCapturing() => capturing_;

    /// <summary>Takes a picture for each row of the table, while the game stands still, and saves it. Returns at once.</summary>
    /// <param name="view">The surface whose rectangle counts where a row has no size.</param>
    /// <param name="table">Rows like "1242:2688,_i65": width, height, and an ending for the file's name. Null for the sizes that shops ask for.</param>
    /// <param name="callback">Called on the UI thread. Not after an error, which the player is told.</param>
    /// <param name="saveToTmpDirectory">For pictures that are handed on and not kept.</param>
    /// <param name="fullscreen">Whether the game takes itself for a full screen meanwhile.</param>
    public void Capture(SurfaceBase view, string[]? table, OnCaptureCompleted? callback, bool saveToTmpDirectory = false, bool fullscreen = false) =>
        IApplication.GetCurrentApp().RunOnUiThread(() =>
        {
            if (!capturing_) new ScreenCapture(this, view, table, callback, saveToTmpDirectory, fullscreen).Start();
        }, wait: true);

    /// <summary>The same, without asking whether files may be written; here nobody has to be asked.</summary>
    public void Capture2(SurfaceBase view, string[]? table, OnCaptureCompleted? callback, bool saveToTmpDirectory = false, bool fullscreen = false) =>
        Capture(view, table, callback, saveToTmpDirectory, fullscreen);
}
