namespace Brenquist.Engine.Tests;

public class InputTests
{
    [Fact]
    public void AKeyShowsOneChangeAFrame()
    {
        using var twin = new Twin();
        var input = twin.Input;
        twin.Tap(KeyCode.A);
        input.Send(InputKind.Press, KeyCode.A);
        input.Send(InputKind.Press, KeyCode.A);    // held already
        (bool Held, bool Down, bool Up)[] frames = [(true, true, false), (false, false, true), (true, true, false), (true, false, false)];
        foreach (var frame in frames)
        {
            twin.Frames(1);
            Assert.Equal(frame, (input.Held(KeyCode.A), input.WentDown(KeyCode.A), input.WentUp(KeyCode.A)));
            Assert.Equal(frame.Held, input.AnyHeld);
        }
    }

    [Fact]
    public void AButtonChangesWhereThePointerWas()
    {
        using var twin = new Twin();
        var input = twin.Input;
        void Move(float x) => input.Send(InputKind.Move, x: x, y: 1);
        Move(10);
        input.Send(InputKind.Press, KeyCode.MouseLeft);
        Move(20);
        input.Send(InputKind.Release, KeyCode.MouseLeft);
        Move(30);
        input.Send(InputKind.Press, KeyCode.MouseRight);    // shown together with the left one's press
        Move(40);
        input.Send(InputKind.Release, KeyCode.MouseRight);
        Move(50);
        foreach (float x in (float[])[10, 20, 50])
        {
            twin.Frames(1);
            Assert.Equal(x, input.X);
        }
        // A press that a panel has seen leaves no place behind for the next one.
        input.Send(InputKind.Press, KeyCode.MouseLeft);
        twin.Device.Answer = _ => new(0);
        twin.Device.Ask("", "");
        input.Send(InputKind.Release, KeyCode.MouseLeft);
        twin.Frames(1);
        Move(60);
        input.Send(InputKind.Press, KeyCode.MouseLeft);
        twin.Frames(1);
        Assert.Equal((60f, true), (input.X, input.WentDown(KeyCode.MouseLeft)));
    }

    [Fact]
    public void WheelTextAndFingersAreWholeForOneFrame()
    {
        using var twin = new Twin();
        var input = twin.Input;
        for (int i = 0; i < 3; i++) input.Send(InputKind.Wheel, y: 1);
        input.Send(InputKind.Text, text: "あお");
        input.Send(InputKind.Text, text: "ぞら");
        input.Send(InputKind.Finger, finger: new(1, 5, 6, 0, 0, 0, FingerPhase.Began));
        twin.Frames(1);
        Assert.Equal((0.3f, "あおぞら", 1), (input.Wheel, input.Typed, input.Fingers.Length));
        twin.Frames(1);
        Assert.Equal((0, "", 0), (input.Wheel, input.Typed, input.Fingers.Length));
    }

    [Theory]
    [InlineData(-1, 20, -1)]
    [InlineData(3, 40, 3)]
    [InlineData(-4, 2, -4)]
    [InlineData(0.9f, 9, 0)]
    public void PartsOfNotchesAddUp(float turned, int frames, int notches)
    {
        using var twin = new Twin();
        int counted = 0;
        for (int i = 0; i < frames; i++)
        {
            twin.Input.Send(InputKind.Wheel, y: turned / frames);
            twin.Frames(1);
            counted += twin.Input.Notches;
        }
        Assert.Equal(notches, counted);
    }
}
