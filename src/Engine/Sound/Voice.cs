namespace Brenquist.Engine;

/// <summary>
/// Plays one file at a time. Whether it plays, and where, is reckoned from the clock, so it is the same with and
/// without a sound card. UI thread.
/// </summary>
public sealed class Voice : IDisposable
{
    AudioFile? file;
    bool loop, started;
    float pitch = 1, volume = 1;
    double position;
    TimeSpan since;

    PlayingSound? sound;

    /// <summary>Taking the file away ends playback.</summary>
    public AudioFile? File
    {
        get => file;
        set
        {
            if (file == value) return;
            Stop();
            file = value;
        }
    }

    public bool Loop
    {
        get => loop;
        set
        {
            if (loop == value) return;
            double place = Position;
            loop = value;
            if (IsPlaying) Start(place);
        }
    }

    public float Pitch
    {
        get => pitch;
        set
        {
            double place = Position;
            pitch = value;
            (position, since) = (place, Speaker.Now);
            Speaker.SetPitch(sound, value);
        }
    }

    /// <summary>0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            Speaker.SetVolume(sound, volume);
        }
    }

    /// <summary>In seconds.</summary>
    public double Position
    {
        get
        {
            if (!started || file == null) return position;
            double place = position + (Speaker.Now - since).TotalSeconds * pitch;
            return loop && file.Seconds > 0 ? place % file.Seconds : Math.Min(place, file.Seconds);
        }
        set
        {
            if (IsPlaying) Start(value);
            else position = value;
        }
    }

    public bool IsPlaying => started && file != null && (loop || Position < file.Seconds);

    /// <summary>From the beginning.</summary>
    public void Play()
    {
        if (file != null) Start(0);
    }

    void Start(double place)
    {
        Speaker.End(sound);
        (started, position, since) = (true, place, Speaker.Now);
        sound = Speaker.Begin(file!, loop, place, pitch, volume);
    }

    public void Stop()
    {
        Speaker.End(sound);
        (sound, started, position) = (null, false, 0);
    }

    public void Dispose() => Stop();
}
