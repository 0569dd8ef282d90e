namespace Brenquist.ContentBuilder.Art;

/// <summary>Every picture and sheet of the game. A file a family adds its own; the packer asks only here.</summary>
public static class Catalogue
{
    public static IReadOnlyList<Family> Families { get; } =
    [
        .. typeof(Family).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Family)) && !type.IsAbstract)
            .OrderBy(type => type.Name, StringComparer.Ordinal)
            .Select(type => (Family)Activator.CreateInstance(type)!),
    ];

    public static IEnumerable<Picture> Pictures => Families.SelectMany(family => family.Pictures);
    public static IEnumerable<Sheet> Sheets => Families.SelectMany(family => family.Sheets);
}
