using ruvod.vavoz.ad;

namespace Brenquist.Framework.Tests.platform;

public sealed class AdTests : IDisposable
{
    readonly host.Program program = new host.Program().Begin();
    readonly Ad ad = new();

    public AdTests() => AdMobPlugin.Loader = _ => ad;

    public void Dispose()
    {
        AdMobPlugin.Loader = _ => null;
        program.Dispose();
    }

    sealed class Ad : IInterstitial
    {
        /// <summary>
        /// Volatile because the test's thread and the viewer's task both use these fields without a
        /// lock.
        /// </summary>
        public volatile InterstitialAd.State Now = InterstitialAd.State.Load;
        public volatile bool Shown;
        int IInterstitial.State => (int)Now;

        public void Show() => (Shown, Now) = (true, InterstitialAd.State.Show);
    }

    string Texts() => string.Join('|', program.Machine.Shown.Describe().Select(drawn => drawn.Text).OfType<string>());

    [Fact]
    public async Task AnAdIsFetchedCountedDownShownAndClosed()
    {
        program.Drawing = () =>
        {
            var canvas = Canvas.GetInstance();
            InterstitialAd.DrawLoading(canvas.BeginPaint()!);
            canvas.EndPaint();
        };
        var holder = new InterstitialAd();
        holder.SetAdUnitId("@ja one @en two");
        // Load and Show wait for the ad, so they run on a task while this thread lets the frames
        // go by.
        var viewer = Task.Run(() =>
        {
            bool loaded = holder.Load();
            holder.Show();
            return loaded;
        });
        program.Until(() => Texts().StartsWith("広告読み込み中"));
        ad.Now = InterstitialAd.State.Loaded;
        program.Until(() => Texts() == "広告まで 2秒");
        Assert.False(ad.Shown);
        program.Until(() => ad.Shown);
        // The ad is on screen, but Show returns only after it has been closed.
        Assert.False(viewer.IsCompleted);
        ad.Now = InterstitialAd.State.Close;
        program.Until(() => viewer.IsCompleted);
        // One more frame is drawn so that the texts are those after the closing.
        program.Frames(1);
        Assert.Equal((true, ""), (await viewer, Texts()));
    }

    [Fact]
    public void AnAdThatNeverCameIsNotShown()
    {
        ad.Now = InterstitialAd.State.Error;
        var holder = new InterstitialAd();
        // Without a unit there is nothing to load, which is an error of the caller. An ad that
        // fails to come only gives false, and Show then does nothing.
        Assert.Throws<ArgumentException>(() => holder.Load());
        holder.SetAdUnitId("one");
        Assert.False(holder.Load());
        holder.Show();
        Assert.False(ad.Shown);
    }

    [Fact]
    public void TheBannerFollowsTheSettings()
    {
        var canvas = Canvas.GetInstance();
        var made = new List<string>();
        AdMobPlugin.BannerMaker = unit =>
        {
            made.Add(unit);
            return made.Count == 1 ? null : new object();    // the first attempt fails
        };
        var before = (Config.VAVOZ_EDITOR, Config.ADMOB_ENABLE, Config.AD_UNIT_ID);
        try
        {
            (Config.VAVOZ_EDITOR, Config.ADMOB_ENABLE, Config.AD_UNIT_ID) = (false, true, "@ja one @en two");
            // The result tells whether something was done: the first call tries and fails, the
            // second makes the banner, the third finds it in place. Hence two units were asked
            // for.
            Assert.Equal((true, true, false), (canvas.UpdateAdMobView(), canvas.UpdateAdMobView(), canvas.UpdateAdMobView()));
            Assert.Equal(["one", "one"], made);
            program.Machine.Input.Send(InputKind.Resize, x: 480, y: 800);
            program.Frames(1);
            Assert.True(canvas.UpdateAdMobView());    // it was laid out for another height
            Config.ADMOB_ENABLE = false;
            // Switching off removes the banner in the first call, and the second has nothing left
            // to do.
            Assert.Equal((true, false, null), (canvas.UpdateAdMobView(), canvas.UpdateAdMobView(), canvas.GetAdMobView()));
        }
        finally
        {
            // Maker, stored height and settings are static and would otherwise reach the next
            // test.
            AdMobPlugin.BannerMaker = _ => null;
            RuvodPlugin.SetParam("ADMOB_SCREEN_HEIGHT", "");
            (Config.VAVOZ_EDITOR, Config.ADMOB_ENABLE, Config.AD_UNIT_ID) = before;
        }
    }
}
