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

    [Fact]
    public void SumsOfNeighboursDontMeet()
    {
        const int digitWidth = 8, digitHeight = 10, shops = 4;
        for (int i = 0; i < shops; i++)
        {
            Tenant shop = SmallStore.Cell(Column - 1 + i, SmallStore.Ground);
            shop.Build(store.Shop.chip_tenant!, shop.house_number, shop.floor, 1, 1);
            shop.Regist_money(100 + i, 1 + i * 3 % shops);
        }
        for (int i = 0; i < 20; i++) store.Step();
        var digits = Digits();
        Assert.InRange(digits.Count, 3 * shops, 5 * shops);
        foreach (var one in digits)
            Assert.Single(digits, other => Math.Abs(other.X - one.X) < digitWidth && Math.Abs(other.Y - one.Y) < digitHeight);

        List<Drawn> Digits() => [.. store.Draw(Column).Where(drawn => (drawn.Width, drawn.Height) == (digitWidth, digitHeight))];
    }
}
