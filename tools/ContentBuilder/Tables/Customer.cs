namespace Brenquist.ContentBuilder.Tables;

/// <summary>A person with a name.</summary>
public sealed class Customer
{
    public Customer(SourceRow row, int id, Func<SourceRow, Gift, string, int> find, IReadOnlyDictionary<string, Shop> shops, int[] remarks)
    {
        Row = row;
        Id = id;
        Key = row["key"];
        Name = row.Words("name");
        Job = row.Words("job");
        Picture = row["picture"] == "" ? id : row.Number("picture");
        Home = row.Choice<District>("home");
        MovesInWith = row.Number("project");
        Likes = [.. row.List("likes").Select(kind => row.Choice<Kind>("likes", kind))];
        Wishes = [.. row.List("regular").Select(wish => Wish.Read(row, "regular", wish, shops))];
        Hint = row.Words("hint");
        (Gift, GiftValue) = ReadGift(row, find);
        Remarks = remarks;
        Marks = row.Marks<PersonMarks>("marks");
    }

    public SourceRow Row { get; }
    public int Id { get; }
    public string Key { get; }
    public Words Name { get; }
    public Words Job { get; }
    public int Picture { get; }
    public District Home { get; }

    /// <summary>Position in the home's list of investments; −1 never.</summary>
    public int MovesInWith { get; }

    public Kind[] Likes { get; }
    public Wish[] Wishes { get; }
    public Words Hint { get; }
    public Gift Gift { get; }
    public int GiftValue { get; }
    public int[] Remarks { get; }
    public PersonMarks Marks { get; }

    /// <summary>"hearts 10", "friend yuzu": what a new regular brings.</summary>
    static (Gift, int) ReadGift(SourceRow row, Func<SourceRow, Gift, string, int> find)
    {
        if (row["gift"] == "") return (Gift.None, 0);
        string[] words = row["gift"].Split(' ', 2);
        if (words.Length < 2) throw row.Fault("gift: a kind and a value, \"hearts 10\"");
        Gift gift = row.Choice<Gift>("gift", words[0]);
        return (gift, find(row, gift, words[1]));
    }

    public object[] Cells() =>
    [
        Id, Name, Job, Picture, (int)Home, MovesInWith, 0, .. Likes.Select(kind => (object)(int)kind),
        string.Join(',', Wishes.Select(wish => wish.Shop.Id)), string.Join(',', Wishes.Select(wish => wish.Quality)),
        Wishes is [var wish, ..] ? new Words(wish.Shop.Name.Japanese + "の品質", wish.Shop.Name.English) : "", new Words(Hint.Japanese.Replace("<br>", "\\"), Hint.English.Replace("<br>", "\\")), (int)Gift, GiftValue, string.Join(',', Remarks), 1, 0, (int)Marks,
    ];
}

/// <summary>A shop that somebody asks for, and the quality or level that it needs.</summary>
public readonly record struct Wish(Shop Shop, int Quality)
{
    public static Wish Read(SourceRow row, string column, string text, IReadOnlyDictionary<string, Shop> shops)
    {
        string[] words = text.Split(' ');
        if (words.Length != 2) throw row.Fault($"{column}: \"{text}\" should be a shop and a number");
        return new(row.Find(column, words[0], shops), row.Number(column, words[1]));
    }
}
