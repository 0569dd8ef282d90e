namespace ruvod.vavoz.ui;

/// <summary>One sound: music or effect, once or again and again.</summary>
public class SoundBase(AudioFile? data, int type, int loop) : IDisposable
{
    public const int NO_DATA = 0, READY = 1, PLAYING = 2, PAUSED = 3;
    public const int MIN_PRIORITY = 0, NORM_PRIORITY = 1, MAX_PRIORITY = 2;

    int baseVolume_ = 255;

    public string Name { get; set; } = "";
    public string GetName() => Name;
    public void SetName(string name) => Name = name;
    public AudioFile? GetData() => data;
    public int GetSoundType() => type;
    public void SetSoundType(int value) => type = value;
    public int GetLoop() => loop;
    public float Pitch { get; private set; } = 1;
    public float GetPitch() => Pitch;

    /// <summary>Looping music gives way to nothing, an effect to any effect.</summary>
    public int Priority => loop != SoundPlayer.LOOP_NONE ? MAX_PRIORITY : type == SoundPlayer.TYPE_BGM ? NORM_PRIORITY : MIN_PRIORITY;

    Voice? Track => SoundPlayer.GetInstance().GetAudioSource(this);

    public void SetLoop(int value)
    {
        loop = value;
        if (Track is { } voice) voice.Loop = value == SoundPlayer.LOOP_INFINITY;
    }

    public void SetPitch(float value)
    {
        Pitch = value;
        if (Track is { } voice) voice.Pitch = value;
    }

    public void SetBaseVolume(int volume)
    {
        baseVolume_ = volume;
        SoundPlayer.GetInstance().Apply(this);
    }

    /// <summary>While a port holds the sound; its own volume counts, too.</summary>
    public void SetVolume(int volume, bool mute)
    {
        if (Track is { } voice) voice.Volume = Level(volume, mute);
    }

    /// <summary>From its beginning, whatever the player's settings say.</summary>
    public void Play(int volume, bool mute) => SoundPlayer.GetInstance().Play(this, volume, mute);

    public void Stop() => SoundPlayer.GetInstance().Stop(this);

    public int GetState() => data == null ? NO_DATA : Track is { IsPlaying: true } ? PLAYING : PAUSED;

    /// <summary>A curve for the ear: soft volumes are told apart too.</summary>
    float Level(int volume, bool mute)
    {
        if (mute) return 0;
        float level = volume >= 255 ? 1 : Graph.Easing(0f, 0.6f, 204f, volume, -50f);
        return Math.Clamp(level * baseVolume_ / 255, 0, 1);
    }

    public void Dispose()
    {
        Stop();
        data?.Dispose();
        data = null;
        GC.SuppressFinalize(this);
    }
}
