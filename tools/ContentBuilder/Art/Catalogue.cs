namespace Brenquist.ContentBuilder.Art;

/// <summary>Every picture and sheet of the game. A file a family adds its own; the packer asks only here.</summary>
public static class Catalogue
{
    public static IEnumerable<Picture> Pictures => [];
    public static IEnumerable<Sheet> Sheets => [];
}
