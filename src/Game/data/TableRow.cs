namespace data_lumo;

/// <summary>A table's line, read cell by cell. A missing or wrong cell is an error that ends the loading.</summary>
sealed class TableRow(string row)
{
    readonly string[] cells_ = StringUtil.Split(row, "\t");
    int next_;

    public string Text() => next_ < cells_.Length ? cells_[next_++] : throw new FormatException($"only {cells_.Length} cells: {row}");

    public int Int() => JInteger.ParseInt(Text());

    /// <summary>As many cells as the array has places.</summary>
    public void Ints(int[] values)
    {
        for (int i = 0; i < values.Length; i++) values[i] = Int();
    }

    /// <summary>One cell with numbers between commas.</summary>
    public int[] List() => AppData.GetIntArray(Text());

    /// <summary>One cell with lists between "&amp;".</summary>
    public int[][] Lists() => AppData.GetInt2Array(Text());

    /// <summary>All cells that are left: at least one, and the tabs between them.</summary>
    public string Rest()
    {
        string rest = Text();
        while (next_ < cells_.Length) rest += "\t" + Text();
        return rest;
    }
}
