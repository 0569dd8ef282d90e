namespace Brenquist.Engine.Tests;

public class SoundTests
{
    static readonly AudioFile Tone = AudioFile.Load(File.ReadAllBytes("tone.ogg"))!;    // half a second

    [Fact]
    public void WithoutASoundCardVoicesFollowTheClock()
    {
        using var twin = new Twin();
        Assert.Equal(0.5, Tone.Seconds, 3);
        Assert.Null(AudioFile.Load([1, 2, 3]));
        using Voice once = new() { File = Tone }, fast = new() { File = Tone, Pitch = 2 }, loop = new() { File = Tone, Loop = true };
        once.Play();
        fast.Play();
        loop.Play();
        twin.Frames(4);
        Assert.True(once.IsPlaying);
        Assert.True(fast.IsPlaying);
        Assert.Equal((0.2, 0.4), (once.Position, fast.Position));
        twin.Frames(1);
        Assert.True(once.IsPlaying);
        Assert.False(fast.IsPlaying);
        twin.Frames(5);
        Assert.False(once.IsPlaying);
        ((StepClock)twin.Machine.Clock).Advance(3_600_000);
        Assert.True(loop.IsPlaying);
        loop.File = null;
        Assert.False(loop.IsPlaying);
    }

    [Fact]
    public void AMinimisedWindowHoldsSoundsWhereTheyAre()
    {
        using var twin = new Twin();
        using var voice = new Voice { File = Tone };
        voice.Play();
        twin.Frames(4);
        twin.Input.Send(InputKind.Minimise);
        twin.Frames(100);
        Assert.Equal(["pause", "blur"], twin.Life);
        Assert.True(voice.IsPlaying);
        twin.Input.Send(InputKind.Restore);
        twin.Frames(1);
        Assert.Equal(["pause", "blur", "resume", "focus"], twin.Life);
        Assert.InRange(voice.Position, 0.2, 0.3);
    }
}
