using System.Diagnostics;

namespace ruvod.vavoz.ui;

// The frame: update, late update, pictures, screen.
public abstract partial class IApplication
{
    /// <summary>Sprites and marks move on by one picture in each frame. False while a picture between two frames is painted.</summary>
    public static bool commonFramesUpdate_ { get; private set; } = true;

    const int FramesASecond = 20;

    readonly Lock updatedLock_ = new();
    EventHandler? updated_;
    int totalFrames_;
    bool rendering_, update_;

    /// <summary>The start logo while it plays, in some editions. The game waits for its end.</summary>
    SplashScreen? splash_;

    long updateTime_, renderTime_;

    /// <summary>What the last frame took, in milliseconds.</summary>
    public long GetUpdateTime() => updateTime_;
    public long GetRenderTime() => renderTime_;

    static long Since(long start) => (long)Stopwatch.GetElapsedTime(start).TotalMilliseconds;

    /// <summary>Raised at the end of each frame's update. Whoever subscribes twice is called once. Any thread.</summary>
    public event EventHandler Updated
    {
        add
        {
            lock (updatedLock_)
                if (updated_ == null || !updated_.GetInvocationList().Contains(value)) updated_ += value;
        }
        remove
        {
            lock (updatedLock_) updated_ -= value;
        }
    }

    /// <summary>0 before there is a program.</summary>
    public static int TotalFrames => instance_?.totalFrames_ ?? 0;
    public int GetTotalFrames() => totalFrames_;

    void IGame.Update()
    {
        if (failed_ || TerminateCheck()) return;
        if (totalFrames_++ % FramesASecond == 0 && panel.FepPanel.Current == null) DisplayMetrics.Update();
        long start = Stopwatch.GetTimestamp();
        KInput.Update();
        update_ = true;
        Tools?.Begin();
        using var sample = Profiler.Sample("Update");
        try
        {
            if (splash_ == null) UpdateGame();
            updated_?.Invoke(this, EventArgs.Empty);
        }
        catch (Exception e)
        {
            Error(e);
        }
        finally
        {
            update_ = false;
            updateTime_ = Since(start);
        }
    }

    void UpdateGame()
    {
        SoundPlayer.GetInstance().UpdateJingle();
        ExecuteUIMethods();
        ExecuteUpdateMethods();
        OnUpdate();
    }

    void IGame.LateUpdate()
    {
        if (failed_ || TerminateCheck() || splash_ != null) return;
        ExecuteUIMethods();
        if (!TerminateCheck()) Offscreen.UpdateLayouts();
    }

    void IGame.PaintTargets()
    {
        if (!failed_ && !termination_) Offscreen.PaintAll();
    }

    void IGame.Paint(DrawList screen)
    {
        if (failed_ || TerminateCheck()) return;
        long start = Stopwatch.GetTimestamp();
        var canvas = Canvas.GetInstance();
        rendering_ = true;
        canvas.Screen = screen;
        try
        {
            if (DrawSplash()) return;
            ExecuteUIMethods();
            if (Seb.AutoAnimation) Seb.PlaySheets();
            if (Machine.Current.Input.Fingers.Length == 0) canvas.touchCancel_ = false;
            else if (commonFramesUpdate_) canvas.OnInputUpdate();
            using (Profiler.Sample("OnDraw")) OnDraw();
            Tools?.End(screen);
        }
        catch (Exception e) when (!termination_)
        {
            Error(e);
            GetFormManager()?.RemoveAllForms();
        }
        finally
        {
            canvas.Screen = null;
            rendering_ = false;
            renderTime_ = Since(start);
        }
    }

    void IGame.Follow(Action paint)
    {
        if (failed_ || termination_ || splash_ != null || GetFormManager() is not { } forms || forms.IsFormChanging()) return;
        commonFramesUpdate_ = false;
        try
        {
            forms.GetTopForm()?.Follow(paint);
        }
        finally
        {
            commonFramesUpdate_ = true;
        }
    }

    bool DrawSplash()
    {
        if (splash_ == null) return false;
        splash_.Draw();
        if (splash_.IsDisposed) splash_ = null;
        return true;
    }
}
