using Brenquist.Game.Tests.screen;

namespace Brenquist.Game.Tests.shell;

/// <summary>Settings that any screen takes from its touch areas.</summary>
public sealed class SettingsTests : IDisposable
{
    readonly PageWindow window = new();
    readonly MyFormBase form = new(AppData.FORMID_GAME);

    public SettingsTests()
    {
        AppData.instance_!.save_ = new() { ints = new int[AppData.SAVEI_END] };
        FormManager.GetInstance().Push(form);
        window.Frames(2);
    }

    public void Dispose() => window.Dispose();

    [Theory]
    [InlineData(GameView.VALUE_QUALITY)]
    [InlineData(GameView.VALUE_GAMESPEED)]
    [InlineData(GameView.VALUE_CURRENCY)]
    [InlineData(GameView.VALUE_ORIENTATION)]
    public void SettingsAreKept(int kind)
    {
        form.SetTouchValue(kind, 1);
        Assert.Equal(1, form.GetTouchValue(kind + 5, 0));
        Assert.Equal(0, form.GetTouchValue(GameView.VALUE_PAGE, 0));
    }

    [Fact]
    public void VolumeChangesAtOnce()
    {
        var player = SoundPlayer.GetInstance();
        form.SetTouchValue(GameView.VALUE_BGM_VOLUME, 3);
        Assert.Equal((153, false), (player.GetVolume(SoundPlayer.TYPE_BGM), player.IsMute(SoundPlayer.TYPE_BGM)));
        form.SetTouchValue(GameView.VALUE_BGM_VOLUME, 0);
        Assert.True(player.IsMute(SoundPlayer.TYPE_BGM));
        form.SetTouchValue(GameView.VALUE_BGM_VOLUME, 5);
        Assert.Equal((255, false), (player.GetVolume(SoundPlayer.TYPE_BGM), player.IsMute(SoundPlayer.TYPE_BGM)));
    }

    [Fact]
    public void AnotherCurrencyIsShownAtOnce()
    {
        form.SetTouchValue(GameView.VALUE_CURRENCY, 1);
        Assert.Equal("$123,400", MyFormBase.YEN("万円", 1234));
    }
}
