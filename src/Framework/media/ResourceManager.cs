namespace ruvod.vavoz.ui;

/// <summary>A set of pictures, sprites and sounds.</summary>
public partial class ResourceManager;
