using System.Runtime.ExceptionServices;

namespace ruvod.vavoz.form;

// Other threads. Whatever changes the stack runs on the UI thread; here are a change of screens that takes long, and a
// lock for those who need the forms to stand still.
public partial class FormManagerBase
{
    /// <summary>Draws instead of the usual sign that something is loading.</summary>
    public delegate void AsyncMethod(Graphics g, long elapsed);

    const int LoadingFontSize = 8, LoadingMargin = 4, LoadingMarkHeight = 20, LoadingStepMs = 100, LoadingStepAngle = 30;
    const float LoadingMarkScale = 0.13f;

    bool asyncChange_;
    volatile JThread? asyncThread_;
    volatile Exception? asyncException_;
    AsyncMethod? asyncMethod_;
    long asyncBeginTime_;

    readonly Lock updateLock_ = new();
    long lockUpdateTime_;
    int lockUpdateCount_;

    public void SetAsyncMethod(AsyncMethod? method) => asyncMethod_ = method;
    public bool IsFormChanging() => asyncChange_ || asyncThread_ != null;

    void ThrowAsyncError()
    {
        if (asyncException_ is not { } error) return;
        asyncException_ = null;
        ExceptionDispatchInfo.Throw(error);
    }

    void StartAsyncThread()
    {
        (asyncChange_, asyncBeginTime_) = (false, JSystem.CurrentTimeMillis());
        var thread = new JThread(ChangeForms);
        asyncThread_ = thread;    // before it runs, for it takes itself out again
        thread.Start();
    }

    void ChangeForms()
    {
        try
        {
            FinishAndInit();
        }
        catch (Exception e)
        {
            asyncException_ = e;
        }
        finally
        {
            asyncThread_ = null;
        }
    }

    void StopAsyncThread()
    {
        asyncThread_?.Interrupt();
        asyncThread_ = null;
    }

    /// <summary>A turning mark and a word, at the lower right, unless somebody draws a sign of his own.</summary>
    /// <param name="screenAlpha">How much of the screen behind them the colour covers.</param>
    public void DrawLoading(Graphics g, int screenAlpha, int screenColor, string text)
    {
        if (asyncMethod_ != null)
        {
            asyncMethod_(g, JSystem.CurrentTimeMillis() - asyncBeginTime_);
            return;
        }
        if (SurfaceManagerBase.currentSurface_ is not { } surface) return;
        int width = surface.GetGameWidth(), height = surface.GetGameHeight();
        g.PushOrigin(0, 0, false);
        g.PushRenderMode(Graphics.OP_ADD, screenAlpha, 255 - screenAlpha);
        g.SetColor(screenColor);
        g.FillRect(0, 0, width, height);
        g.PopRenderMode();
        g.PushFont(LoadingFontSize);
        int textWidth = g.StringWidth(text);
        long steps = (JSystem.CurrentTimeMillis() - asyncBeginTime_) / LoadingStepMs;
        g.PushMatrix(Matrix.ScaleTemporary(LoadingMarkScale, LoadingMarkScale, 0, 0));
        g.PushMatrix(Matrix.RotateTemporary(steps * LoadingStepAngle % 360, 0, 0));
        Dovezudu.ConnectingAnim.Draw(g, width - textWidth / 2 - LoadingMargin, height - LoadingMarkHeight, 0, -1);
        g.PopMatrix();
        g.PopMatrix();
        g.DrawString(text, width - textWidth - LoadingMargin, height - LoadingMargin, Graphics.ANCHOR_BOTTOM, Graphics.WHITE);
        g.PopFont();
        g.PopOrigin();
    }

    /// <summary>
    /// Keeps the forms from being updated until <see cref="UnlockUpdate"/>; for another thread that reads what they change.
    /// Who holds it must not wait for the UI thread.
    /// </summary>
    public void LockUpdate() => LockUpdate(Timeout.Infinite);

    /// <summary>The same for somebody whom the running update may wait for; false when it isn't free in time.</summary>
    internal bool LockUpdate(int timeout)
    {
        if (!updateLock_.TryEnter(timeout)) return false;
        if (lockUpdateCount_++ == 0) Interlocked.Exchange(ref lockUpdateTime_, 0);
        return true;
    }

    /// <summary>Answers for how many milliseconds the forms had to wait; only the outermost of nested locks knows it.</summary>
    public long UnlockUpdate()
    {
        long since = --lockUpdateCount_ > 0 ? 0 : Interlocked.Read(ref lockUpdateTime_);
        updateLock_.Exit();
        return since == 0 ? 0 : JSystem.CurrentTimeMillis() - since;
    }

    // The same for those who change the stack.
    public void BeginSynchronize() => LockUpdate();
    public void EndSynchronize() => UnlockUpdate();

    /// <summary>Another thread waits for the end of a frame's update; false when the UI thread itself waits for something.</summary>
    public bool WaitLateUpdate()
    {
        var app = IApplication.GetCurrentApp();
        if (app.CheckUiThread()) return true;
        waitLateUpdate_ = true;
        while (waitLateUpdate_)
        {
            if (app.IsWaiting()) return waitLateUpdate_ = false;
            JThread.Sleep(1);
        }
        return true;
    }

    void WaitForUpdateLock()
    {
        if (updateLock_.TryEnter()) return;
        Interlocked.Exchange(ref lockUpdateTime_, JSystem.CurrentTimeMillis());
        updateLock_.Enter();
    }
}
