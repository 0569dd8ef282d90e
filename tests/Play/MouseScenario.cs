namespace Brenquist.Play;

/// <summary>A shop chosen, built, looked at and torn down with nothing but the mouse.</summary>
static class MouseScenario
{
    /// <summary>A free place on the second floor of the first store.</summary>
    const int X = 840, Y = 450;

    public static int Build() => Driver.Run(new() { Title = "Brenquist", Clock = new StepClock(), Locale = "ja-JP" }, _ => new Main(), play =>
    {
        play.Where = () => FormManagerBase.instance_?.GetTopForm()?.ToString() ?? "nowhere";
        GameScenario.EnterStore(play);
        play.Do(TourScenario.OpenEverything);
        int shops = Shops(play);

        play.Click("メニュー");
        play.Frames(5);
        play.Click("建築");
        play.Frames(8);
        play.Click("店舗");
        play.Frames(3);
        play.Click("ベンチ");
        play.Frames(3);
        play.Picture("mouse-list");
        play.Click("ベンチ");
        play.Frames(5);
        play.Picture("mouse-tool");
        Place(play);
        play.Check.Same("shops", shops + 1, Shops(play));
        play.Picture("mouse-built");
        play.Click("戻る");
        play.Frames(3);

        play.Click("メニュー");
        play.Frames(5);
        play.Click("建築");
        play.Frames(8);
        play.Click("撤去");
        play.Frames(3);
        play.Click("撤去");
        play.Frames(20);    // the cursor is there already: a click too many on the list doesn't count
        Place(play);
        play.Picture("mouse-demolished");
        play.Check.Same("shops afterwards", shops, Shops(play));
    });

    static int Shops(Driver play) => play.Read(() => PlayerData.GetInstance().tenantData_v.Count);

    /// <summary>The first click shows what would happen, the second does it.</summary>
    static void Place(Driver play)
    {
        for (int i = 0; i < 2; i++)
        {
            play.Click(X, Y);
            play.Frames(4);
        }
    }
}
