namespace ruvod.vavoz.ui;

/// <summary>Which view a page once had; all are the player's browser now.</summary>
[Flags]
public enum WebBoxFlags { Old = 1, Gree = 2 }

/// <summary>
/// A web page that a form shows. The browser takes it, and doesn't tell when the player closes it: so the box is done
/// once the page has been handed over.
/// </summary>
public sealed class WebBox : IDisposable
{
    public enum LoadingStates { None, Loading, Success, Failure }

    public delegate void OnWebViewClosed();
    public delegate void OnLoadSuccessDelegate(string url);
    public delegate void OnLoadFailureDelegate(string url);

    readonly OnWebViewClosed? closed_;
    readonly WebBoxFlags flag_;

    /// <param name="callback">Called when the page has gone to the browser.</param>
    public WebBox(OnWebViewClosed? callback = null, WebBoxFlags flags = 0)
    {
        (closed_, flag_, Fullscreen) = (callback, flags, flags == 0);
        if (Canvas.GetInstance().FirstSurface is { } first) DisplayRect = new(first.x_, first.y_, first.width_, first.height_);
    }

    public static WebBox Create(OnWebViewClosed? callback, WebBoxFlags flags) => new(callback, flags);

    public static bool IsOld(WebBoxFlags flags) => flags.HasFlag(WebBoxFlags.Old);
    public static bool IsGree(WebBoxFlags flags) => flags.HasFlag(WebBoxFlags.Gree);
    public bool IsGree() => IsGree(flag_);

    /// <summary>Its place in pixels of the screen.</summary>
    public Rect DisplayRect { get; set; }
    public SurfaceBase? DisplaySurface { get; set; }
    public bool Fullscreen { get; set; }
    public string Url { get; set; } = "";
    public LoadingStates LoadingState { get; set; }
    public bool Visibility { get; set; }

    /// <summary>The page stays hidden until it is there; with the second the form shows how far it is.</summary>
    public bool InvisibleLoading { get; set; }
    public bool ShowProgress { get; set; }

    public OnLoadSuccessDelegate? OnLoadSuccess { get; set; }
    public OnLoadFailureDelegate? OnLoadFailure { get; set; }

    bool disposed_;

    public void SetViewRect(SurfaceBase? surface, int x, int y, int width, int height) => SetViewRect(null, surface, x, y, width, height);

    /// <summary>In the surface's units, from the origin of the graphics.</summary>
    public void SetViewRect(Graphics? g, SurfaceBase? surface, int x, int y, int width, int height)
    {
        if (g != null) (x, y) = (x + g.GetOriginX(), y + g.GetOriginY());
        DisplaySurface = surface;
        DisplayRect = surface == null ? new(x, y, width, height)
            : new(surface.x_ + ToPixels(x), surface.y_ + ToPixels(y), ToPixels(width), ToPixels(height));

        int ToPixels(int units) => (int)(surface.scaleRatio_ * units / 100 + 0.01f);
    }

    /// <summary>A page that can't be opened leaves the box as it is, for another try.</summary>
    public void LoadUrl(string url)
    {
        Url = url.Replace("http://", "https://");
        LoadingState = LoadingStates.Loading;
        SetVisible(!InvisibleLoading && !ShowProgress);
        if (!Canvas.OpenBrowser(Url))
        {
            LoadingState = LoadingStates.Failure;
            OnLoadFailure?.Invoke(Url);
            return;
        }
        LoadingState = LoadingStates.Success;
        OnLoadSuccess?.Invoke(Url);
        SetVisible(true);
        closed_?.Invoke();
        Dispose();
    }

    public void SetVisible(bool visible) => Visibility = visible;
    public bool Visible() => Visibility;

    /// <summary>The back key.</summary>
    public void Back() => Dispose();

    public void Dispose() => (disposed_, Visibility) = (true, false);
    public bool IsDispose() => disposed_;
}
