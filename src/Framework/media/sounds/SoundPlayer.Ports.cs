namespace ruvod.vavoz.ui;

// So many sounds at once; a new one takes the place of a less important one.
public partial class SoundPlayer
{
    sealed class Port
    {
        public readonly Voice Component = new();
        public SoundBase? Sound;
    }

    readonly List<Port> port_ = [];

    public int GetPortMax() => port_.Count;

    public void SetPortMax(int max)
    {
        while (port_.Count < max) port_.Add(new());
        for (int i = port_.Count - 1; i >= max; i--)
        {
            RemovePort(i);
            port_[i].Component.Dispose();
            port_.RemoveAt(i);
        }
    }

    /// <summary>A free port, or the first one whose sound is the least important and no more so than this; −1 if there is none.</summary>
    public int GetPort(int priority)
    {
        foreach (var port in port_)
            if (!port.Component.IsPlaying) port.Sound = null;
        int free = port_.FindIndex(port => port.Sound == null);
        for (int p = 0; free < 0 && p <= priority; p++) free = port_.FindIndex(port => port.Sound!.Priority == p);
        return free;
    }

    public void SetPort(int port, SoundBase sound)
    {
        RemovePort(port);
        (port_[port].Sound, port_[port].Component.File) = (sound, sound.GetData());
    }

    public void RemovePort(int port) => (port_[port].Sound, port_[port].Component.File) = (null, null);

    public void RemovePort(SoundBase sound)
    {
        for (int i = 0; i < port_.Count; i++)
            if (port_[i].Sound == sound) RemovePort(i);
    }

    /// <summary>What plays the sound; null while no port holds it.</summary>
    public Voice? GetAudioSource(SoundBase sound)
    {
        foreach (var port in port_)
            if (port.Sound == sound) return port.Component;
        return null;
    }
}
