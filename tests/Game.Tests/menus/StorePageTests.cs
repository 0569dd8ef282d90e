namespace Brenquist.Game.Tests.menus;

/// <summary>The store's figures, the dictionary of special floors, and the merchant.</summary>
public sealed class StorePageTests : PlayedPages
{
    const int Chart = 2;

    PlayerData Player => store.Player;
    AppData Data => store.Program.Data;
    IEnumerable<string?> Texts => store.Program.Draw(Top!.Draw).Select(drawn => drawn.Text);

    /// <summary>Beyond the ends of the chart lies the other of the two years.</summary>
    [Theory]
    [InlineData("", JCalendar.APRIL, 0)]
    [InlineData("llll", JCalendar.DECEMBER, 1)]
    [InlineData("lllllr", JCalendar.DECEMBER, 1)]
    [InlineData("rrrrrrrrr", 0, 1)]
    [InlineData("1", JCalendar.APRIL, 1)]
    [InlineData("11", JCalendar.APRIL, 0)]
    public void AYearOfProfits(string keys, int month, int year)
    {
        var books = Player.player_income;
        for (int i = 0; i < 12; i++) (books[1][PlayerData.REPORT_BENEFIT][i][0], books[1][PlayerData.REPORT_BENEFIT][i][1]) = (100, i);
        Open(SubForm.TYPE_DEPART_INFO);
        Press("u" + keys);
        Assert.Equal((Chart, month, year), (Top!.page_, Top.value1_, Top.select_));
        if (year == 1) Assert.Equal(100 - month, Player.depart_benefit_month[month]);
        Press("s");
        Assert.Equal(Closed, TopType);
    }

    /// <summary>In a weak month after it the month's own figure would only mislead.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGoalThatWasReachedOnceIsDone(bool reached)
    {
        int month = store.Clock[AppData.SAVEI_MONTH];
        if (reached) Player.player_income[0][PlayerData.REPORT_TENANT][month - 1][0] = Data.ranking_eva[Player.depart_lv].monthRankUp_term_income;
        Player.Ch_monthRankUp(0, month - 1);
        Open(SubForm.TYPE_MONTH_RANKUP);
        Assert.Equal(reached, !Texts.Any(text => text?.StartsWith("今月は") == true));
    }

    /// <summary>The page that asked for the star has closed; its news keep their order all the same.</summary>
    [Fact]
    public void AStarIsInTheNewspaperBehindItsAnnouncement()
    {
        EverythingIsExplained();
        Array.Fill(Player.flg_rup, true);
        Open(SubForm.TYPE_MONTH_RANKUP);
        Press("s");
        List<int> seen = [];
        for (int i = 0; i < 40 && TopType != Closed; i++, store.Program.Frames(60))
        {
            if (seen.LastOrDefault(Closed) != TopType) seen.Add(TopType);
            Press("s");
        }
        Assert.Equal([SubForm.TYPE_TALK, SubForm.TYPE_SALE_RESULT_RANKUP, SubForm.TYPE_DIALOG, SubForm.TYPE_NEWS], seen);
    }

    /// <summary>After the result the player hears of a fall, and why more shops don't help.</summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(1000, 1)]
    public void AFallenRankIsExplained(int before, int talks)
    {
        EverythingIsExplained();
        Player.now_departRank = before;
        Open(new SubForm(SubForm.TYPE_SALE_RESULT, Player.tenantData_v[0]));
        store.Program.Frames(140);
        Press("s");
        var heard = new HashSet<SubForm>();
        for (; Top is { } talk; Press("s")) heard.Add(talk);
        Assert.Equal(talks, heard.Count);
    }

    [Theory]
    [InlineData(Customer.REGULAR_BONUS_ID_TENANT, 80, 0, 0, 1)]
    [InlineData(Customer.REGULAR_BONUS_ID_HEART, 5, 5, 0, 0)]
    [InlineData(Customer.REGULAR_BONUS_ID_MONEY, 300, 0, 300, 0)]
    public void ARegularsGift(int kind, int gift, int hearts, int money, int models)
    {
        EverythingIsExplained();
        (Data.customer[1].regularBonus_id_, Data.customer[1].regularBonus_param_) = (kind, gift);
        var (heartsBefore, moneyBefore, modelsBefore) = (Player.num_heart, store.Money, Player.getModelOrder_v.Count);
        Open(SubForm.TYPE_EVENT_NEWREGULAR_BONUS, 1);
        store.Program.Frames(60);
        Press("s");
        Assert.Equal((Closed, hearts, money, models), (TopType, Player.num_heart - heartsBefore, store.Money - moneyBefore, Player.getModelOrder_v.Count - modelsBefore));
    }

    /// <summary>A right that nobody knows is announced without a word about what it allows.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void ARightToGrowSaysWhatItAllows(int kind, bool known)
    {
        Open(SubForm.TYPE_EVENT_EXPAND, kind);
        store.Program.Frames(60);
        Assert.Contains("拡張権利", Texts);
        Assert.Equal(known, Texts.Any(text => text?.EndsWith("!!", StringComparison.Ordinal) == true));
    }

    [Theory]
    [InlineData(PlayerData.UpperFloors, SubForm.TYPE_TALK)]
    [InlineData(PlayerData.Basement, SubForm.TYPE_TALK)]
    [InlineData(PlayerData.Width, Closed)]
    public void NewFloorsAreExplainedOnce(int right, int next)
    {
        foreach (int expected in (int[])[next, Closed])
        {
            Open(SubForm.TYPE_EVENT_EXPAND, right);
            store.Program.Frames(60);
            Press("s");
            Assert.Equal(expected, TopType);
            while (Top != null) Press("s");
        }
    }

    [Fact]
    public void ANewModelIsHandedOverWhenItsCardIsClosed()
    {
        int model = Array.IndexOf(Player.chipModel_find, false);
        Open(SubForm.TYPE_DEPART_POLICY_EVENT_T, model);
        Press("s");
        Assert.Equal((SubForm.TYPE_DEPART_POLICY_EVENT_T, false), (TopType, Player.chipModel_find[model]));
        Press("s");
        Assert.Equal((Closed, true), (TopType, Player.chipModel_find[model]));
        Assert.Contains(model, Player.getModelOrder_v);
    }

    [Theory]
    [InlineData(0, "r", 0)]
    [InlineData(1, "r", 0)]
    [InlineData(3, "rrr", 0)]
    [InlineData(3, "l", 2)]
    public void TheDictionaryTurnsAround(int known, string keys, int page)
    {
        EverythingIsExplained();
        Array.Clear(Player.spFloor_numFind);
        Array.Fill(Player.spFloor_numFind, true, 0, known);
        Player.flg_newMark = PlayerData.NEWMARK_SPFLOOR;
        Open(SubForm.TYPE_SPFLOOR_DICTIONARY);
        Press(keys);
        Assert.Equal((page, 0), (Top!.page_, Player.flg_newMark));
        Press("s");
        Assert.Equal(Closed, TopType);
    }

    [Theory]
    [InlineData(5, 6, 7, new[] { "品質", "+5", "評判", "+6" })]
    [InlineData(0, 0, 7, new[] { "価格", "+7" })]
    [InlineData(0, 0, 0, new string[0])]
    public void TwoBonusesHaveRoom(int quality, int fame, int price, string[] shown)
    {
        EverythingIsExplained();
        var floor = Data.spFloor[0];
        (floor.quality_, floor.topic_, floor.income_) = (quality, fame, price);
        Player.spFloor_numFind[0] = true;
        Open(SubForm.TYPE_SPFLOOR_DICTIONARY);
        Assert.Equal(shown, Texts.Where(text => text is "品質" or "評判" or "価格" || text?.StartsWith('+') == true));
    }

    /// <summary>Nothing is known or for sale but what a test says.</summary>
    void OpenShop(params (int Model, int Price, int FromLevel)[] offers)
    {
        Array.Fill(Player.chipModel_find, true);
        foreach (var (model, price, level) in offers)
        {
            (Player.chipModel_find[model], Player.chipModel_store[model]) = (false, false);
            (Data.chipModels_K_[model].buy_price_, Data.chipModels_K_[model].store_lv_) = (price, level);
        }
        Open(SubForm.TYPE_SKILL_BUY_TENANT);
        CloseTalks();
    }

    [Fact]
    public void AModelIsBoughtForHearts()
    {
        EverythingIsExplained();
        (Player.depart_lv, Player.num_heart) = (1, 30);
        OpenShop((10, 31, 1), (11, 30, 0), (12, 1, 2), (13, 1, -1));    // two come later
        Assert.Equal([10, 11], ((ModelShop)Top!.Page).model_v.Select(model => model.id_));
        Assert.Contains(BuildPage.PriceFrom(store.Model(10).build_cost_), Texts);    // what it will cost besides
        Press("u s");    // an empty row
        Assert.Equal((SubForm.TYPE_SKILL_BUY_TENANT, 3), (TopType, Top.select_));
        Press("ds");
        Assert.Equal((SubForm.TYPE_DIALOG, 30), (TopType, Player.num_heart));
        Press("sd s");
        Assert.Equal((SubForm.TYPE_DEPART_POLICY_EVENT_T, 0), (TopType, Player.num_heart));
        Press("ss");
        Assert.Equal((SubForm.TYPE_SKILL_BUY_TENANT, true), (TopType, Player.chipModel_find[11]));
        Assert.Equal([10], ((ModelShop)Top.Page).model_v.Select(model => model.id_));

        Player.num_heart = 31;
        Press("s");    // meant for the news
        Assert.Equal(31, Player.num_heart);
        store.Program.Frames(8);
        Press("s");    // half a second later the shop is meant
        Press("ss");
        Assert.Equal((SubForm.TYPE_TALK, true), (TopType, Player.chipModel_find[10]));    // nothing is left
        CloseTalks();
        Assert.Equal(Closed, TopType);
    }

    [Fact]
    public void TheFirstVisitEndsWithAHint()
    {
        EverythingIsExplained();
        Player.flg_eventAct &= ~PlayerData.EVENT_ACT_INIT_BUYTENANT2;
        foreach (int page in (int[])[SubForm.TYPE_TALK, Closed])
        {
            OpenShop((10, 1, 0));
            Assert.Equal(0, Player.flg_newMark & PlayerData.NEWMARK_BUYTENANT);
            Press("2");
            Assert.Equal((page, page != Closed), (TopType, (Player.flg_newMark & PlayerData.NEWMARK_BUYTENANT) != 0));
            CloseTalks();
        }
    }

    [Theory]
    [InlineData(4)]
    [InlineData(5)]    // a word of its own at the highest level
    public void TheMerchantMayHaveNothing(int level)
    {
        Player.depart_lv = level;
        Array.Fill(Player.chipModel_find, true);
        Array.Fill(Player.spFloor_numFind, true);
        Open(SubForm.TYPE_SKILL_BUY_TENANT);
        Assert.Equal(SubForm.TYPE_TALK, TopType);
        CloseTalks();
        Assert.Equal(Closed, TopType);
        Open(SubForm.TYPE_SKILL_BUY_SECRET);
        Assert.Equal(Closed, TopType);
    }

    /// <summary>Three plans for 100 each are for sale.</summary>
    void OpenPlans()
    {
        EverythingIsExplained();
        Array.Fill(Player.spFloor_numFind, true);
        for (int i = 2; i < 5; i++) (Player.spFloor_numFind[i], Player.spFloor_store[i], Data.spFloor[i].buy_price_) = (false, true, 100);
        Open(SubForm.TYPE_SKILL_BUY_SECRET);
        CloseTalks();
    }

    [Fact]
    public void TwoPlansAreSoldInAVisit()
    {
        store.Money = 199;
        int[] book = Player.player_income[0][PlayerData.REPORT_ELSE][JCalendar.APRIL];
        int spent = book[1];
        OpenPlans();
        Press("s");    // meant for the talk
        Assert.Equal((SubForm.TYPE_SKILL_BUY_SECRET, 199), (TopType, store.Money));
        Press("us");    // the last of the three: whoever goes there means it
        Assert.Equal((SubForm.TYPE_DIALOG, 199), (TopType, store.Money));    // asks first
        Press("s");
        Assert.Equal((99, spent + 100, true), (store.Money, book[1], Player.spFloor_numFind[4]));
        Assert.Equal(SubForm.TYPE_DIALOG, TopType);
        Press("s");
        Assert.Equal(SubForm.TYPE_TALK, TopType);
        CloseTalks();
        Assert.Equal((SubForm.TYPE_SPFLOOR_DICTIONARY_TBUY, 4), (TopType, Top!.value1_));
        Press("s");
        CloseTalks();
        Assert.Equal(SubForm.TYPE_SKILL_BUY_SECRET, TopType);

        Press(" s");
        Assert.Equal((SubForm.TYPE_DIALOG, 99), (TopType, store.Money));    // too dear
        store.Money = 100;
        Press("s sss");
        CloseTalks();
        Press("s");
        Assert.Equal((SubForm.TYPE_TALK, 0), (TopType, store.Money));
        CloseTalks();
        Assert.Equal((Closed, true, false), (TopType, Player.spFloor_numFind[2], Player.spFloor_numFind[3]));
    }

    [Fact]
    public void AVisitEndsWhenThePlayerSaysSo()
    {
        OpenPlans();
        Press("2rs");
        Assert.Equal(SubForm.TYPE_SKILL_BUY_SECRET, TopType);
        Player.flg_newMark = 0;
        Press("2s");
        CloseTalks();
        Assert.Equal((Closed, PlayerData.NEWMARK_SPFLOOR), (TopType, Player.flg_newMark));
    }

    [Fact]
    public void SkillsAreBoughtAndSold()
    {
        const int first = 2, second = 5;
        EverythingIsExplained();
        Open(SubForm.TYPE_SKILL_BUY_TOP);
        Press("s");
        Assert.Equal(SubForm.TYPE_DIALOG, TopType);    // nothing is for sale
        Press("s");
        foreach (int skill in (int[])[first, second])
        {
            Player.SetFlgItem(skill);
            (Data.service[skill].buy_price_, Player.item_numHave[skill]) = (100, 0);
        }
        Player.item_numHave[second] = 98;
        store.Money = 250;
        Press("ss" + "sds" + "ss");
        Assert.Equal((1, 99, 50), (Player.item_numHave[first], Player.item_numHave[second], store.Money));
        store.Money = 100;
        Press("sss" + "2");    // nobody holds a hundred
        Assert.Equal((SubForm.TYPE_SKILL_BUY_TOP, 99, 100), (TopType, Player.item_numHave[second], store.Money));

        Player.item_numHave[second] = 1;
        Press("ds" + "1s" + "ss" + "s");
        Assert.Equal((0, 0), (Player.item_numHave[first], Player.item_numHave[second]));
        Press("ss");
        Assert.Equal((SubForm.TYPE_SKILL_BUY_TOP, 100), (TopType, store.Money));
        Press("dds" + "s");
        Assert.Equal(Closed, TopType);
    }
}
