/*
 * Reads a remark row and writes its id, a constant 0 and the text; Speaker stays out of the cells.
 */
namespace Brenquist.ContentBuilder.Tables;

/// <summary>What a customer says when asked.</summary>
public sealed class Remark(SourceRow row, int id)
{
    public SourceRow Row => row;
    public int Id => id;
    public string Speaker { get; } = row["who"];
    public Words Text { get; } = row.Words("remark");

    public object[] Cells() => [id, 0, Text];
}
