namespace Brenquist.Game.Tests.menus;

/// <summary>The menus and the pages behind the system menu, worked with the player's keys.</summary>
public sealed class MenuTests : PlayedPages
{
    AppData Data => store.Program.Data;
    int[] Settings => Data.sysSave_.ints;

    void OpenMainMenu()
    {
        store.Screen.menu_.select_ = 0;
        store.Screen.Push(store.Screen.menu_);
        store.Program.Frames(4);
    }

    static int[] Entries => ((MenuPage)Top!.Page).menus_;

    void OpenAllEntries()
    {
        store.Player.flg_game = -1;
        EverythingIsExplained();
    }

    /// <summary>By what they are, not by where they stand: menus may get new entries.</summary>
    void Choose(params int[] entries)
    {
        foreach (int entry in entries)
        {
            int place = Array.IndexOf(Entries, entry);
            Assert.InRange(place, 0, Entries.Length);
            Press(new string('d', (place - Top!.select_ + Entries.Length) % Entries.Length) + "s");
        }
    }

    [Fact]
    public void MenusGrowWithTheGame()
    {
        (int Opened, int Entry)[] later =
            [(PlayerData.GAME_OPEN_BUYTENANT, SubForm.MENU_BUYTENANT), (PlayerData.GAME_OPEN_CLERK, SubForm.MENU_CLERK), (PlayerData.GAME_OPEN_SALE, SubForm.MENU_SALE)];
        store.Player.flg_game = 0;
        OpenMainMenu();
        Assert.DoesNotContain(SubForm.MENU_AREA, Entries);
        Choose(SubForm.MENU_ACTION);
        int[] first = Entries;
        Press("l2");
        Assert.Equal(Closed, TopType);

        OpenAllEntries();
        OpenMainMenu();
        Assert.Contains(SubForm.MENU_AREA, Entries);
        Press("2");
        foreach (var (opened, entry) in later)
        {
            store.Player.flg_game = opened;
            Open(SubForm.TYPE_ACTION_MENU);
            Assert.Equal([entry], Entries.Except(first));
            Press("2");
        }
    }

    [Theory]
    [InlineData(SubForm.TYPE_BUILD, SubForm.MENU_BUILD)]
    [InlineData(SubForm.TYPE_AREA_TOP2, SubForm.MENU_AREA)]
    [InlineData(SubForm.TYPE_SKILL_BUY_TENANT, SubForm.MENU_ACTION, SubForm.MENU_BUYTENANT)]
    [InlineData(SubForm.TYPE_CLERK_MANAGER, SubForm.MENU_ACTION, SubForm.MENU_CLERK)]
    [InlineData(SubForm.TYPE_ADVERTISE, SubForm.MENU_ACTION, SubForm.MENU_ADVERTISE)]
    [InlineData(SubForm.TYPE_DEPART_INFO, SubForm.MENU_INFO, SubForm.MENU_DEPART)]
    [InlineData(SubForm.TYPE_TENANT_ALL, SubForm.MENU_INFO, SubForm.MENU_STORE)]
    [InlineData(SubForm.TYPE_CUSTOMER_LIST, SubForm.MENU_INFO, SubForm.MENU_CUSTOMER)]
    [InlineData(SubForm.TYPE_TENANT_INCOME, SubForm.MENU_INFO, SubForm.MENU_INCOME)]
    [InlineData(SubForm.TYPE_SPFLOOR_DICTIONARY, SubForm.MENU_INFO, SubForm.MENU_DICTONARY)]
    [InlineData(SubForm.TYPE_CONFIG, SubForm.MENU_SYSTEM, SubForm.MENU_CONFIG)]
    [InlineData(SubForm.TYPE_MANUAL, SubForm.MENU_SYSTEM, SubForm.MENU_TUTORIAL)]
    public void ACommandOpensItsPageOverTheStore(int page, params int[] entries)
    {
        OpenAllEntries();
        OpenMainMenu();
        Choose(entries);
        CloseTalks();
        Assert.Equal(page, TopType);
        Press("2");
        Assert.Equal(Closed, TopType);    // the menus are gone
    }

    [Fact]
    public void ASubmenuStandsBesideItsRow()
    {
        OpenAllEntries();
        OpenMainMenu();
        var menu = Top!;
        Press("dds");
        store.Program.Frames(3);
        Assert.Equal(Y(menu, "行動"), Y(Top!, "ランクアップ"), 2.5f);    // a long name is smaller

        float Y(SubForm page, string text) => store.Program.Draw(page.Draw).First(drawn => drawn.Text == text).Y;
    }

    [Fact]
    public void ASaleBeginsOnTheMap()
    {
        OpenAllEntries();
        store.Player.flg_eventAct = ~PlayerData.EVENT_ACT_INIT_SALE;
        store.Player.flg_newMark = PlayerData.NEWMARK_SALE;
        OpenMainMenu();
        Choose(SubForm.MENU_ACTION, SubForm.MENU_SALE);
        Assert.Equal((SubForm.TYPE_TALK, 0), (TopType, store.Player.flg_newMark));
        CloseTalks();
        Assert.Equal((Closed, TestForm.STATE_SALE), (TopType, TestForm.state_));
    }

    [Theory]
    [InlineData(5, true, SubForm.TYPE_TALK)]
    [InlineData(2, false, SubForm.TYPE_TALK)]
    [InlineData(2, true, SubForm.TYPE_MONTH_RANKUP)]
    public void ApplyingForALevel(int level, bool open, int page)
    {
        (store.Player.depart_lv, store.Player.flg_nextRankWatch) = (level, open);
        OpenAllEntries();
        OpenMainMenu();
        Choose(SubForm.MENU_ACTION, SubForm.MENU_RANKUP);
        Assert.Equal(page, TopType);
    }

    [Fact]
    public void OnlyAYesEndsTheGame()
    {
        OpenMainMenu();
        Choose(SubForm.MENU_SYSTEM, SubForm.MENU_EXIT);
        Press("s");
        Assert.Equal(SubForm.TYPE_SYSTEM_MENU, TopType);
        Press("slss");
        Assert.Equal(Closed, TopType);
        Assert.DoesNotContain(store.Screen, Enumerable.Range(0, FormManager.GetInstance().GetFormsNum()).Select(FormManager.GetInstance().GetForm));
    }

    /// <summary>Continue, new game, delete. The last two ask first, and a no leads back.</summary>
    [Theory]
    [InlineData("s", 0)]
    [InlineData("rldsls", 1)]
    [InlineData("usssls", 2)]
    [InlineData("dss2", -1)]
    public void TheMenuOfASavedGame(string keys, int answer)
    {
        Open(SubForm.TYPE_SAVE_MENU);
        var menu = Top!;
        Press(keys);
        Assert.Equal((Closed, answer), (TopType, menu.result_));
    }

    /// <summary>Rows: quality, speed, music, effects, currency, layout.</summary>
    [Fact]
    public void SettingsChangeAtOnceAndAreKept()
    {
        Settings[AppData.SYSSAVEI_OPEN_HIGHSPEED] = 0;
        Open(SubForm.TYPE_CONFIG);
        Press("r");
        Assert.Equal(0, store.Clock[AppData.SAVEI_QUALITY]);
        Press("drl");
        Assert.Equal(0, store.Clock[AppData.SAVEI_GAME_SPEED]);    // not before the end of the first game
        Settings[AppData.SYSSAVEI_OPEN_HIGHSPEED] = 1;
        Press("l" + "dl" + "dr" + "dr" + "dr");
        Assert.Equal(1, store.Clock[AppData.SAVEI_GAME_SPEED]);
        Assert.Equal((4 * AppData.VolumePerLevel, 0), (SoundPlayer.GetInstance().GetVolume(SoundPlayer.TYPE_BGM), SoundPlayer.GetInstance().GetVolume(SoundPlayer.TYPE_SE)));
        Press("2");
        Assert.Equal(Closed, TopType);

        Data.InitSystemSaveData();
        Assert.True(Data.LoadSystem());
        Assert.Equal((4, 0, 1), (Settings[AppData.SYSSAVEI_BGM_LEVEL], Settings[AppData.SYSSAVEI_SE_LEVEL], Settings[AppData.SYSSAVEI_CURRENCY]));
        Assert.NotEqual(-1, Settings[AppData.SYSSAVEI_SCREEN_ORIENTATION]);
    }

    [Fact]
    public void BothSavesOfASlotAreWritten()
    {
        Open(SubForm.TYPE_SAVE);
        store.Program.Frames(2);
        Press("s");
        Assert.Equal(Closed, TopType);
        foreach (bool automatic in (bool[])[false, true])
        {
            Data.save_.strs[AppData.SAVES_NAME] = "other";
            Data.LoadGame(0, automatic);
            Assert.Equal("A", Data.save_.strs[AppData.SAVES_NAME]);
        }
    }

    [Fact]
    public void ADiskThatRefusesTheSaveIsTold() => WithoutDisk(() =>
    {
        Open(SubForm.TYPE_SAVE);
        store.Program.Frames(2);
        Assert.Contains(store.Program.Draw(Top!.Draw), drawn => drawn.Text == "セーブに失敗しました");
        Press("s");
        Assert.Equal(Closed, TopType);
    });

    /// <summary>Confirms until the points are counted.</summary>
    void CountPoints()
    {
        Open(SubForm.TYPE_CLEARPOINT);
        for (int i = 0; TopType == SubForm.TYPE_CLEARPOINT; i++)
        {
            Assert.True(i < 100, "the counting never ends");
            Press("s");
            for (int frame = 0; frame < 20 && TopType == SubForm.TYPE_CLEARPOINT; frame++) store.Program.Frames(1);
        }
    }

    [Theory]
    [InlineData(-1, "A")]
    [InlineData(0, "earlier")]    // equal to the best: no new record
    [InlineData(1, "earlier")]
    public void TheBestScoreIsKept(int better, string name)
    {
        store.Player.SetClearPoint();
        long score = store.Player.clear_point.Sum(row => row[1]), best = score + better;
        Data.SetHighScore(best);
        Data.sysSave_.strs[AppData.SYSSAVES_HIGHSCORE_NAME] = "earlier";
        CountPoints();
        Data.InitSystemSaveData();
        Assert.True(Data.LoadSystem());
        Assert.Equal((Math.Max(score, best), name), (Data.GetHighScore(), Data.sysSave_.strs[AppData.SYSSAVES_HIGHSCORE_NAME]));
    }

    [Fact]
    public void EachRecordHasItsPage()
    {
        Data.SetHighScore(1234);
        Data.SetMoneyHighScore(567);
        var page = new RankForm();
        store.Screen.Push(page);
        store.Program.Frames(2);
        foreach (string record in (string[])["1,234P", "567万円"])
        {
            Assert.Contains(store.Program.Draw(page.Draw), drawn => drawn.Text == record);
            Press("r");
        }
    }

    [Fact]
    public void PointsAreCountedAndPlayGoesOnWithoutADisk() => WithoutDisk(() =>
    {
        CountPoints();
        Assert.Equal(SubForm.TYPE_DIALOG, TopType);
        Press("s");
        Assert.Equal(SubForm.TYPE_TALK, TopType);
        CloseTalks();
        Assert.Equal(Closed, TopType);
    });

    /// <summary>Keys turn the pages, and confirming reads on to the end.</summary>
    [Theory]
    [InlineData(1, 1, "lr", 0)]
    [InlineData(7, 2, "l", 1)]
    [InlineData(13, 3, "rrr", 0)]
    public void TheNewspaperHasSixLinesAPage(int lines, int pages, string keys, int page)
    {
        Data.newsTexts_[0] = string.Join("<br>", Enumerable.Repeat("a", lines));
        var news = SubForm.MakeNews(0, null);
        Assert.Equal(pages, news.pagesNum_);
        store.Screen.Push(news);
        store.Program.Frames(2);
        Press(keys);
        Assert.Equal(page, news.page_);
        Press(new string('s', pages - page));
        Assert.Equal(Closed, TopType);
    }

    [Fact]
    public void AnArticleWithoutTextIsOneEmptyPage()
    {
        Data.newsTexts_[0] = "";
        Assert.Equal(1, SubForm.MakeNews(0, null).pagesNum_);
    }

    [Fact]
    public void AnEventShowsItsItemsInTurn()
    {
        var page = SubForm.MakeEvent("1&first\t0&second", null);
        store.Screen.Push(page);
        store.Program.Frames(2);
        Press("s");    // to the end of the picture
        Assert.Equal((SubForm.TYPE_EVENT, 0), (TopType, page.page_));
        Press("s");
        Assert.Equal(1, page.page_);
        Press("s");
        Assert.Equal(Closed, TopType);
    }
}
