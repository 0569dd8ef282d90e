namespace ruvod.vavoz.ui;

/// <summary>Plays sounds on four ports, with a volume and a switch for music and for effects.</summary>
public class SoundPlayer
{
    public const int MAX_VOLUME = 255, TYPE_BGM = 0, TYPE_SE = 1, TYPE_MAX = 2, LOOP_NONE = 0, LOOP_INFINITY = -1;

    const int Ports = 4;

    static SoundPlayer? instance_ { get => Only<SoundPlayer>.Value; set => Only<SoundPlayer>.Value = value; }

    readonly (Voice Voice, SoundBase? Sound)[] port_ = new (Voice, SoundBase?)[Ports];
    readonly int[] volume_ = [127, 127], masterVolume_ = [1, 1];
    readonly bool[] mute_ = [false, false];

    SoundPlayer()
    {
        for (int i = 0; i < Ports; i++) port_[i].Voice = new();
    }

    public static SoundPlayer GetInstance() => instance_ ??= new();

    /// <summary>A new player; whatever the last one played ends.</summary>
    public static void Init()
    {
        instance_?.Silence();
        instance_ = new();
    }

    void Silence()
    {
        foreach (var (voice, _) in port_) voice.Dispose();
    }

    internal Voice? GetVoice(SoundBase sound)
    {
        foreach (var (voice, holder) in port_)
            if (holder == sound) return voice;
        return null;
    }

    /// <summary>The sound's volume as the player's settings make it.</summary>
    internal void Apply(SoundBase sound)
    {
        int type = sound.GetSoundType();
        if (GetVoice(sound) is { } voice) voice.Volume = sound.Level(volume_[type] * masterVolume_[type], mute_[type]);
    }

    public void Play(SoundBase? sound) => Machine.Current.Ui.Run(() => Start(sound), wait: true);

    void Start(SoundBase? sound)
    {
        if (sound?.GetData() == null) return;
        if (sound.GetState() == SoundBase.PLAYING)
        {
            Apply(sound);
            GetVoice(sound)!.Position = 0;
            return;
        }
        Free(sound);
        if (mute_[sound.GetSoundType()] && sound.GetSoundType() == TYPE_SE) return;
        int port = FindPort(sound.Priority);
        if (port < 0) return;
        var voice = port_[port].Voice;
        port_[port].Sound = sound;
        voice.File = null;
        voice.File = sound.GetData();
        (voice.Loop, voice.Pitch) = (sound.GetLoop() != LOOP_NONE, sound.Pitch);
        Apply(sound);
        voice.Play();
    }

    int FindPort(int priority)
    {
        for (int i = 0; i < Ports; i++)
            if (port_[i].Sound != null && !port_[i].Voice.IsPlaying) port_[i].Sound = null;
        int free = Array.FindIndex(port_, port => port.Sound == null);
        for (int p = 0; free < 0 && p <= priority; p++) free = Array.FindIndex(port_, port => port.Sound!.Priority == p);
        return free;
    }

    void Free(SoundBase sound)
    {
        for (int i = 0; i < Ports; i++)
        {
            if (port_[i].Sound != sound) continue;
            port_[i].Voice.Stop();
            port_[i].Sound = null;
        }
    }

    public void Stop(SoundBase? sound)
    {
        if (sound != null) Machine.Current.Ui.Run(() => Free(sound), wait: true);
    }

    /// <summary>Ends what loops; single sounds ring out.</summary>
    public void StopAll()
    {
        foreach (var (_, sound) in port_)
            if (sound != null && sound.GetLoop() != LOOP_NONE) Stop(sound);
    }

    void ApplyToLooping(int type)
    {
        foreach (var (_, sound) in port_)
            if (sound != null && sound.GetSoundType() == type && sound.GetLoop() != LOOP_NONE) Apply(sound);
    }

    public void SetVolume(int type, int volume)
    {
        volume_[type] = volume;
        ApplyToLooping(type);
    }

    public int GetVolume(int type) => volume_[type];

    public void SetMute(int type, bool mute)
    {
        mute_[type] = mute;
        ApplyToLooping(type);
    }

    public bool IsMute(int type) => mute_[type];

    /// <summary>A switch that leaves the volume as it is.</summary>
    public void SetMasterVolume(int type, int vol)
    {
        masterVolume_[type % TYPE_MAX] = vol > 0 ? 1 : 0;
        ApplyToLooping(type % TYPE_MAX);
    }

    public void ReflectVolumeAndMute()
    {
        ApplyToLooping(TYPE_BGM);
        ApplyToLooping(TYPE_SE);
    }
}
