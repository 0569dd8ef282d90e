namespace Brenquist.ContentBuilder.Art.Families;

/// <summary>What people buy or take home from a visit. The shop table picks by number; the first is the fine article of any shop.</summary>
sealed class Goods : Family
{
    const int Cell = 14, Columns = 16;

    static readonly string[] Names =
    [
        "fine", "bread", "newspaper", "book", "shirt", "coffee", "flowers", "ticket",
        "shoes", "noodles", "lamp", "medicine", "teddy", "icecream", "pencil", "telephone",
        "hat", "sushi", "receipt", "token", "vegetables", "television", "grilled", "plaster",
        "comb", "record", "basket", "camera", "toyfish", "lipstick", "juice", "pan",
        "can", "computer", "ring", "cake", "pin", "towel", "bicycle", "guitar",
        "suit", "curry", "apple", "chocolate", "handbag", "tea", "kimono", "fan",
        "sandwich", "watch", "train", "bone", "sofa", "hammer", "masks", "photograph",
        "coin", "letter", "key", "gift", "star", "chip", "umbrella", "heart",
    ];

    public override IEnumerable<Picture> Pictures => [Paint("common2", 71, "goods", Columns * Cell, Names.Length / Columns * Cell, All)];

    static void All(Canvas canvas)
    {
        for (int i = 0; i < Names.Length; i++)
        {
            Canvas icon = Grid.Named("good-" + Names[i]).Paint().Framed();
            canvas.Put(icon, i % Columns * Cell, i / Columns * Cell + (Cell - icon.Height) / 2);
        }
    }
}
