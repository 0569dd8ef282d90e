namespace surface;

/// <summary>
/// A piece of one of a surface's pictures: offset when drawn, then place and size in a picture of nominal width.
/// </summary>
public readonly record struct Piece(int Image, int X, int Y, int U, int V, int W, int H);
