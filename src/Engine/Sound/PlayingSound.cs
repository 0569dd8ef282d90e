using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brenquist.Engine;

/// <summary>A sound on the sound card.</summary>
abstract class PlayingSound
{
    public abstract void SetVolume(float volume);
    public abstract void SetPitch(float pitch);
    public abstract void Seek(double seconds);
    public abstract void End();
}

/// <summary>A short sound's samples, decoded once.</summary>
sealed class SoundData
{
    public Sound Sound { get; }

    public SoundData(byte[] ogg)
    {
        var wave = Raylib.LoadWaveFromMemory(".ogg", ogg);
        Sound = Raylib.LoadSoundFromWave(wave);
        Raylib.UnloadWave(wave);
    }

    public void Free() => Raylib.UnloadSound(Sound);
}

/// <summary>Plays once; several may share the samples.</summary>
sealed class SingleSound : PlayingSound
{
    readonly Sound sound;

    public SingleSound(SoundData data)
    {
        sound = Raylib.LoadSoundAlias(data.Sound);
        Raylib.PlaySound(sound);
    }

    public override void SetVolume(float volume) => Speaker.Call(() => Raylib.SetSoundVolume(sound, volume));
    public override void SetPitch(float pitch) => Speaker.Call(() => Raylib.SetSoundPitch(sound, pitch));

    /// <summary>The card can't move within a short sound; the reckoned position is what callers see.</summary>
    public override void Seek(double seconds) { }

    public override void End() => Speaker.Call(() =>
    {
        Raylib.StopSound(sound);
        Raylib.UnloadSoundAlias(sound);
    });
}

/// <summary>Loops, read bit by bit from memory of its own.</summary>
sealed unsafe class MusicSound : PlayingSound
{
    readonly void* memory;

    public Music Stream { get; }

    public MusicSound(AudioFile file, double position)
    {
        memory = NativeMemory.Alloc((nuint)file.Bytes.Length);
        file.Bytes.CopyTo(new Span<byte>(memory, file.Bytes.Length));
        fixed (byte* type = ".ogg\0"u8) Stream = Raylib.LoadMusicStreamFromMemory((sbyte*)type, (byte*)memory, file.Bytes.Length);
        Raylib.PlayMusicStream(Stream);
        if (position > 0) Raylib.SeekMusicStream(Stream, (float)position);
    }

    public override void SetVolume(float volume) => Speaker.Call(() => Raylib.SetMusicVolume(Stream, volume));
    public override void SetPitch(float pitch) => Speaker.Call(() => Raylib.SetMusicPitch(Stream, pitch));
    public override void Seek(double seconds) => Speaker.Call(() => Raylib.SeekMusicStream(Stream, (float)seconds));

    public override void End() => Speaker.Call(() =>
    {
        Speaker.Remove(this);
        Raylib.UnloadMusicStream(Stream);
        NativeMemory.Free(memory);
    });
}
