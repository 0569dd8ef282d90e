namespace ruvod.vavoz.util;

/// <summary>How far a long work is, for a screen to show: 0 to 100.</summary>
public class Progress
{
    public int Value { get; set; }
}
