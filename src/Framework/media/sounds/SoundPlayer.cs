/*
 * Plays sounds through a limited set of ports and keeps volume, master switch and mute per sound
 * type. Play and Stop hand their work to the UI thread and wait; there Start finds a port by
 * priority, puts the sound into it and starts its voice. Looping sounds are also entered in
 * playingList_, through which later changes of the settings reach them. Single sounds take the
 * settings that hold when they start.
 */
namespace ruvod.vavoz.ui;

/// <summary>Plays sounds, with a volume and a switch for music and for effects.</summary>
public partial class SoundPlayer
{
    public const int MAX_VOLUME = 255, TYPE_BGM = 0, TYPE_SE = 1, TYPE_MAX = 2, LOOP_NONE = 0, LOOP_INFINITY = -1;

    static SoundPlayer? instance_ { get => Only<SoundPlayer>.Value; set => Only<SoundPlayer>.Value = value; }

    /// <summary>What loops and wasn't stopped; it follows the volume at once.</summary>
    readonly List<SoundBase> playingList_ = [];

    /// <summary>
    /// The index is the sound type, TYPE_BGM or TYPE_SE.
    /// </summary>
    readonly int[] volume_ = [127, 127], masterVolume_ = [1, 1];
    readonly bool[] mute_ = [false, false];

    SoundPlayer() => SetPortMax(4);

    public static SoundPlayer GetInstance() => instance_ ??= new();

    /// <summary>A new player; whatever the last one played ends.</summary>
    public static void Init()
    {
        Dispose();
        instance_ = new();
    }

    public static void Dispose()
    {
        // Taking away the ports also cuts off single sounds, which StopAll would let ring out.
        instance_?.SetPortMax(0);
        instance_ = null;
    }

    // A computer has no switch for silence, and mixes what other programs play.
    public bool IsSilentMode() => false;
    public bool IsOtherAudioPlay() => false;

    /// <summary>The sound's volume as the player's settings make it.</summary>
    internal void Apply(SoundBase sound) => sound.SetVolume(Volume(sound), mute_[sound.GetSoundType()]);

    /// <summary>
    /// The master factor is 0 or 1: a volume of 200 gives 200 or 0, and volume_ itself survives the
    /// switch.
    /// </summary>
    int Volume(SoundBase sound) => volume_[sound.GetSoundType()] * masterVolume_[sound.GetSoundType()];

    public void Play(SoundBase? sound) => sound?.Play(Volume(sound), mute_[sound.GetSoundType()]);

    internal void Play(SoundBase sound, int volume, bool mute) => Machine.Current.Ui.Run(() => Start(sound, volume, mute), wait: true);

    void Start(SoundBase sound, int volume, bool mute)
    {
        if (sound.GetData() == null) return;
        if (sound.GetState() == SoundBase.PLAYING)
        {
            // A sound that already plays starts over in its own port instead of taking a second
            // one.
            sound.SetVolume(volume, mute);
            GetAudioSource(sound)!.Position = 0;
            return;
        }
        // Clears a port or list entry left from an earlier run, so that the sound is never held
        // twice.
        End(sound);
        // A muted effect takes no port. Muted music starts all the same, so that looping music can
        // be heard once SetMute lifts the mute.
        if (mute && sound.GetSoundType() == TYPE_SE) return;
        int port = GetPort(sound.Priority);
        // With four ports at priority 5, a sound of priority 3 gets −1 and isn't played.
        if (port < 0) return;
        SetPort(port, sound);
        var voice = GetAudioSource(sound)!;
        (voice.Loop, voice.Pitch) = (sound.GetLoop() != LOOP_NONE, sound.Pitch);
        if (voice.Loop) AddPlayingList(sound);
        sound.SetVolume(volume, mute);
        voice.Play();
    }

    public void Stop(SoundBase? sound)
    {
        if (sound != null) Machine.Current.Ui.Run(() => End(sound), wait: true);
    }

    void End(SoundBase sound)
    {
        RemovePort(sound);
        RemovePlayingList(sound);
    }

    /// <summary>Ends what loops; single sounds ring out.</summary>
    public void StopAll()
    {
        // Stop removes from playingList_, so the loop needs a copy to run over.
        foreach (var sound in playingList_.ToArray()) Stop(sound);
    }

    public void AddPlayingList(SoundBase sound)
    {
        if (!playingList_.Contains(sound)) playingList_.Add(sound);
    }

    public void RemovePlayingList(SoundBase sound) => playingList_.Remove(sound);
    public IReadOnlyList<SoundBase> GetPlayingList() => playingList_;

    void ApplyToLooping(int type)
    {
        foreach (var sound in playingList_)
            if (sound.GetSoundType() == type) Apply(sound);
    }

    public void SetVolume(int type, int volume)
    {
        // Must know whether PlayJingle itself is calling: only a change from elsewhere discards
        // the volume that EndJingle would restore.
        if (type == TYPE_BGM) ForgetVolume();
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
        // Types wrap around, so 2 means 0 and 3 means 1.
        masterVolume_[type % TYPE_MAX] = vol > 0 ? 1 : 0;
        ApplyToLooping(type % TYPE_MAX);
    }

    public void ReflectVolumeAndMute()
    {
        ApplyToLooping(TYPE_BGM);
        ApplyToLooping(TYPE_SE);
    }
}
