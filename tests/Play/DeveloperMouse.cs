namespace Brenquist.Play;

/// <summary>What developers see and do with the mouse: touch areas, painted rectangles, the frame of a phone.</summary>
static class DeveloperMouse
{
    static readonly Dictionary<string, string> words = new() { ["DEVCMD_PAINTMODE"] = "on", ["BEZEL"] = "on" };

    public static int Mouse() => Driver.Run(new()
    {
        Title = "Brenquist", Clock = new StepClock(), Locale = "ja-JP", Width = 1280, Height = 720, Developer = words,
    }, _ => new Main(), play =>
    {
        play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
        GameScenario.EnterStore(play);
        play.Frames(20);
        play.Picture("developer-bezel");
        play.Do(() => GameTools.Current!.visibleTouchRange_ = true);
        play.Do(() => play.Machine.Input.Send(InputKind.Move, x: 800, y: 300));
        play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.MouseLeft));
        play.Frames(5);
        play.Picture("developer-touch-ranges");
        play.Do(() => play.Machine.Input.Send(InputKind.Release, KeyCode.MouseLeft));
        play.Do(() => GameTools.Current!.visibleTouchRange_ = false);
        play.Frames(5);
        play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.LeftShift));
        play.Drag(500, 200, 800, 400);
        play.Drag(300, 500, 420, 560);
        play.Frames(2);
        play.Picture("developer-paint");
        play.Check.Same("painted rectangles", 2, play.Read(() => IApplication.instance_.Tools!.PaintTool.Rects.Count()));
        play.Do(() => play.Machine.Input.Send(InputKind.Release, KeyCode.LeftShift));
        play.Click(5, 360);
        play.Frames(5);
        play.Picture("developer-bezel-right");
        play.Click(1275, 360);
        DragTool(play);
    });

    /// <summary>Arrows around the cursor, then bars at the edge that it is carried to.</summary>
    static void DragTool(Driver play)
    {
        const int x = 840, y = 450;
        play.Do(TourScenario.OpenEverything);
        foreach (string text in (string[])["メニュー", "建築", "店舗", "ベンチ", "ベンチ"])
        {
            play.Click(text);
            play.Frames(8);
        }
        play.Click(x, y);
        play.Frames(5);
        play.Do(() => play.Machine.Input.Send(InputKind.Press, KeyCode.MouseLeft));
        play.Frames(2);
        play.Do(() => play.Machine.Input.Send(InputKind.Move, x: x + 40, y: y));
        play.Frames(5);
        play.Picture("developer-drag");
        play.Do(() => play.Machine.Input.Send(InputKind.Move, x: 1250, y: y));
        play.Frames(8);
        play.Picture("developer-drag-edge");
        play.Do(() => play.Machine.Input.Send(InputKind.Release, KeyCode.MouseLeft));
        play.Frames(2);
    }
}
