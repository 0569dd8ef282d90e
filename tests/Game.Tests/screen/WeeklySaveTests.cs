namespace Brenquist.Game.Tests.screen;

public class WeeklySaveTests
{
    [Fact]
    public void A_disk_that_refuses_the_weekly_save_does_not_end_the_game()
    {
        var folder = Directory.CreateTempSubdirectory("brenquist");
        using var store = new PlayedStore(folder);
        folder.Delete(recursive: true);
        File.WriteAllText(folder.FullName, "");
        try
        {
            (store.Clock[AppData.SAVEI_WEEK], store.Clock[AppData.SAVEI_TIME]) = (1, 10_800 - 2 * AppData.FRAME_TIME);
            store.Play(5);
            Assert.Equal(2, store.Clock[AppData.SAVEI_WEEK]);
            Assert.Contains(store.Program.Data.popupMessages_, notice => notice.Text == "セーブに失敗しました");
        }
        finally
        {
            File.Delete(folder.FullName);
        }
    }
}
