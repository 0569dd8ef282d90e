namespace Brenquist.Play;

/// <summary>The developers' keys in each of the pad's modes.</summary>
static class DeveloperPad
{
    public static void Try(Driver play)
    {
        play.Picture("developer-pad-wide");
        play.Window(InputKind.Resize, 480, 900);
        play.Frames(10);
        play.Picture("developer-pad-page1");
        play.Click("1 / 2");
        play.Frames(10);
        play.Picture("developer-pad-page2");
        play.Click("pause");
        play.Frames(3);
        play.Check.True("the store stands", play.Read(() => FormManagerBase.instance_.IsPause()));
        play.Click("play");
        play.Frames(3);
        play.Check.True("the store runs again", play.Read(() => !FormManagerBase.instance_.IsPause()));
        play.Click("captcha");
        play.Frames(3);
        play.Until(() => !FormManagerBase.instance_.IsCapturing());
        play.Check.Same("pictures for the shops", 4, play.Read(() => Directory.GetFiles(play.Machine.PicturesFolder).Length));
        play.Frames(3);
        play.Click("2 / 2");
        play.Frames(3);
        play.Click("layout");
        play.Frames(10);
        play.Picture("developer-layout");
        play.Check.Same("units of the view in layout mode", 280, play.Read(() => SurfaceManager.view_.GetGameHeight()));
        play.Click("layout");
        play.Click("hide");
        play.Frames(10);
        play.Picture("developer-pad-hidden");
        play.Click(240, 890);
        play.Frames(3);
        play.Check.True("the keys are back", play.Read(() => GameTools.Current is { hide_: false }));
        Choose(play, GamePad.MODE_FULL);
        play.Frames(10);
        play.Picture("developer-pad-full");
        Choose(play, GamePad.MODE_PLAIN);
        play.Window(InputKind.Resize, 800, 720);
        play.Frames(10);
        play.Picture("developer-pad-low");
        play.Window(InputKind.Resize, 1280, 720);
        play.Frames(3);
    }

    static void Choose(Driver play, int mode) => play.Do(() => AppData.GetInstance().sysSave_.ints![AppData.SYSSAVEI_PADMODE] = mode);
}
