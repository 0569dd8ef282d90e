namespace Brenquist.ContentBuilder.Tables;

/// <summary>A district, and how many steps pass between two of its visitors.</summary>
public sealed class Area(SourceRow row, int id)
{
    public SourceRow Row => row;
    public int Id => id;
    public Words Name { get; } = row.Words("name");
    public int Slow { get; } = row.Number("slow");
    public int Fast { get; } = row.Number("fast");

    public object[] Cells() => [id, Name, Slow, Fast, "", 0];
}
