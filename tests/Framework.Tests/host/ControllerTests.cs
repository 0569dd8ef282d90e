/*
 * Feeds controller and keyboard input to a test machine and checks the key states, button queries,
 * cursor touches and clicks that come of it. Send queues one input and runs one frame, in which
 * program.Updating lets the canvas decide its key state, and the queries then answer for that
 * frame. Frame counts in the tests therefore include the frame that Send runs itself. A form lies
 * on top of a new FormManagerBase, since a form can say which key a button plays.
 */
namespace Brenquist.Framework.Tests.host;

/// <summary>A controller in the machine, keys, queries, hints and the screen cursor in the canvas.</summary>
public sealed class ControllerTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the program has begun before the canvas is
    /// fetched and the forms are made.
    /// </summary>
    readonly Program program = new Program().Begin();
    readonly Canvas canvas = Canvas.GetInstance();
    readonly FormManagerBase forms = FormManagerBase.instance_ = new();
    readonly FormBase form = new();

    public ControllerTests()
    {
        program.Updating = canvas.DecideKeyState;
        forms.Push(form);
    }

    public void Dispose() => program.Dispose();

    void Send(InputKind kind, KeyCode key = 0, float x = 0, float y = 0)
    {
        program.Machine.Input.Send(kind, key, x, y);
        program.Frames(1);
    }

    /// <summary>
    /// The mask is what the queries are asked for, the key is what GetKeyState reports. A 0 means
    /// that the button has no mask to test or plays no key.
    /// </summary>
    [Theory]
    [InlineData(KeyCode.PadA, Canvas.KEY_A, Canvas.KEY_SELECT)]
    [InlineData(KeyCode.PadB, Canvas.KEY_B, Canvas.KEY_B_BACK)]
    [InlineData(KeyCode.PadX, Canvas.KEY_X, 0)]
    [InlineData(KeyCode.PadY, Canvas.KEY_Y, Canvas.KEY_SELECT)]
    [InlineData(KeyCode.PadL, Canvas.KEY_L, Canvas.KEY_SOFT1)]
    [InlineData(KeyCode.PadR, Canvas.KEY_R, Canvas.KEY_SOFT2)]
    [InlineData(KeyCode.PadZL, Canvas.KEY_ZL, Canvas.KEY_SOFT3)]
    [InlineData(KeyCode.PadZR, Canvas.KEY_ZR, Canvas.KEY_SOFT4)]
    [InlineData(KeyCode.PadMinus, Canvas.KEY_MINUS, 0)]
    [InlineData(KeyCode.PadLeft, 0, Canvas.KEY_LEFT)]
    [InlineData(KeyCode.PadStickLUp, Canvas.KEY_LSTICK_UP, Canvas.KEY_UP)]
    [InlineData(KeyCode.PadStickRLeft, Canvas.KEY_RSTICK_LEFT, 0)]
    [InlineData(KeyCode.PadStickRUp, Canvas.KEY_RSTICK_UP, 0)]
    public void AButtonAnswersForItsMaskAndPlaysItsKey(KeyCode button, int mask, int key)
    {
        Send(InputKind.Press, button);
        Assert.Equal(key, canvas.GetKeyState());
        if (mask == 0) return;
        // The order counts, since a tuple is evaluated from left to right: GetKeyPulse leaves the
        // pulse in place, the first CheckKeyPulse uses it up, and the second finds nothing in the
        // same frame.
        Assert.Equal((true, true, true, true, false), (canvas.CheckKeyState(mask), canvas.CheckKeyRepeat(mask), canvas.GetKeyPulse(mask), canvas.CheckKeyPulse(mask), canvas.CheckKeyPulse(mask)));
        Assert.False(canvas.CheckKeyState(mask == Canvas.KEY_A ? Canvas.KEY_B : Canvas.KEY_A));
        program.Frames(1);
        Assert.Equal((true, false, false), (canvas.CheckKeyState(mask), canvas.CheckKeyPulse(mask), canvas.CheckKeyRepeat(mask)));
        program.Frames(9);
        // One frame in Send, one after it and nine more: the repeat answers in the eleventh frame
        // of holding.
        Assert.True(canvas.CheckKeyRepeat(mask));
        Send(InputKind.Release, button);
        Assert.False(canvas.CheckKeyState(mask));
        Send(InputKind.Press, button);
        // The second press comes in the frame right after the release, close enough to count as a
        // double.
        Assert.True(canvas.CheckKeyDouble(mask));
        Assert.Equal(Canvas.InputDevices.Joystick, canvas.GetCurrentInputDevice());
    }

    [Fact]
    public void ConfirmAndBackChangePlacesForQueriesKeysAndPictures()
    {
        canvas.SetJoystickKeyReverse(true);
        Send(InputKind.Press, KeyCode.PadB);
        Assert.Equal((Canvas.KEY_SELECT, true, false), (canvas.GetKeyState(), canvas.CheckKeyState(Canvas.KEY_A), canvas.CheckKeyState(Canvas.KEY_B)));
        Assert.Equal((1, 0), (canvas.GetJoystickKeyOK(), canvas.GetJoystickKeyCancel()));
        canvas.SetJoystickKeyReverse(false);
        // PadB is held all the time, so one frame is enough for the same press to change from
        // confirm to back.
        program.Frames(1);
        Assert.Equal((Canvas.KEY_B_BACK, 0), (canvas.GetKeyState(), canvas.GetJoystickKeyOK()));
    }

    [Fact]
    public void AFormGivesButtonsWorkOfItsOwnAndAShownButtonRestsAMoment()
    {
        form.JoystickXKeycode = KeyCode.UpArrow;
        Send(InputKind.Press, KeyCode.PadX);
        Assert.Equal(Canvas.KEY_UP, canvas.GetKeyState());
        Send(InputKind.Release, KeyCode.PadX);

        // The switch is static, so it is put back in a finally block and cannot reach other tests
        // even when an assertion fails.
        Joystick.AutoDisplayAssign = true;
        try
        {
            program.Frames(10);
            foreach (int button in (int[])[0, 2, 4, -1]) form.SetAutoCancelJoystick(button);
            int silent = 0;
            // Counts the frames in which A has no key, 5 here. X keeps the key that the form gave
            // it, although button 2 was named as well.
            for (; form.JoystickAKeycode == KeyCode.None; silent++) program.Frames(1);
            Assert.Equal((5, KeyCode.UpArrow, KeyCode.Backspace), (silent, form.JoystickXKeycode, form.JoystickBKeycode));
        }
        finally
        {
            Joystick.AutoDisplayAssign = false;
        }
    }

    [Fact]
    public void GuardsSilenceTheControllerUntilItWasLetGo()
    {
        Send(InputKind.Press, KeyCode.PadA);
        canvas.SetInputGuardJoystick();
        // The guard works at once, without a frame in between, for masks and for button indexes
        // alike.
        Assert.False(canvas.CheckKeyState(Canvas.KEY_A));
        Assert.False(canvas.GetJoystickPress(0));
        program.Frames(20);
        // The button has been down all along, so time alone does not lift the guard. The arrow key
        // sent below still gets through, because only the controller is silenced.
        Assert.False(canvas.CheckKeyState(Canvas.KEY_A));
        Assert.False(canvas.CheckKeyState(Canvas.KEY_SELECT));
        Send(InputKind.Press, KeyCode.LeftArrow);
        Assert.True(canvas.CheckKeyState(Canvas.KEY_LEFT));
        Send(InputKind.Release, KeyCode.PadA);
        // PadA stays up for a few frames before it is pressed again, and this new press counts for
        // its mask and its key.
        program.Frames(3);
        Send(InputKind.Press, KeyCode.PadA);
        Assert.True(canvas.CheckKeyState(Canvas.KEY_A));
        Assert.True(canvas.CheckKeyState(Canvas.KEY_SELECT));
        canvas.InvalidJoystick = true;
        // No frame has run since the flag was set and PadA is still down, so the queries look at
        // the flag themselves.
        Assert.False(canvas.CheckKeyState(Canvas.KEY_A));
        Assert.False(canvas.GetJoystickPress(0));
    }

    [Fact]
    public void ForgottenButtonsCountAgainAfterTheyWereLetGo()
    {
        Send(InputKind.Press, KeyCode.PadA);
        canvas.ClearKeyBuffer();
        // Clearing twice must not bring the held button back.
        canvas.ClearKeyBuffer();
        // Twenty frames reach well past the eleventh, in which a held button would otherwise
        // repeat.
        for (int i = 0; i < 20; i++)
        {
            program.Frames(1);
            Assert.False(canvas.CheckKeyState(Canvas.KEY_A), $"{i}");
            Assert.False(canvas.CheckKeyRepeat(Canvas.KEY_A), $"{i}");
            Assert.False(canvas.CheckKeyPulse(Canvas.KEY_A), $"{i}");
        }
        Send(InputKind.Press, KeyCode.PadX);
        // Only the button that was down is forgotten: X, pressed while A is still held, gives its
        // pulse.
        Assert.True(canvas.CheckKeyPulse(Canvas.KEY_X));
        Send(InputKind.Release, KeyCode.PadA);
        Send(InputKind.Press, KeyCode.PadA);
        Assert.True(canvas.CheckKeyPulse(Canvas.KEY_A));
    }

    [Fact]
    public void ButtonsAndSticksByTheirIndex()
    {
        Send(InputKind.Press, KeyCode.PadZR);
        Assert.Equal((true, true, 1, 1f), (canvas.GetJoystickPress(9), canvas.GetJoystickDown(9), canvas.GetJoystickPressCount(9), canvas.GetJoystickAnalog(9, false)));
        program.Frames(2);
        // The press frame counts as 1, so two more frames make 3: holding for 3 is reached, for 4
        // not yet.
        Assert.Equal((false, true, false, 3), (canvas.GetJoystickDown(9), canvas.GetJoystickHoldDown(9, 3), canvas.GetJoystickHoldDown(9, 4), canvas.GetJoystickPressCount(9)));
        Send(InputKind.Release, KeyCode.PadZR);
        Assert.Equal((false, true), (canvas.GetJoystickPress(9), canvas.GetJoystickUp(9)));
        program.Frames(1);
        Assert.False(canvas.GetJoystickUp(9));
        // An index outside the buttons, -1 or 24, answers false and does not throw.
        Assert.False(canvas.GetJoystickPress(-1));
        Assert.False(canvas.GetJoystickPress(24));

        Send(InputKind.Stick, KeyCode.PadStickR, x: 0.05f, y: -0.8f);
        // Indexes 21 and 23 are opposite directions of one axis, so y = -0.8 reads as 0.8 and
        // -0.8. With true as the second argument the slight 0.05 becomes 0, while 0.8 passes
        // unchanged.
        Assert.Equal((0.8f, -0.8f, 0.05f, 0f), (canvas.GetJoystickAnalog(21, true), canvas.GetJoystickAnalog(23, true), canvas.GetJoystickAnalog(22, false), canvas.GetJoystickAnalog(22, true)));
        Assert.Equal((true, false), (canvas.GetJoystickAnalogPress(21, true), canvas.GetJoystickAnalogPress(23, true)));
        // Only the right stick has moved so far, and this asks for the left one.
        Assert.Null(canvas.GetJoystickPointer(true));
        Send(InputKind.Stick, KeyCode.PadStickL, x: 0.3f, y: 0.4f);
        // The third number is the length of the deflection: the root of 0.09 + 0.16 is 0.5.
        Assert.Equal([0.3f, 0.4f, 0.5f], canvas.GetJoystickPointer(true)!);
    }

    [Fact]
    public void TheCursorTouchesAndALostControllerCancelsItsTouch()
    {
        var told = new List<string>();
        // The area is larger than the screen, so the cursor is over it wherever it goes.
        var screen = new TouchScreen(new TestSurface()) { Areas = surface => surface.Add('a', 0, 0, 5000, 5000) };
        canvas.SetSurfaceManager(screen);
        program.Updating = () =>
        {
            // Keys are decided first, so the touch screen sees this frame's cursor and buttons.
            canvas.DecideKeyState();
            told.Add(screen.Update());
        };
        Send(InputKind.Press, KeyCode.PadPlus);
        Assert.True(canvas.IsScreenCursor());
        Assert.True(canvas.IsPointingDevice());
        Assert.IsType<ControllerForm>(forms.GetTopForm());
        canvas.SetScreenCursor(0, 100000);
        // The cursor is kept 8 pixels inside the edges: x = 0 becomes 8, and the far too large y
        // ends at the height less 8.
        Assert.Equal([8f, canvas.GetHeight() - 8], canvas.GetScreenCursor()!);

        Send(InputKind.Press, KeyCode.PadA);
        // While the cursor is shown, A touches and the direction moves it, here from 8 to 12, and
        // neither plays a key.
        Assert.Equal(0, canvas.GetKeyState());
        Send(InputKind.Press, KeyCode.PadRight);
        Assert.Equal((0, 12), (canvas.GetKeyState(), canvas.GetScreenCursor()![0]));
        Send(InputKind.PlugOut);
        program.Frames(2);
        // One entry for each of the six frames. PadPlus touches nothing, A goes down, the move
        // drags by 4, and unplugging ends the touch with LEAVE and LOST, without a click. The last
        // two frames are silent.
        Assert.Equal("|a.ENTER a.ON a.DOWN|a.DRAG(4,0) a.ON|a.LEAVE a.LOST||", string.Join('|', told));
    }

    [Fact]
    public void AButtonClicksItsTouchAreaOnce()
    {
        var clicked = new List<int>();
        var screen = new TouchScreen(new TestSurface())
        {
            Areas = surface => surface.Add('a', 0, 0, 10, 10, TouchOption.Create().Button(Joystick.Buttons.Y, 0, 0, 0, 100).OnTouchEvent(e => clicked.Add(e.type))),
        };
        program.Updating = () =>
        {
            canvas.DecideKeyState();
            screen.Update();
        };
        program.Frames(1);
        Send(InputKind.Press, KeyCode.PadA);
        // The area belongs to button Y, so A does not click it.
        Assert.Empty(clicked);
        Send(InputKind.Press, KeyCode.PadY);
        // Y stays down for three more frames and still gives a single click.
        program.Frames(3);
        Assert.Equal([TouchEvent.TYPE_CLICK], clicked);
    }

    [Fact]
    public void ADevelopersOwnButtonsAreReadPastDamagedLines()
    {
        string file = Path.Combine(program.Machine.DataFolder, "pad.ini");
        // Spaces around the equals sign are allowed, and lines without a usable number do not stop
        // the loading: Num5 from the first line still answers to PadPlus below.
        File.WriteAllLines(file, ["Num5 = 11", "Up=2=x", "A=0", "Left=button", "nonsense", "Right=", "other=3"]);
        var pad = Canvas.EditorPad.Load(file);
        Send(InputKind.Press, KeyCode.PadPlus);
        Assert.True(pad.Holds(KeyCode.Keypad5));
        Send(InputKind.Press, KeyCode.PadB);
        Assert.Equal([KeyCode.UpArrow], new[] { KeyCode.UpArrow, KeyCode.LeftArrow, KeyCode.RightArrow, KeyCode.KeypadEnter }.Where(pad.Holds));
    }

    /// <summary>What is transparent has no say, and stays.</summary>
    [Theory]
    [InlineData(0xFFFFFFFF, 0xFF000000)]
    [InlineData(0x80F0E8F0, 0x800F170F)]
    [InlineData(0xFFFFFFE0, 0xFFFFFFE0)]
    public void AWhitePictureOfAButtonTurnsDark(uint color, uint shown)
    {
        var picture = Image.CreateImage(2, 1, Image.Format.ARGB32);
        picture.SetARGBPixel(0, 0, (int)color);
        // Changes the picture in place. Each colour channel of a whitish pixel is taken from 255,
        // so F0 becomes 0F and E8 becomes 17, while the alpha of 80 stays. FFFFE0 is left alone
        // although two of its channels are full.
        SteamInputManager.Button.CreateVisibility(picture);
        Assert.Equal(((int)shown, 0), (picture.GetARGBPixel(0, 0), picture.GetARGBPixel(1, 0)));
    }
}
