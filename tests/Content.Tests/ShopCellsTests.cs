extern alias game;

using Brenquist.ContentBuilder;
using Brenquist.ContentBuilder.Tables;
using game::data_lumo;

namespace Brenquist.Content.Tests;

/// <summary>The packer writes a shop's cells in the order in which the game reads them. Rows that break a rule are the check's business.</summary>
public sealed class ShopCellsTests
{
    [Fact]
    public void TheGameReadsEachCellAsWhatItWasPacked()
    {
        using var machine = new Machine(new() { Windowed = false, Clock = new StepClock(), DataFolder = "" });
        var tables = new GameTables(Sources.Find().Tables);
        string[] rows = tables.Files().First(file => file.Name == "tenant").Write(Tongue.Japanese).Split('\n');
        Assert.Equal(tables.Shops.Count, rows.Length);
        foreach (var (shop, row) in tables.Shops.Zip(rows).Where(pair => !CheckTests.Known.Any(fault => fault.File == "shops.txt" && fault.Line == pair.First.Row.Line)))
            foreach (var (packed, read) in Cells(shop, new ChipModel(shop.Id, row))) Assert.Equal(packed, read);
    }

    static IEnumerable<(object Packed, object Read)> Cells(Shop shop, ChipModel model) =>
    [
        ((shop.Id, (int)shop.Kind, shop.Name.Japanese, (int)shop.Class), (model.id_, model.kind_, model.name_, model.category_)),
        (Pair(shop.Quality), model.quality_),
        (Pair(shop.Fame), model.topic_),
        (Pair(shop.Price), model.income_),
        (Pair(shop.Upkeep), model.upkeep_),
        (Pair(shop.Stock), model.stock_),
        ((shop.Cost, shop.Hearts), (model.build_cost_, model.buy_price_)),
        (Triple(shop.NextLevel), model.necess_lvUpNum),
        (Triple(shop.Points), model.bonus_lvUp),
        (shop.Services, model.service_id[..model.num_itemEquip]),
        (shop.Floors.Length, model.like_floor?.Length ?? 0),
        (((int)shop.Season, shop.Picture, shop.Sheet), (model.season_id, model.img_, model.seb_)),
        (((int)shop.Building, shop.Marks.HasFlag(ShopMarks.Known) ? 1 : 0, shop.About.Japanese), (model.type_, model.haveNum_, model.explain_)),
        (((int)shop.Use, shop.TillPicture, shop.Article), (model.proc_id_, model.regiIcon_id_, model.getItemIcon_id_)),
        (shop.Balloons, model.fukidashi_id_),
        ((shop.Level, Pair(shop.Gift)[0], Pair(shop.Gift)[1]), (model.store_lv_, model.getHeart_min_, model.getHeart_max_)),
        ((shop.BuildingTime, shop.Width, 1), (model.buildWait_, model.size_yoko_, model.size_tate_)),
        (shop.Climb, string.Join('&', model.mpoint_data.Select(point => string.Join(',', point)))),
        ((int)shop.Marks, model.flag_),
    ];

    static int[] Pair(Span span) => [span.Low, span.High];
    static int[] Triple(Steps steps) => [steps.Base, steps.Step, steps.Cap];
}
