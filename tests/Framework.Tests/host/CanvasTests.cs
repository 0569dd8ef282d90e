/*
 * Drives Canvas through the running host: tests send keys, wheel turns, mouse moves and fingers to
 * the machine's input, run frames and compare what Canvas or the touch surface reports. Input is
 * only seen once a frame has run, so Send, Turn and Touch each end with one. Forms matter as well,
 * since the form on top and its modal components decide who gets the keys. Further tests cover
 * soft labels, painting, links and the aspect ratio.
 */
namespace Brenquist.Framework.Tests.host;

/// <summary>The canvas on the running host: input of the machine in, keys and touches out.</summary>
public sealed class CanvasTests : IDisposable
{
    readonly Program program = new Program().Begin();
    readonly Canvas canvas = Canvas.GetInstance();
    /// <summary>
    /// The static instance is replaced for each test, so forms pushed by an earlier one cannot take
    /// the keys.
    /// </summary>
    readonly FormManagerBase forms = FormManagerBase.instance_ = new();

    /// <summary>
    /// This works out the key state in every frame; without it the queued input would never reach
    /// CheckKeyState and its kin.
    /// </summary>
    public CanvasTests() => program.Updating = canvas.DecideKeyState;

    public void Dispose()
    {
        program.Dispose();
    }

    void Send(InputKind kind, params KeyCode[] keys)
    {
        // The events are queued together and seen in one frame, so several keys count as pressed
        // at once.
        foreach (var key in keys) program.Machine.Input.Send(kind, key);
        program.Frames(1);
    }

    /// <summary>
    /// One key may set two bits, as Z does. Left shift alone is SOFT1, but with left control it
    /// gives nothing, and Escape gives nothing while no label means back.
    /// </summary>
    [Theory]
    [InlineData(Canvas.KEY_UP, KeyCode.W)]
    [InlineData(Canvas.KEY_DOWN | Canvas.KEY_LEFT, KeyCode.DownArrow, KeyCode.A)]
    [InlineData(Canvas.KEY_0, KeyCode.Alpha0)]
    [InlineData(Canvas.KEY_9, KeyCode.Keypad9)]
    [InlineData(Canvas.KEY_SELECT, KeyCode.Space)]
    [InlineData(Canvas.KEY_SELECT, KeyCode.Return)]
    [InlineData(Canvas.KEY_SELECT | Canvas.KEY_SOFT3, KeyCode.Z)]
    [InlineData(Canvas.KEY_SOFT4, KeyCode.C)]
    [InlineData(Canvas.KEY_POUND | Canvas.KEY_ASTERISK, KeyCode.KeypadDivide, KeyCode.KeypadMultiply)]
    [InlineData(Canvas.KEY_SOFT1, KeyCode.LeftShift)]
    [InlineData(0, KeyCode.LeftShift, KeyCode.LeftControl)]
    [InlineData(Canvas.KEY_B_BACK, KeyCode.Backspace)]
    [InlineData(0, KeyCode.Escape)]
    [InlineData(0, KeyCode.Q)]
    public void HeldKeys(int expected, params KeyCode[] keys)
    {
        Send(InputKind.Press, keys);
        Assert.Equal(expected, canvas.GetKeyState());
        Send(InputKind.Release, keys);
        Assert.Equal(0, canvas.GetKeyState());
    }

    sealed class SubFormEx : FormBase;

    [Fact]
    public void NumbersAreForTheFieldsOfTheFormEditorsForms()
    {
        // Both flags are static, hence the finally block that puts them back even when an
        // assertion fails.
        bool editor = Config.VAVOZ_EDITOR;
        (Config.USE_FORMEDITOR, Config.VAVOZ_EDITOR) = (true, false);
        try
        {
            Send(InputKind.Press, KeyCode.Alpha1);
            forms.Push(new SubFormEx());
            // The 1 went down before the form came, so its release must still count although
            // digits no longer do; otherwise its bit would remain in the state checked below.
            Send(InputKind.Release, KeyCode.Alpha1);
            Send(InputKind.Press, KeyCode.Alpha2, KeyCode.Hash, KeyCode.Keypad3, KeyCode.UpArrow);
            Assert.Equal(Canvas.KEY_UP, canvas.GetKeyState());
        }
        finally
        {
            (Config.USE_FORMEDITOR, Config.VAVOZ_EDITOR) = (false, editor);
        }
    }

    [Fact]
    public void AGroupOfKeysIsOneKey()
    {
        Send(InputKind.Press, KeyCode.W);
        Assert.True(canvas.CheckKeyPulse(Canvas.KEY_UP));
        Send(InputKind.Press, KeyCode.UpArrow);
        // The group never came up as a whole, because the arrow was down before W was let go. So
        // Keys.Up is still held, but there is no new pulse.
        Send(InputKind.Release, KeyCode.W);
        Assert.True(canvas.CheckKeyState(Keys.Up));
        Assert.False(canvas.CheckKeyPulse(Keys.Up));
    }

    /// <summary>
    /// With pulse set, the first frame tells a press; SOFT3 then stays held, whereas SOFT1 is over
    /// after one frame. Without pulse, the key is held from the start and never tells a press.
    /// </summary>
    [Theory]
    [InlineData(Canvas.KEY_SOFT1, true, "pressed, ")]
    [InlineData(Canvas.KEY_SOFT3, true, "pressed, held")]
    [InlineData(Canvas.KEY_LEFT, false, "held, held")]
    [InlineData((int)Keys.None, true, ", ")]
    public void InjectedKeys(int key, bool pulse, string expected)
    {
        string Frame()
        {
            program.Frames(1);
            // The pulse is asked first, since a key that was just pressed may count as held as
            // well.
            return canvas.CheckKeyPulse(key) ? "pressed" : canvas.CheckKeyState(key) ? "held" : "";
        }

        canvas.KeyDown(key, pulse);
        Assert.Equal(expected, $"{Frame()}, {Frame()}");
        canvas.KeyUp(key);
        Assert.Equal("", Frame());
        // A click needs no KeyUp: it is a press for one frame and gone in the next.
        canvas.KeyClick(key);
        Assert.Equal(key == (int)Keys.None ? "" : "pressed", Frame());
        Assert.Equal("", Frame());
    }

    [Fact]
    public void ControllerMasksAnswerByTheirStandInsOnly()
    {
        Send(InputKind.Press, KeyCode.C, KeyCode.Alpha0);
        Assert.True(canvas.CheckKeyState(Canvas.KEY_ZR));
        Assert.False(canvas.CheckKeyState(Canvas.KEY_ZL));
        Assert.False(canvas.CheckKeyState(Canvas.KEY_A));    // shares its low bit with the digit
        // Masks that are not a single controller button have no index and give -1.
        Assert.Equal((0, 9, -1, -1), (
            Canvas.GetJoystickIndex(Canvas.KEY_A), Canvas.GetJoystickIndex(Canvas.KEY_ZR),
            Canvas.GetJoystickIndex(Canvas.KEY_LEFT), Canvas.GetJoystickIndex(Canvas.KEY_GAMEPAD)));
        // The table is looked up by joystick index, so its length has to follow JOYSTICK_INDEX_MAX
        // when an index is added.
        Assert.Equal(Canvas.JOYSTICK_INDEX_MAX, Canvas.JOYSTICK_INPUTSYSTEM_CODE.Length);
        Assert.Equal(["rightStick", "left"], Canvas.JOYSTICK_INPUTSYSTEM_CODE[Canvas.JOYSTICK_INDEX_StickRLeft]);
    }

    [Fact]
    public void GuardsAnswerNoUntilTimeOrKeysLetGo()
    {
        Send(InputKind.Press, KeyCode.LeftArrow);
        canvas.SetInputGuard(500);
        Assert.False(canvas.CheckKeyState(Canvas.KEY_LEFT));
        // The guard covers the Check methods only; GetKeyState goes on telling the raw state.
        Assert.Equal(Canvas.KEY_LEFT, canvas.GetKeyState());
        program.Frames(11);
        Assert.True(canvas.CheckKeyState(Canvas.KEY_LEFT));

        // This guard has no time limit: twenty frames later it still answers no. It ends when the
        // key is let go, and only a new press counts.
        canvas.SetInputGuardKey();
        program.Frames(20);
        Assert.False(canvas.CheckKeyState(Canvas.KEY_LEFT));
        Send(InputKind.Release, KeyCode.LeftArrow);
        Assert.False(canvas.CheckKeyState(Canvas.KEY_LEFT));
        Send(InputKind.Press, KeyCode.LeftArrow);
        Assert.True(canvas.CheckKeyState(Canvas.KEY_LEFT));
    }

    [Fact]
    public void AKeyLetGoOverAModalComponentIsNotHeldBelowIt()
    {
        var form = new FormBase();
        var component = new UIComponent { Enable = true, KeyInputMode = UIComponent.KeyInputModes.Modal };
        forms.Push(form);
        Send(InputKind.Press, KeyCode.LeftArrow);
        canvas.KeyDown(Canvas.KEY_SOFT3, true);
        program.Frames(1);
        Assert.Equal(Canvas.KEY_LEFT | Canvas.KEY_SOFT3, canvas.GetKeyState());

        form.Components.Add(component);
        // From here the component's keypad has the focus, so both releases below happen while the
        // form's own keys are out of reach. One key came from the machine and one from KeyDown,
        // and neither may be left over once the component is gone.
        Assert.Same(component.Keypad, canvas.GetFocusKeypad());
        Send(InputKind.Release, KeyCode.LeftArrow);
        canvas.KeyUp(Canvas.KEY_SOFT3);
        form.Components.Clear();
        program.Frames(1);
        Assert.Equal(0, canvas.GetKeyState());
    }

    [Fact]
    public void TheLastModalComponentOfTheHighestLayerHasTheKeys()
    {
        UIComponent Modal(int layer, UIComponent.DisplayModes mode) =>
            new() { Enable = true, KeyInputMode = UIComponent.KeyInputModes.Modal, Layer = layer, DisplayMode = mode };
        FormBase below = new(), top = new();
        // Float components come before Form ones whatever the layer: 1 wins over both 9 and 5. Of
        // the two Float components on layer 1, the one in the form pushed later gets the keys.
        UIComponent hidden = Modal(9, UIComponent.DisplayModes.Form), first = Modal(1, UIComponent.DisplayModes.Float), last = Modal(1, UIComponent.DisplayModes.Float);
        below.Components.AddRange([hidden, first]);
        top.Components.AddRange([last, Modal(5, UIComponent.DisplayModes.Form)]);
        forms.Push(below);
        forms.Push(top);
        Assert.Same(last.Keypad, canvas.GetFocusKeypad());
    }

    [Fact]
    public void SoftLabelsChangeWithTheUpdateAndAnswerTheBackKey()
    {
        canvas.SetSoftLabel("Menu", "Back", "x", null);
        // New labels wait for UpdateSoftLabel; until then the old empty ones are in force and no
        // key counts as back.
        Assert.Equal("", canvas.GetSoftLabelR());
        Assert.Equal(-1, canvas.GetShowBackSoftKey());
        canvas.UpdateSoftLabel();
        Assert.Equal("Back", canvas.GetSoftLabelR());
        Assert.Equal((Canvas.KEY_SOFT2, Canvas.KEY_SOFT1), (canvas.GetShowBackSoftKey(), canvas.GetShowMenuSoftKey()));

        Send(InputKind.Press, KeyCode.Escape);
        // Escape presses the soft key whose label means back, along with KEY_BACK itself.
        Assert.True(canvas.CheckKeyPulse(Canvas.KEY_SOFT2));
        Assert.True(canvas.CheckKeyPulse(Canvas.KEY_BACK));
        Send(InputKind.Press, KeyCode.M);
        Assert.True(canvas.CheckKeyPulse(Canvas.KEY_SOFT1));

        // The text differs in case from the label "Back", so the comparison has to ignore case.
        canvas.UnregistBackSoftLabel("BACK");
        Assert.Equal(-1, canvas.GetShowBackSoftKey());
    }

    /// <summary>A soft key further back is pressed each time, not held for ever after the first.</summary>
    [Fact]
    public void TheBackKeyPressesTheThirdSoftKeyAgainAndAgain()
    {
        // The Japanese word counts as a back label too, and the key is found beyond the first two
        // positions.
        canvas.SetSoftLabel(Canvas.SOFT_KEY_3, "戻る");
        for (int i = 0; i < 2; i++)
        {
            Send(InputKind.Press, KeyCode.Escape);
            Assert.True(canvas.CheckKeyPulse(Canvas.KEY_SOFT3));
            Send(InputKind.Release, KeyCode.Escape);
            Assert.False(canvas.CheckKeyState(Canvas.KEY_SOFT3));
        }
    }

    void Turn(float notches)
    {
        // Positive notches give left or up, negative ones right or down.
        program.Machine.Input.Send(InputKind.Wheel, y: notches);
        program.Frames(1);
    }

    [Fact]
    public void TheWheelGoesUpAndDownWhereTheFormAsksForItElseSideways()
    {
        forms.Push(new FormBase());
        Turn(-1);
        Assert.Equal(Canvas.KEY_RIGHT, canvas.GetKeyState());
        // Asking for Down tells the canvas that the form wants vertical steps, but here it comes
        // too late: the wheel has already gone sideways on this form.
        canvas.CheckKeyRepeat(Keys.Down);
        Turn(1);
        Assert.Equal(Canvas.KEY_LEFT, canvas.GetKeyState());    // it goes on sideways on this form

        // A new form starts undecided, so asking before the first turn makes the wheel vertical.
        forms.Push(new FormBase());
        for (int i = 0; i < 3; i++)
        {
            canvas.CheckKeyRepeat(Keys.Down);
            Turn(-1);
            Assert.True(canvas.CheckKeyRepeat(Keys.Down));      // every step counts
        }
        // A wheel step has no release event; its key is gone after one frame without a turn.
        program.Frames(1);
        Assert.Equal(0, canvas.GetKeyState());
    }

    TouchScreen Touchable(float ratio = 100, int flag = 0)
    {
        var screen = new TouchScreen(new TestSurface(0, 0, 1280, 800, ratio))
        {
            Areas = surface => surface.Add('A', 0, 0, 600, 600, TouchOption.Create(flag)),
        };
        canvas.SetSurfaceManager(screen);
        return screen;
    }

    /// <summary>
    /// The five parts are press, a move by 0.5, a move to 70, release and an idle frame. The half
    /// step is too small for a drag, and the drag of 20 is measured from the press at 50. The right
    /// button is heard only with its flag.
    /// </summary>
    [Theory]
    [InlineData(KeyCode.MouseLeft, 0, "A.ENTER A.ON A.DOWN | A.ON | A.DRAG(20,0) A.ON | A.DRAG(20,0) A.UP A.LEAVE A.LOST | ")]
    [InlineData(KeyCode.MouseRight, 0, " |  |  |  | ")]
    [InlineData(KeyCode.MouseRight, TouchOption.FLAG_RIGHT_CLICK, "A.ENTER A.ON A.DOWN | A.ON | A.DRAG(20,0) A.ON | A.DRAG(20,0) A.UP A.LEAVE A.LOST | ")]
    public void Mouse(KeyCode button, int flag, string expected)
    {
        var screen = Touchable(flag: flag);
        screen.Update();
        var told = new List<string>();
        void Next()
        {
            program.Frames(1);
            told.Add(screen.Update());
        }

        var input = program.Machine.Input;
        input.Send(InputKind.Move, x: 50, y: 50);
        input.Send(InputKind.Press, button);
        Next();
        input.Send(InputKind.Move, x: 50.5f, y: 50);
        Next();
        input.Send(InputKind.Move, x: 70, y: 50);
        Next();
        input.Send(InputKind.Release, button);
        Next();
        Next();
        Assert.Equal(expected, string.Join(" | ", told));
    }

    /// <summary>Keeps the events that the surfaces get.</summary>
    sealed class Recorder() : TestSurface(0, 0, 480, 800, 200)
    {
        public List<string> Events { get; } = [];

        /// <summary>
        /// In this mode a turn of the wheel arrives as two fingers moving apart.
        /// </summary>
        public override int GetMouseWheelMode() => 2;

        public override void OnReceiveTouchEvent(MotionEvent evt)
        {
            // The action is written in hexadecimal, followed by id and x of each pointer: "105 0:0
            // 1:279" is action 0x105 with pointer 0 at 0 and pointer 1 at 279.
            Events.Add($"{evt.action:x} {string.Join(' ', evt.pointerIds.Select((id, i) => $"{id}:{evt.GetX(i):0}"))}");
            base.OnReceiveTouchEvent(evt);
        }
    }

    [Fact]
    public void TheWheelZoomsByAPinch()
    {
        var surface = new Recorder();
        var screen = new TouchScreen(surface) { Areas = surface => surface.Add('A', 0, 0, 240, 400) };
        canvas.SetSurfaceManager(screen);
        program.Machine.Input.Send(InputKind.Resize, x: 480, y: 800);
        screen.Update();
        Turn(1);
        Assert.True(KInput.IsMouseWheelMove());
        // One notch puts down two fingers and moves the second by 20, from 279 to 299, which the
        // screen then tells as a pinch of 10.
        Assert.Equal(["0 0:0", "105 0:0 1:279", "2 0:0 1:299"], surface.Events);

        program.Frames(1);
        Assert.True(KInput.IsMouseWheelMove());
        Assert.Equal("A.PINCH_START A.PINCH(10) A.ON", screen.Update());
        // The fingers stay down for some frames after the turn. First IsMouseWheelMove ends, with
        // still no new event, and only later is the second finger lifted.
        program.Frames(8);
        Assert.False(KInput.IsMouseWheelMove());
        Assert.Equal(3, surface.Events.Count);
        program.Frames(2);
        Assert.Equal("106 0:0 1:299", surface.Events[^1]);
        Assert.Equal("A.LEAVE A.LOST", screen.Update());
    }

    void Touch(params Finger[] fingers)
    {
        foreach (var finger in fingers) program.Machine.Input.Send(InputKind.Finger, finger: finger);
        program.Frames(1);
    }

    [Fact]
    public void Fingers()
    {
        var surface = new Recorder();
        canvas.SetSurfaceManager(new TouchScreen(surface));
        static Finger At(int id, float x, FingerPhase phase, float dx = 0) => new(id, x, 100, dx, 0, 0.05f, phase);
        string Told(params Finger[] fingers)
        {
            // Emptied each time, so the string holds the events of this one frame.
            surface.Events.Clear();
            Touch(fingers);
            return string.Join(", ", surface.Events);
        }

        Assert.Equal("", Told(At(0, 10, FingerPhase.Began)));    // the program has just started
        // Touches in the first frames are dropped, so the test waits before it sends the finger
        // again.
        program.Frames(10);
        Assert.Equal("0 0:10", Told(At(0, 10, FingerPhase.Began)));
        // A finger that lands is told before the moves of the others, even if its event was sent
        // after theirs.
        Assert.Equal("205 1:90, 2 0:15", Told(At(0, 15, FingerPhase.Moved, 5), At(1, 90, FingerPhase.Began)));
        // Moves of several fingers in one frame are gathered into one event; fingers that stay
        // still give none.
        Assert.Equal("2 0:20 1:100", Told(At(0, 20, FingerPhase.Moved, 5), At(1, 100, FingerPhase.Moved, 10)));
        Assert.Equal("", Told(At(0, 20, FingerPhase.Still), At(1, 100, FingerPhase.Still)));
        // The finger with the higher id leaves first, so that action 1 comes with the last finger
        // on the screen.
        Assert.Equal("206 1:100, 1 0:20", Told(At(0, 20, FingerPhase.Ended), At(1, 100, FingerPhase.Ended)));
        Assert.Equal("0 0:10", Told(At(0, 10, FingerPhase.Began)));
        Assert.Equal("3 0:10", Told(At(0, 10, FingerPhase.Cancelled)));

        // Clearing the buffer also drops touches in the next frame; one frame later they are heard
        // again.
        canvas.ClearKeyBuffer();
        Assert.Equal("", Told(At(0, 10, FingerPhase.Began)));
        program.Frames(1);
        Assert.Equal("0 0:10", Told(At(0, 10, FingerPhase.Began)));
    }

    /// <summary>
    /// The scheme decides: among these links only the https one is opened, and an address without a
    /// scheme is refused like the others.
    /// </summary>
    [Fact]
    public void OnlyWebPagesAreOpened()
    {
        Assert.True(Canvas.OpenBrowser("https://example.org/a?b=c#d"));
        foreach (string link in new[] { "", "file:///etc/passwd", "market://details?id=a", "javascript:alert(1)", "example.org", "ms-windows-store://x" })
            Assert.False(Canvas.OpenBrowser(link), link);
    }

    [Fact]
    public void TheScreenIsPaintedOnceAtATimeOnOneContext()
    {
        // Outside of drawing there is no context, so the call gives null.
        Assert.Null(canvas.BeginPaint());
        Graphics? first = null;
        program.Drawing = () =>
        {
            var g = canvas.BeginPaint();
            Assert.NotNull(g);
            // A second BeginPaint before EndPaint returns the context already open instead of
            // starting another.
            Assert.Same(g, canvas.BeginPaint());
            Assert.Same(g, canvas.GetGraphicsInstance());
            // The first frame stores its context and the second compares with it, so one context
            // has to serve all frames.
            Assert.Same(first ??= g, g);
            canvas.EndPaint();
            Assert.Null(canvas.GetGraphicsInstance());
        };
        program.Frames(2);
        Assert.NotNull(first);
        Assert.Empty(program.Asked);
    }

    [Fact]
    public void AnAspectRatioSetsTheHeight()
    {
        canvas.SetAspectRatio(16, 9);
        // The height follows from the width: 1280 * 9 / 16 = 720.
        Assert.Equal(720, canvas.GetHeight2());
        canvas.SetAspectRatio(4, 5);
        program.Machine.Input.Send(InputKind.Resize, x: 240, y: 999);
        program.Frames(1);
        // The ratio overrules the window's own height of 999: 240 * 5 / 4 = 300. Without arguments
        // SetAspectRatio drops the ratio, and 999 applies again.
        Assert.Equal(300, canvas.GetHeight());
        canvas.SetAspectRatio();
        Assert.Equal(999, canvas.GetHeight());
    }
}
