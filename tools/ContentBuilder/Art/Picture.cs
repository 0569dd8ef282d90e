namespace Brenquist.ContentBuilder.Art;

/// <summary>One picture of a resource set. The program draws it by its number, so a number never moves.</summary>
public sealed record Picture(string Set, int Number, string Name, int Width, int Height, Func<Bitmap> Paint)
{
    /// <summary>Folder of a picture that holds a word in another language ("English.lproj"), or empty.</summary>
    public string Folder { get; init; } = "";

    /// <summary>The size that the program reckons with, where the file itself is smaller or larger.</summary>
    public (int Width, int Height)? CountsAs { get; init; }
}
