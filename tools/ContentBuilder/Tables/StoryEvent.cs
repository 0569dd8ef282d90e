/*
 * Parses an event's two scripts into arrays of numbers, while Cells passes on the row's own script
 * text.
 */
namespace Brenquist.ContentBuilder.Tables;

/// <summary>A scripted event: conditions and commands are lines of numbers, "1,2&amp;3,4".</summary>
public sealed class StoryEvent(SourceRow row, int id)
{
    public SourceRow Row => row;
    public int Id => id;
    public int[][] Conditions { get; } = Script(row, "conditions");
    public int[][] Commands { get; } = Script(row, "commands");

    /// <summary>
    /// "1,2&amp;3,4" gives [1,2] and [3,4]; an empty cell gives no lines, since empty parts are
    /// dropped.
    /// </summary>
    static int[][] Script(SourceRow row, string column) =>
        [.. row[column].Split('&', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(',').Select(number => row.Number(column, number)).ToArray())];

    public object[] Cells() => [id, "", 0, row["conditions"], row["commands"]];
}
