namespace game_lumo;

// The stored building: first the structure of all cells, then what some of them own.
public partial class Map
{
    public void Serialize(OutputStream os)
    {
        foreach (var row in tenant)
            foreach (var cell in row) cell.Serialize(os);
        foreach (var row in tenant)
            foreach (var cell in row) cell.Serialize2(os);
    }

    /// <summary>Into an empty site.</summary>
    public void Deserialize(InputStream stream)
    {
        foreach (var row in tenant)
            foreach (var cell in row) cell.Deserialize(stream);
        foreach (var row in tenant)
            foreach (var cell in row)
                if (cell.flg_exist) cell.Deserialize2(stream);
        SetDepartParts();
        FindWays();
    }
}
