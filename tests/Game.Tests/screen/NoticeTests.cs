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
}
