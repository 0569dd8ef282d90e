namespace Brenquist.Game.Tests.screen;

public class WeeklySaveTests
{
    [Fact]
    public void ADiskThatRefusesTheWeeklySaveDoesNotEndTheGame()
    {
        using var store = new PlayedStore();
        store.Program.WithoutDisk(() =>
        {
            (store.Clock[AppData.SAVEI_WEEK], store.Clock[AppData.SAVEI_TIME]) = (1, 10_800 - 2 * AppData.FRAME_TIME);
            store.Play(5);
        });
        Assert.Equal(2, store.Clock[AppData.SAVEI_WEEK]);
        Assert.Contains(store.Program.Data.popupMessages_, notice => notice.Text == "セーブに失敗しました");
    }

    /// <summary>In the middle of a talk something may be half done: then the last week counts.</summary>
    [Theory]
    [InlineData(SubForm.TYPE_SYSTEM_MENU, 777)]
    [InlineData(SubForm.TYPE_TALK, 500)]
    public void WhoLeavesKeepsWhatHeHasBuiltSince(int page, long money)
    {
        using var store = new PlayedStore();
        store.Money = 500;
        store.Program.Data.SaveGame(true);
        store.Money = 777;
        store.Screen.Push(page == SubForm.TYPE_TALK ? SubForm.MakeTalkForm(-1, "A", "") : new SubForm(page));
        store.Program.Frames(1);
        FormManager.GetInstance().Terminate();
        store.Program.Data.LoadGame(0, true);
        Assert.Equal(money, store.Money);
    }
}
