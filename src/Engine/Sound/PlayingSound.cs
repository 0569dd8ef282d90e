using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brenquist.Engine;

/// <summary>A sound on the sound card. Only <see cref="Speaker"/> calls these, under its lock.</summary>
abstract class PlayingSound
{
    public abstract void SetVolume(float volume);
    public abstract void SetPitch(float pitch);
    public abstract void Pause(bool pause);

    /// <summary>Streams want new samples every few milliseconds.</summary>
    public virtual void Feed() { }

    public abstract void Free();
}

/// <summary>Plays once, from samples decoded as a whole.</summary>
sealed class SingleSound : PlayingSound
{
    readonly Sound sound;

    public SingleSound(Samples samples, double from)
    {
        sound = samples.Load(from);
        Raylib.PlaySound(sound);
    }

    public override void SetVolume(float volume) => Raylib.SetSoundVolume(sound, volume);
    public override void SetPitch(float pitch) => Raylib.SetSoundPitch(sound, pitch);

    public override void Pause(bool pause)
    {
        if (pause) Raylib.PauseSound(sound);
        else Raylib.ResumeSound(sound);
    }

    public override void Free() => Raylib.UnloadSound(sound);
}

/// <summary>Loops, read bit by bit from memory of its own.</summary>
sealed unsafe class MusicSound : PlayingSound
{
    readonly void* memory;
    readonly Music stream;

    public MusicSound(AudioFile file, double from)
    {
        memory = NativeMemory.Alloc((nuint)file.Bytes.Length);
        file.Bytes.CopyTo(new Span<byte>(memory, file.Bytes.Length));
        fixed (byte* type = ".ogg\0"u8) stream = Raylib.LoadMusicStreamFromMemory((sbyte*)type, (byte*)memory, file.Bytes.Length);
        Raylib.PlayMusicStream(stream);
        if (from > 0) Raylib.SeekMusicStream(stream, (float)from);
    }

    public override void SetVolume(float volume) => Raylib.SetMusicVolume(stream, volume);
    public override void SetPitch(float pitch) => Raylib.SetMusicPitch(stream, pitch);

    public override void Pause(bool pause)
    {
        if (pause) Raylib.PauseMusicStream(stream);
        else Raylib.ResumeMusicStream(stream);
    }

    public override void Feed() => Raylib.UpdateMusicStream(stream);

    public override void Free()
    {
        Raylib.UnloadMusicStream(stream);
        NativeMemory.Free(memory);
    }
}
