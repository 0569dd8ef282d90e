using System.Numerics;

namespace Brenquist.Engine.Tests;

public class ControllerTests
{
    const int A = 1, B = 2;
    static readonly ControllerState None = default, Rests = new(true);

    [Fact]
    public void AllControllersPlayAsOne()
    {
        using var twin = new Twin();
        var (input, controllers) = (twin.Input, new Controllers(twin.Input));
        ControllerState holdsA = new(true, A), holdsB = new(true, B), tilts = new(true, 0, new(0.3f, 0), new(0, -1));
        ControllerState worn = new(true, 0, new(0, 0.2f), new(-0.1f, 0.2f));
        (ControllerState One, ControllerState Other, bool Focused, bool A, bool B, bool Lost, bool There)[] polls =
        [
            (Rests, None, true, false, false, false, true),
            (holdsA, holdsA, true, true, false, false, true),
            (holdsA, Rests, true, true, false, false, true),
            (holdsA, holdsB, true, true, true, false, true),
            (holdsA, None, true, true, false, true, true),      // one leaves: the other's button stays
            (holdsA, None, false, false, false, true, true),    // somebody plays in another window
            (holdsA, tilts, false, false, false, false, true),
            (holdsA, None, true, true, false, true, true),
            (None, None, true, false, false, true, false),
            (holdsB, None, true, false, true, false, true),
        ];
        foreach (var poll in polls)
        {
            controllers.Read([poll.One, poll.Other], poll.Focused);
            twin.Frames(1);
            Assert.Equal((poll.A, poll.B, poll.Lost, poll.There),
                (input.Held(KeyCode.PadA), input.Held(KeyCode.PadB), input.LostController, input.HasController));
        }
        controllers.Read([Rests, tilts], true);
        twin.Frames(1);
        Assert.Equal((new Vector2(0.3f, 0), new(0, -1)), (input.LeftStick, input.RightStick));
        controllers.Read([worn, None], true);
        twin.Frames(1);
        Assert.Equal((default, default), (input.LeftStick, input.RightStick));
        Assert.False(input.Held(KeyCode.PadStickRUp));
    }

    [Fact]
    public void AStickIsADirectionFromHalfItsWayAndDoesNotFlicker()
    {
        using var twin = new Twin();
        foreach (var (tilt, held) in ((float, bool)[])[(0.49f, false), (0.5f, true), (0.4f, true), (0.3f, false), (0.45f, false), (-1, false)])
        {
            twin.Input.Send(InputKind.Stick, KeyCode.PadStickL, y: tilt);
            twin.Frames(1);
            Assert.Equal(held, twin.Input.Held(KeyCode.PadStickLDown));
        }
        Assert.True(twin.Input.Held(KeyCode.PadStickLUp));
        twin.Input.Send(InputKind.Press, KeyCode.PadL);
        twin.Frames(1);
        twin.Input.Send(InputKind.PlugOut);
        twin.Frames(1);
        Assert.Equal((false, default), (twin.Input.AnyHeld, twin.Input.LeftStick));
    }

    [Fact]
    public void PanelsAreAnsweredByControllerAndTheGameNeverSeesIt()
    {
        using var twin = new Twin();
        (KeyCode[] Keys, int Row)[] cases =
        [
            ([KeyCode.PadDown, KeyCode.PadA], 1), ([KeyCode.PadUp, KeyCode.PadY], 2), ([KeyCode.PadStickLDown, KeyCode.PadB], -1),
        ];
        foreach (var (keys, row) in cases)
        {
            var taps = new Queue<KeyCode>(keys);
            twin.Machine.BetweenFrames = () =>
            {
                if (taps.TryDequeue(out var key)) twin.Tap(key);
            };
            Assert.Equal(row, twin.InUpdate(() => twin.Device.Choose("", ["a", "b", "c"], 0)));
            Assert.False(twin.Input.AnyHeld);
        }
        twin.Machine.BetweenFrames = null;
        var entry = twin.Device.Enter("", "Mira", "yes", "no", 8);
        twin.Tap(KeyCode.PadA);
        twin.Frames(2);
        Assert.Equal("Mira", entry.Result);
    }
}
