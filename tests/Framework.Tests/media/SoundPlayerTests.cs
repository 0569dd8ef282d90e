namespace Brenquist.Framework.Tests.media;

/// <summary>The tone takes half a second, a frame a twentieth.</summary>
public sealed class SoundPlayerTests : IDisposable
{
    const int Music = SoundPlayer.TYPE_BGM, Effect = SoundPlayer.TYPE_SE;

    readonly host.Program program = new host.Program().Begin();
    readonly SoundPlayer player = SoundPlayer.GetInstance();

    public void Dispose() => program.Dispose();

    static SoundBase Tone(int type, int loop = SoundPlayer.LOOP_NONE) => new(AudioFile.Load(File.ReadAllBytes("tone.ogg")), type, loop);

    [Fact]
    public void AFifthEffectTakesThePlaceOfTheFirst()
    {
        SoundBase music = Tone(Music, SoundPlayer.LOOP_INFINITY);
        SoundBase[] effects = [.. Enumerable.Range(0, 4).Select(_ => Tone(Effect))];
        player.Play(music);
        foreach (var effect in effects) player.Play(effect);
        Assert.Equal(SoundBase.PLAYING, music.GetState());
        Assert.Equal([SoundBase.PAUSED, SoundBase.PLAYING, SoundBase.PLAYING, SoundBase.PLAYING], effects.Select(effect => effect.GetState()));
        program.Frames(11);
        Assert.Equal([music], player.GetPlayingList());
        Assert.Equal(1, player.GetPort(SoundBase.MIN_PRIORITY));    // all effects have rung out
    }

    /// <summary>A sound beyond the last port ends, and looping music holds the only one against effects.</summary>
    [Fact]
    public void ThereMayBeFewerPorts()
    {
        SoundBase music = Tone(Music, SoundPlayer.LOOP_INFINITY), effect = Tone(Effect);
        player.Play(music);
        player.Play(effect);
        player.SetPortMax(1);
        Assert.Equal((SoundBase.PLAYING, SoundBase.PAUSED, -1), (music.GetState(), effect.GetState(), player.GetPort(effect.Priority)));
        player.StopAll();
        Assert.Equal((SoundBase.PAUSED, 0), (music.GetState(), player.GetPort(effect.Priority)));
    }

    /// <summary>The jingle rings for 10 frames; the music waits for a second more.</summary>
    [Theory]
    [InlineData(null, 153)]
    [InlineData(60, 60)]
    public void MusicComesBackAfterAJingle(int? changed, int expected)
    {
        player.SetVolume(Music, 153);
        player.PlayJingle(Tone(Effect));
        Assert.Equal(0, player.GetVolume(Music));
        program.Frames(5);
        player.PlayJingle(Tone(Effect));    // another one before the first has ended
        player.SetMasterVolume(Music, 1);
        if (changed is { } volume) player.SetVolume(Music, volume);
        program.Frames(28);
        Assert.Equal(changed ?? 0, player.GetVolume(Music));
        program.Frames(5);
        Assert.Equal(expected, player.GetVolume(Music));
    }

    [Fact]
    public void MutedMusicPlaysOnUnheard()
    {
        SoundBase music = Tone(Music, SoundPlayer.LOOP_INFINITY), effect = Tone(Effect);
        player.SetMute(Music, true);
        player.SetMute(Effect, true);
        player.Play(music);
        player.Play(effect);
        Assert.Equal((SoundBase.PLAYING, SoundBase.PAUSED), (music.GetState(), effect.GetState()));
        Assert.Equal(0, player.GetAudioSource(music)!.Volume);
        player.SetMute(Music, false);
        Assert.True(player.GetAudioSource(music)!.Volume > 0);
        effect.Play(SoundPlayer.MAX_VOLUME, mute: false);    // by itself it doesn't ask the player's settings
        Assert.Equal(1, player.GetAudioSource(effect)!.Volume);
    }
}
