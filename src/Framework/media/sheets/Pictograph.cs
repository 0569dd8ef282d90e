namespace ruvod.vavoz.ui;

/// <summary>A small picture that marked-up texts name by its key.</summary>
public class Pictograph(string key, Seb seb, int frame, int wait, int x, int y, int margin, int scale, bool enableColor)
{
    public string Key { get; } = key;
    public Seb Seb { get; set; } = seb;
    public int Frame { get; set; } = frame;
    public int Wait { get; set; } = Math.Max(1, wait);
    public int X { get; set; } = x;
    public int Y { get; set; } = y;
    public int Margin { get; set; } = margin;
    public int Scale { get; set; } = scale;
    public bool EnableColor { get; set; } = enableColor;
    public Matrix Transform { get; set; } = new();
}
