namespace data_lumo;

// Nothing calls these.
public partial class EventData
{
    /// <summary>Does a line begin with this code?</summary>
    public static bool CheckScript(int[][] script, int scrId) => script.Any(line => line.Length > 0 && line[0] == scrId);

    /// <summary>Place of the event, −1 for none.</summary>
    public static int Search(EventData?[] events, int id) => Array.FindIndex(events, entry => entry?.id_ == id);
}
