namespace surface;

/// <summary>What a touched button's effect shows: the size it is drawn in, and the rectangle of the picture.</summary>
public sealed record ButtonPicture(Image Image, float Width, float Height, float SourceX, float SourceY, float SourceWidth, float SourceHeight);
