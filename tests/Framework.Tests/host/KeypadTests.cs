namespace Brenquist.Framework.Tests.host;

/// <summary>Key sequences, and what a keypad answers after them.</summary>
public sealed class KeypadTests
{
    const int Key = Canvas.KEY_LEFT, Other = Canvas.KEY_UP;

    /// <summary>Each letter is one latch: K with the key held, O with another, B with both, a point with none.</summary>
    static Keypad Play(string latches)
    {
        var keypad = new Keypad();
        foreach (char held in latches)
        {
            keypad.keyStateWork_ = held switch { 'K' => Key, 'O' => Other, 'B' => Key | Other, _ => 0 };
            keypad.DecideKeyState();
        }
        return keypad;
    }

    [Theory]
    [InlineData("K", true)]
    [InlineData("KKKKKKKKKK", false)]
    [InlineData("KKKKKKKKKKK", true)]
    [InlineData("KKKKKKKKKKKK", true)]
    [InlineData("KKKKKBKKKKK", false)]
    [InlineData("K.", false)]
    [InlineData("K.K", true)]
    [InlineData("KK", false)]
    [InlineData("KK", true, 1)]
    public void Repeat(string latches, bool expected, int interval = 10) =>
        Assert.Equal(expected, Play(latches).CheckKeyRepeat(Key, interval));

    [Theory]
    [InlineData("K.K", true)]
    [InlineData("K....K", true)]
    [InlineData("K.....K", false)]
    [InlineData("KO.K", false)]
    [InlineData("KOK", true)]
    [InlineData("K.KK", false)]
    [InlineData("K.", false)]
    public void DoublePress(string latches, bool expected) =>
        Assert.Equal(expected, Play(latches).CheckKeyDouble(Key, 4));

    [Fact]
    public void Pulse()
    {
        var keypad = Play(".B");
        Assert.True(keypad.GetKeyPulse(Key));
        Assert.True(keypad.CheckKeyPulse(Key));
        Assert.False(keypad.CheckKeyPulse(Key));
        Assert.True(keypad.CheckKeyPulse(Other));
        Assert.True(keypad.CheckKeyState(Key));

        keypad.DecideKeyState();
        Assert.False(keypad.GetKeyPulse(Key));

        keypad.keyBackWork_ = true;
        keypad.DecideKeyState();
        Assert.True(keypad.GetKeyPulse(Canvas.KEY_BACK));
        Assert.False(keypad.CheckKeyPulse(Canvas.KEY_BACK));
    }

    [Fact]
    public void ClearingForgetsAllKeys()
    {
        var keypad = Play("KKKKKKKKKKKK");
        keypad.ClearKeyBuffer();
        Assert.Equal((0, 0), (keypad.GetKeyState(), keypad.GetKeypadState()));
        keypad.keyStateWork_ = Key;
        keypad.DecideKeyState();
        keypad.DecideKeyState();
        Assert.False(keypad.CheckKeyRepeat(Key, 10));
    }
}
