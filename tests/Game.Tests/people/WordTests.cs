namespace Brenquist.Game.Tests.people;

public sealed class WordTests : IDisposable
{
    const int Column = 16, Hmm = 0, Tasty = 8;

    readonly SmallStore store = new();

    public void Dispose() => store.Dispose();

    static void Say(Human_K person, int word)
    {
        person.flg_disp = true;
        person.Regist_fukidashi2(word);
        person.wait_fukidashi = 0;
    }

    string Heard => string.Join(' ', store.Draw(Column).Select(drawn => drawn.Text).OfType<string>().Distinct());

    /// <summary>Who comes too late says nothing at all: half a word would only flash up.</summary>
    [Fact]
    public void NobodyIsInterrupted()
    {
        var (late, first) = (store.Put(Column, SmallStore.Ground), store.Put(Column, SmallStore.Ground, 2));
        Say(first, Hmm);
        Assert.Equal("うーん", Heard);
        Say(late, Tasty);
        Assert.Equal("うーん", Heard);
        first.flg_fukidashi = 0;
        Assert.Equal("", Heard);
        Say(late, Tasty);
        Assert.Equal("うまい!", Heard);
    }

    [Fact]
    public void SignsStayFree()
    {
        Human_K shopper = store.Put(Column, SmallStore.Ground);
        shopper.pos.z = Camera.MAP_GLOBAL_Z_DIS;    // before the shelves
        Say(shopper, Hmm);
        SmallStore.Cell(Column, SmallStore.Ground).Regist_tf(Tenant.FLG_FUKIDASHI_OPEN);
        Assert.Equal("", Heard);
    }

    /// <summary>It hangs there until the player comes, often for months.</summary>
    [Fact]
    public void ThePlateOfANewLevelSilencesNobody()
    {
        Tenant shop = SmallStore.Cell(Column, SmallStore.Ground);
        shop.Build(store.Shop.chip_tenant!, Column, SmallStore.Ground, 1, 1);
        shop.tenantData = new(shop) { tenant_numCustomer = shop.chip_tenant!.GetNumNextLvUp(0) };
        Human_K shopper = store.Put(Column, SmallStore.Ground);
        shopper.pos.z = Camera.MAP_GLOBAL_Z_DIS;    // before the shelves
        Say(shopper, Hmm);
        Image plate = AppData.GetInstance().resCom2_.img[AppData.RESCOM2_IMG_LVUP]!;
        Assert.Contains(store.Draw(Column), drawn => (drawn.Width, drawn.Height) == (plate.Width, plate.Height));
        Assert.Equal("うーん", Heard);
    }

    /// <summary>But who talks already is heard out.</summary>
    [Fact]
    public void NobodyBeginsToTalkOverASum()
    {
        Human_K shopper = store.Put(Column, SmallStore.Ground);
        shopper.pos.z = Camera.MAP_GLOBAL_Z_DIS;
        Say(shopper, Hmm);
        Assert.Equal("うーん", Heard);
        SmallStore.Cell(Column, SmallStore.Ground).Regist_money(100, 1);
        for (int i = 0; i < 8; i++) store.Step();
        Assert.Equal("うーん", Heard);
        Say(shopper, Hmm);
        Assert.Equal("", Heard);
    }

    [Fact]
    public void SumsOfNeighboursDontMeet()
    {
        const int digitWidth = 8, digitHeight = 10;
        foreach (var (i, shop) in Row()) shop.Regist_money(100 + i, 1 + i * 3 % RowShops);
        for (int i = 0; i < 20; i++) store.Step();
        Assert.InRange(DrawApart(digitWidth, digitHeight), 3 * RowShops, 5 * RowShops);
    }

    /// <summary>A new bench lifts all shops of its floor at once.</summary>
    [Fact]
    public void PlatesOfMoreFameDontMeet()
    {
        foreach (var (_, shop) in Row()) shop.ef_equipBonus.SetInitData(0, 0, EffectObj.EFMODE_V0, 0, 130000, 15, 0, 10, 0, 0);
        const int lettered = 13;    // over it there is only an arrow
        Image plate = AppData.GetInstance().resCom2_.img[Pictures.Common2.WordFameUp]!;
        Assert.Equal(RowShops, DrawApart(plate.Width, plate.Height, lettered));
    }

    const int RowShops = 4;

    /// <summary>Small shops side by side.</summary>
    List<(int Index, Tenant Shop)> Row()
    {
        List<(int, Tenant)> row = [];
        for (int i = 0; i < RowShops; i++)
        {
            Tenant shop = SmallStore.Cell(Column - 1 + i, SmallStore.Ground);
            shop.Build(store.Shop.chip_tenant!, shop.house_number, shop.floor, 1, 1);
            row.Add((i, shop));
        }
        return row;
    }

    /// <summary>Draws, and counts the pictures of this size: none may cover another.</summary>
    int DrawApart(int width, int height, int? lettered = null)
    {
        List<Drawn> pictures = [.. store.Draw(Column).Where(drawn => (drawn.Width, drawn.Height) == (width, height))];
        foreach (var one in pictures)
            Assert.Single(pictures, other => Math.Abs(other.X - one.X) < width && Math.Abs(other.Y - one.Y) < (lettered ?? height));
        return pictures.Count;
    }
}
