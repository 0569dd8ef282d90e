namespace Brenquist.Game.Tests.screen;

public sealed class NoticeTests : IDisposable
{
    readonly PlayedStore store = new();

    public void Dispose() => store.Dispose();

    /// <summary>Three seconds, also when the store lives twice as fast.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ANoticeStandsLongEnoughToBeRead(int speed)
    {
        var data = store.Program.Data;
        data.save_.ints[AppData.SAVEI_GAME_SPEED] = speed;
        data.ClearPopupMessages();
        PlayerData.Notice("A");
        int pictures = 0;
        for (; data.popupMessages_.Exists(notice => notice.Text == "A") && pictures < 100; pictures++) store.Play(1);
        Assert.InRange(pictures, 59, 62);
    }

    /// <summary>Whoever applies while nobody can be hired yet waits quietly for the menu of clerks.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(PlayerData.GAME_OPEN_CLERK, true)]
    public void ApplicantsAreAnnouncedOnceTheyCanBeHired(int menus, bool announced)
    {
        var data = store.Program.Data;
        data.ClearPopupMessages();
        (store.Player.flg_game, store.Player.depart_lv) = (menus, 1);
        store.Player.BeginLevel();
        Assert.Contains(data.clerk, clerk => clerk.appear_lv_ == 1 && store.Player.clerk_find[clerk.id_]);
        Assert.Equal(announced, data.popupMessages_.Exists(notice => notice.Text == "雇える店員の候補が増えました"));
    }
}
