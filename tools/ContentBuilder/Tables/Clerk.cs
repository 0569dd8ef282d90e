namespace Brenquist.ContentBuilder.Tables;

public sealed class Clerk(SourceRow row, int id)
{
    const int FirstPicture = 200, WalkingSheet = 29, WorkingSheet = 31;

    public SourceRow Row => row;
    public int Id => id;
    public string Key { get; } = row["key"];
    public Words Name { get; } = row.Words("name");
    public Words Home { get; } = row.Words("home");
    public Words Age { get; } = row.Words("age");
    public int Care { get; } = row.Number("care");
    public int Wits { get; } = row.Number("wits");
    public int Fee { get; } = row.Number("fee");
    public int Pay { get; } = row.Number("pay");
    public Kind Helps { get; } = row.Choice<Kind>("helps");
    public int Quality { get; } = row.Number("quality");
    public Words About { get; } = row.Words("about");
    public int HiredTalk { get; } = row.Number("hired");
    public int DismissedTalk { get; } = row.Number("dismissed");

    /// <summary>The store level that brings the clerk; −1 never.</summary>
    public int Level { get; } = row.Number("level");

    public bool Known { get; } = row["known"] != "";
    public int Picture => FirstPicture + id;

    public object[] Cells() =>
    [
        id, Name, Picture, WalkingSheet, WorkingSheet, Home, Age, Care, Wits, Fee, Pay,
        (int)Helps, Quality, About, HiredTalk, DismissedTalk, Level, Known ? 1 : 0,
    ];
}
