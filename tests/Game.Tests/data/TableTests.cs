namespace Brenquist.Game.Tests.data;

public sealed class TableTests : IDisposable
{
    const string Shop = "7\t0\tname\t\t1\t10\t100" + "\t1\t2\t0\t0\t0\t0\t3\t4\t5\t6\t7\t8\t900\t0\t10\t5\t30\t100\t50\t300\t2\t4\t3\t-1\t-1\t-1\t-1\tB1,1,2\t2"
        + "\t207\t0\t0\t0\t1\tabout\t1\t-1\t12\t\t0\t1\t3\t60\t2\t1\t0\t0\t0\t0\t1,2&3,4\t36\r";

    readonly GameProgram game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AShopOfEachColumn()
    {
        var model = new ChipModel(4, Shop);
        Assert.Equal((7, 4, "name", 900, 207, 2, 60), (model.id_, model.sort_, model.name_, model.build_cost_, model.img_, model.size_yoko_, model.buildWait_));
        Assert.Equal([4, 5, 6], model.like_floor!);
        Assert.Equal([[1, 2], [3, 4]], model.mpoint_data);
        Assert.Empty(model.fukidashi_id_);
        Assert.Equal((10, 20, 30), (model.GetNumNextLvUp(0), model.GetNumNextLvUp(2), model.GetNumNextLvUp(9)));
        Assert.Equal((100, 200, 300), (model.GetLvUpBonus(1), model.GetLvUpBonus(3), model.GetLvUpBonus(9)));
        Assert.Equal((true, false), (model.Check(ChipModel.FLAG_TRAIN), model.Check(ChipModel.FLAG_BUS)));
        Assert.Null(new ChipModel(0, Shop.Replace("B1,1,2", "")).like_floor);
    }

    [Theory]
    [InlineData("\t36\r", "")]
    [InlineData("\t900\t", "\t\t")]
    [InlineData("B1,1,2", "1,B")]
    public void AWrongCellIsAnError(string sound, string spoiled) =>
        Assert.ThrowsAny<Exception>(() => new ChipModel(0, Shop.Replace(sound, spoiled)));

    [Fact]
    public void TextsAndScripts()
    {
        Assert.Equal("a\tb\tc", new CustomerComment(0, "3\t0\ta\t b \tc").comment_);
        var story = new EventData("5\tname\t0\t\t2,10&9,30&&1,5");
        Assert.Empty(story.termsScript_);
        Assert.Equal([[2, 10], [9, 30], [], [1, 5]], story.execsScript_);
        Assert.True(EventData.CheckScript(story.execsScript_, 9));
        Assert.False(EventData.CheckScript(story.execsScript_, 10));
        Assert.Equal((2, -1), (EventData.Search([null, null, story], 5), EventData.Search([null, null, story], 2)));
    }

    /// <summary>Rows that code calls by number are what it takes them for.</summary>
    [Fact]
    public void ThePackedTables()
    {
        game.LoadTables();
        AppData data = game.Data;
        Assert.All(data.chipModels_K_, (model, id) => Assert.Equal(id, model.id_));
        Assert.All(data.customer, (guest, id) => Assert.Equal(id, guest.id_));
        ChipModel station = data.chipModels_K_[PlayerData.SP_TENANT_STATION];
        Assert.Equal((Tenant.TYPE_STATION, 4), (station.type_, station.size_yoko_));
        Assert.Equal((true, true), (station.Check(ChipModel.FLAG_TRAIN), station.Check(ChipModel.FLAG_BUILD_ONLY_UNDERG)));
        Assert.Equal(4, data.chipModels_K_[1].mpoint_data.Length);
        Assert.Equal([86, 12, 78, 85], new[] { Customer.ID_RUVOD, Customer.ID_OSTREL, Customer.ID_QUIBBET, Customer.ID_DELVANE }.Select(id => data.customer[id].imgId_));
        Assert.All(data.customer, guest => Assert.Equal(guest.toRegular_kind.Length, guest.toRegular_param.Length));
        Assert.All(data.apart_area, area => Assert.True(area.base_appearRate_[0] > area.base_appearRate_[1]));
        Assert.Equal(data.apart_project2.Length, data.apart_area.Sum(area => area.task_data.Count));
        Assert.Equal((1, 5), (data.clerk[0].flag_, data.ranking_eva.Length));
        Assert.Equal(100, PlayerData.GetInstance().tenantKind_rate[0] * data.chipModels_K_.Count(model => model.kind_ == 0), 0.01);
    }
}
