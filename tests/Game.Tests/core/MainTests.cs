namespace Brenquist.Game.Tests.core;

public sealed class MainTests : IDisposable
{
    readonly GameProgram game = new();

    public void Dispose() => game.Dispose();

    sealed class BrokenScreen : FormBase
    {
        public override bool Update() => throw new InvalidOperationException("broken");
        public override string ToString() => "BrokenScreen";
    }

    /// <summary>The player hears of it, the settings keep what happened, and the program ends.</summary>
    [Fact]
    public void AnErrorInAScreenEndsTheProgram()
    {
        game.Data.save_ = new();
        game.Data.sysSave_.strs[AppData.SYSSAVES_ERROR] = new('x', 2000);
        FormManager.GetInstance().Push(new BrokenScreen());
        for (int i = 0; i < 5; i++) game.Machine.Step();
        var asked = Assert.Single(game.Asked);
        Assert.Equal(("ｴﾗｰ", "エラーが発生しました。"), (asked.Title, asked.Text));
        Assert.True(IApplication.GetCurrentApp().IsTermination());
        Assert.True(game.Data.LoadSystem());
        string kept = game.Data.sysSave_.strs[AppData.SYSSAVES_ERROR];
        Assert.Equal(1024, kept.Length);
        Assert.EndsWith("BrokenScreen\n", kept);
    }

    [Fact]
    public void MusicComesBackAfterAJingle()
    {
        var player = SoundPlayer.GetInstance();
        game.Data.SetBgmVolume();
        Main.SetJingle(new SoundBase(null, SoundPlayer.TYPE_SE, SoundPlayer.LOOP_NONE), 20);
        game.Frames(20);
        Assert.Equal(0, player.GetVolume(SoundPlayer.TYPE_BGM));
        game.Frames(1);
        Assert.Equal(255, player.GetVolume(SoundPlayer.TYPE_BGM));
    }
}
