namespace Brenquist.Framework.Tests.host;

/// <summary>Hints that a player sees once, over two runs of a program.</summary>
public sealed class OnceButtonTests : IDisposable
{
    const string Stored = "@ONCE_BUTTONS2";

    public OnceButtonTests() => Joystick.AutoDisplayAssign = true;    // so that the form notices each picture
    public void Dispose() => Joystick.AutoDisplayAssign = false;

    [Fact]
    public void AHintShowsOnceAndNeverAgainInALaterRun()
    {
        string stored = Run("", (show, next) =>
        {
            Assert.Equal("0,FormBase_start,1", show("start", true));
            Assert.Equal("0,FormBase_start,1", show("start", true));    // in the same frame still
            next();
            Assert.Equal("0,FormBase_start,0", show("start", false));
        });
        Run($"{stored}\nx,y\n1,FormBase_other,yes\n\n", (show, next) =>
        {
            Assert.Equal($"{stored}\nx,y\n1,FormBase_other,yes\n\n", show("start", false));
            Assert.Equal("0,FormBase_start,0\n0,FormBase_other,1", show("other", true));    // the damaged lines are gone
        });
    }

    static string Run(string stored, Action<Func<string, bool, string>, Action> play)
    {
        using var program = new Program().Begin();
        var forms = FormManagerBase.instance_ = new();
        var form = new FormBase();
        forms.Push(form);
        form.SetProcessMode(FormManagerBase.MODE_PREUPDATE);
        program.Frames(10);    // no picture was shown lately
        PlayerPrefs.SetString(Stored, stored);
        Canvas.GetInstance().lastInputDevice_ = Canvas.InputDevices.Joystick;
        var screen = new Graphics(new DrawList(), 100, 100);
        play(
            (key, drawn) =>
            {
                Joystick.ShowOnceButton(screen, Joystick.Buttons.A, 0, 0, key, 100);
                Assert.Equal(drawn, form.JoystickAKeycode == KeyCode.None);
                return PlayerPrefs.GetString(Stored)!;
            },
            () =>
            {
                program.Frames(5);
                Joystick.UpdateOnceButtons();
            });
        return PlayerPrefs.GetString(Stored)!;
    }
}
