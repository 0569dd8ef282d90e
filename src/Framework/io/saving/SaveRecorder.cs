namespace ruvod.vavoz.ui;

/// <summary>
/// When and on which thread a game is saved. By hand: at once, on the UI thread. By itself: another thread packs the
/// game part by part while it goes on, until all parts are of one moment. A record is a <see cref="Property"/> whose
/// blobs the game packs one by one.
/// </summary>
public abstract partial class SaveRecorder : SaveRecorderBase
{
    /// <summary>Packs one part of the game. Must not wait for the UI thread, which may wait for it.</summary>
    public delegate byte[]? PackMethod(int number);

    /// <summary>At the start of a save.</summary>
    public delegate void PreSaveMethod();

    /// <summary>Stores the packed record.</summary>
    public delegate void PostSaveMethod(byte[] record);

    /// <summary>Before the parts are packed, which may happen several times; the forms stand still. Fills the numbers and texts of the record.</summary>
    public delegate void PrePackMethod();

    /// <summary>After the parts were packed.</summary>
    public delegate void PostPackMethod(byte[]?[] bins);

    /// <summary>What one save consists of; the game's record serves as a template.</summary>
    sealed record Order(PropertyBase Template, PackMethod Pack, PreSaveMethod? PreSave, PostSaveMethod? PostSave,
        PrePackMethod? PrePack, PostPackMethod? PostPack, bool Log);

    /// <summary>By hand, by itself.</summary>
    readonly bool[] saveReserve_ = new bool[2];

    readonly Lock lockThread_ = new();

    /// <summary>Writes the game's record, usually by the other <see cref="SaveGame(bool, PropertyBase, PackMethod, PreSaveMethod?, PostSaveMethod?, PrePackMethod?, PostPackMethod?, bool)"/>.</summary>
    protected abstract void OnSaveGame(bool auto);

    /// <summary>Writes what belongs to no single game.</summary>
    protected abstract void OnSaveSystem();

    // Around a save, and around each try of one that goes by itself.
    protected virtual void PreSaveGame() { }
    protected virtual void PostSaveGame() { }

    internal override void Lock() => lockThread_.Enter();

    public void Unlock() => Unlock(false);

    internal override void Unlock(bool forced)
    {
        while (lockThread_.IsHeldByCurrentThread)
        {
            lockThread_.Exit();
            if (!forced) return;
        }
        for (int i = 0; forced && i < saveReserve_.Length; i++)
        {
            if (!saveReserve_[i]) continue;
            saveReserve_[i] = false;
            try
            {
                SaveGame(auto: i == 1, immediate: true);
            }
            catch (Exception e)
            {
                Log.Info(e);    // the frame isn't to blame
            }
        }
    }

    /// <summary>Saves on the UI thread and waits for that.</summary>
    /// <param name="auto">By itself: the caller doesn't wait for the end.</param>
    /// <param name="immediate">Else after the frame's update.</param>
    public void SaveGame(bool auto, bool immediate) => IApplication.GetCurrentApp().RunOnUiThread(() =>
    {
        if (immediate) SaveNow(auto);
        else saveReserve_[auto ? 1 : 0] = true;
    }, wait: true);

    void SaveNow(bool auto)
    {
        Lock();
        try
        {
            if (!auto) CancelAutoSave();
            var service = RuvodBase.GetInstance();
            service.OnSaveGameBegin();
            PreSaveGame();
            OnSaveGame(auto);
            PostSaveGame();
            service.OnSaveGameEnd();
        }
        finally
        {
            Unlock();
        }
        if (!auto) IApplication.GetCurrentApp().StartAsyncConnectThread();
    }

    public void SaveSystem() => IApplication.GetCurrentApp().RunOnUiThread(OnSaveSystem, wait: true);

    /// <summary>Packs and stores a record; one that goes by itself in the background, unless the program ends.</summary>
    /// <param name="log">Whether a notice tells how a save went that goes by itself.</param>
    protected void SaveGame(bool auto, PropertyBase property, PackMethod packMethod, PreSaveMethod? preSaveMethod = null,
        PostSaveMethod? postSaveMethod = null, PrePackMethod? prePackMethod = null, PostPackMethod? postPackMethod = null, bool log = false)
    {
        var order = new Order(property, packMethod, preSaveMethod, postSaveMethod, prePackMethod, postPackMethod, log);
        if (auto && !IApplication.GetCurrentApp().IsTermination())
        {
            BeginAutoSave(order);
            return;
        }
        CancelAutoSave();
        Save(order);
    }

    static void Save(Order order)
    {
        order.PreSave?.Invoke();
        order.PrePack?.Invoke();
        byte[][] bins = order.Template.bins ?? [], kept = [.. bins];    // not before: these may make them anew
        try
        {
            for (int i = 0; i < bins.Length; i++) bins[i] = order.Pack(i)!;
            order.PostPack?.Invoke(bins);
            order.PostSave?.Invoke(order.Template.ToByteArray());
        }
        finally
        {
            kept.CopyTo(bins, 0);
        }
    }
}
