namespace Brenquist.ContentBuilder.Art;

/// <summary>A piece of a picture, and where it lies from the drawing point. Picture −1: the program hands the picture in.</summary>
public readonly record struct Cell(int Picture, int SourceX, int SourceY, int Width, int Height, int X, int Y);

/// <summary>A sprite sheet: frames, each a pile of cells from back to front; an empty frame shows nothing.</summary>
public sealed record Sheet(string Set, int Number, string Name, Cell[][] Frames);
