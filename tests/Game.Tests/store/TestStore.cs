namespace Brenquist.Server;

/// <summary>A platform's store with one customer. It outlives the program that asks it.</summary>
sealed class TestStore
{
    readonly Dictionary<string, string> owned = [];

    /// <summary>What is sold, and for how much.</summary>
    public Dictionary<string, string> Prices { get; } = new() { ["ticket_1_case0"] = "¥120", ["ticket_10_case0_00"] = "¥980", ["ticket_10_case0_01"] = "¥980" };

    public int Orders { get; private set; }

    /// <summary>Can it be reached?</summary>
    public bool Open { get; set; } = true;

    public TestStore Copy()
    {
        var copy = new TestStore { Orders = Orders };
        foreach (var (product, json) in owned) copy.owned[product] = json;
        return copy;
    }

    public string Buy(string product) => owned[product] =
        $$"""{"orderId":"ORDER-{{++Orders}}","productId":"{{product}}","purchaseTime":{{1_700_000_000_000 + Orders * 1000}},"purchaseState":0,"token":"T-{{Orders}}"}""";

    public IReadOnlyDictionary<string, string> Owned => owned;
    public bool UseUp(string product) => owned.Remove(product);
}
