using Raylib_cs;

namespace Brenquist.Engine;

/// <summary>The sound card, if there is one. All calls of the library go through one lock; music is fed by a thread of its own.</summary>
static class Speaker
{
    const int FeedMs = 10;

    /// <summary>Half a stream's buffer, a tenth of a second: a busy computer may feed it late.</summary>
    const int StreamSamples = 4096;

    /// <summary>So long the program waits for the sound server at its end.</summary>
    const int GoodbyeMs = 2000;

    static readonly Lock Gate = new();
    static readonly List<PlayingSound> Playing = [];
    static TimeSpan pausedFor, pausedAt;
    static bool ready, paused;

    /// <summary>The time that sounds live in: it stands still while the window is minimised.</summary>
    public static TimeSpan Now => (paused ? pausedAt : Machine.Current.Clock.Elapsed) - pausedFor;

    public static void Open(bool withCard)
    {
        (pausedFor, paused) = (TimeSpan.Zero, false);
        if (!withCard) return;
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        using (new QuietErrors()) Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        // Without a device no further call: streams would claim to be valid and never play.
        ready = Raylib.IsAudioDeviceReady();
        if (!ready)
        {
            Console.Error.WriteLine("No sound card was found: the game runs silently.");
            return;
        }
        Raylib.SetAudioStreamBufferSizeDefault(StreamSamples);
        new Thread(Feed) { IsBackground = true, Name = "Music" }.Start();
    }

    public static void Close()
    {
        lock (Gate)
        {
            if (!ready) return;
            ready = false;
            foreach (var sound in Playing) sound.Free();
            Playing.Clear();
            if (OperatingSystem.IsLinux()) SayGoodbye();
            else Raylib.CloseAudioDevice();
        }
    }

    /// <summary>A sound server that has ended meanwhile never answers: the library would wait for it, and the window stand there, for ever.</summary>
    static void SayGoodbye()
    {
        var goodbye = new Thread(Raylib.CloseAudioDevice) { IsBackground = true };
        goodbye.Start();
        goodbye.Join(GoodbyeMs);
    }

    static void Feed()
    {
        while (true)
        {
            lock (Gate)
            {
                if (!ready) return;
                if (!paused)
                    foreach (var sound in Playing) sound.Feed();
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
        lock (Gate)
        {
            paused = pause;
            foreach (var sound in Playing) sound.Pause(pause);
        }
    }

    /// <summary>Null without a sound card.</summary>
    public static PlayingSound? Begin(AudioFile file, bool loop, double from, float pitch, float volume)
    {
        if (!ready) return null;
        // A stream that doesn't loop loses its end, so only looping sounds are streamed.
        var samples = loop ? null : file.Samples ??= new(file.Bytes);
        lock (Gate)
        {
            PlayingSound sound = samples == null ? new MusicSound(file, from) : new SingleSound(samples, from);
            sound.SetVolume(volume);
            sound.SetPitch(pitch);
            if (paused) sound.Pause(true);
            Playing.Add(sound);
            return sound;
        }
    }

    public static void SetVolume(PlayingSound? sound, float volume)
    {
        lock (Gate)
            if (IsLive(sound)) sound!.SetVolume(volume);
    }

    public static void SetPitch(PlayingSound? sound, float pitch)
    {
        lock (Gate)
            if (IsLive(sound)) sound!.SetPitch(pitch);
    }

    public static void End(PlayingSound? sound)
    {
        lock (Gate)
        {
            if (!IsLive(sound)) return;
            Playing.Remove(sound!);
            sound!.Free();
        }
    }

    /// <summary>The end of the program takes all sounds away, whoever still holds them.</summary>
    static bool IsLive(PlayingSound? sound) => sound != null && Playing.Contains(sound);
}
