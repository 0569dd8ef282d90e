using Raylib_cs;

namespace Brenquist.Engine;

/// <summary>The sound card, if there is one. All calls of the library go through one lock; music is fed by a thread of its own.</summary>
static class Speaker
{
    const int FeedMs = 10;

    static readonly Lock Gate = new();
    static readonly List<MusicSound> Music = [];
    static TimeSpan pausedFor, pausedAt;
    static bool ready, paused;

    /// <summary>The time that sounds live in: it stands still while the window is minimised.</summary>
    public static TimeSpan Now => (paused ? pausedAt : Machine.Current.Clock.Elapsed) - pausedFor;

    public static void Open()
    {
        lock (Gate)
        {
            Raylib.SetTraceLogLevel(TraceLogLevel.None);
            Raylib.InitAudioDevice();
            ready = Raylib.IsAudioDeviceReady();
            Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        }
        // Without a device no further call: streams would claim to be valid and never play.
        if (!ready) Console.Error.WriteLine("No sound card was found: the game runs silently.");
        else new Thread(Feed) { IsBackground = true, Name = "Music" }.Start();
    }

    public static void Close()
    {
        lock (Gate)
        {
            if (!ready) return;
            ready = false;
            Music.Clear();
            Raylib.CloseAudioDevice();
        }
    }

    static void Feed()
    {
        while (true)
        {
            lock (Gate)
            {
                if (!ready) return;
                if (!paused)
                    foreach (var sound in Music) Raylib.UpdateMusicStream(sound.Stream);
            }
            Thread.Sleep(FeedMs);
        }
    }

    public static void Pause(bool pause)
    {
        if (pause == paused) return;
        var now = Machine.Current.Clock.Elapsed;
        if (pause) pausedAt = now;
        else pausedFor += now - pausedAt;
        paused = pause;
        Call(() => Raylib.SetMasterVolume(pause ? 0 : 1));
        lock (Gate)
        {
            if (!ready) return;
            foreach (var sound in Music)
            {
                if (pause) Raylib.PauseMusicStream(sound.Stream);
                else Raylib.ResumeMusicStream(sound.Stream);
            }
        }
    }

    public static void Call(Action action)
    {
        lock (Gate)
            if (ready) action();
    }

    /// <summary>Null without a sound card.</summary>
    public static PlayingSound? Begin(AudioFile file, bool loop, double position, float pitch, float volume)
    {
        lock (Gate)
        {
            if (!ready) return null;
            // A stream that doesn't loop loses its end, so only looping sounds are streamed.
            PlayingSound sound = loop ? new MusicSound(file, position) : new SingleSound(file.Decoded ??= new SoundData(file.Bytes));
            sound.SetVolume(volume);
            sound.SetPitch(pitch);
            if (sound is MusicSound music) Music.Add(music);
            return sound;
        }
    }

    public static void Remove(MusicSound sound) => Music.Remove(sound);

    public static void Forget(AudioFile file)
    {
        lock (Gate)
        {
            if (ready) file.Decoded?.Free();
            file.Decoded = null;
        }
    }
}
