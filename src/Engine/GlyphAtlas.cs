using Raylib_cs;

namespace Brenquist.Engine;

/// <summary>Letters on the card, packed in rows on square pages. Dropped together when they fill too many pages.</summary>
sealed unsafe class GlyphAtlas
{
    internal readonly record struct Glyph(uint Page, short X, short Y, short Width, short Height, short OffsetX, short OffsetY);

    public const int Side = 1024;
    const int MaxPages = 8;

    readonly Dictionary<(Typeface, long), Glyph> glyphs = [];
    readonly List<uint> pages = [];
    int penX = Side, rowTop, rowHeight;

    public Glyph Find(Typeface face, int character, int size, TextStyle style)
    {
        var key = (face, (long)character << 24 | (long)size << 4 | (Typeface.IsSharp(size) ? 8L : 0) | (long)style);
        return glyphs.TryGetValue(key, out var glyph) ? glyph : glyphs[key] = Add(face, character, size, style);
    }

    Glyph Add(Typeface face, int character, int size, TextStyle style)
    {
        var (coverage, width, height, x, y) = face.Rasterize(character, size, style);
        if (width == 0 || width >= Side || height >= Side) return default;
        if (penX + width + 1 > Side)
        {
            penX = 0;
            rowTop += rowHeight + 1;
            rowHeight = 0;
        }
        if (pages.Count == 0 || rowTop + height > Side)
        {
            pages.Add(Renderer.LoadTexture(new Rgba[Side * Side], Side, Side));
            (penX, rowTop, rowHeight) = (0, 0, 0);
        }
        var pixels = new Rgba[coverage.Length];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = new(255, 255, 255, coverage[i]);
        fixed (Rgba* data = pixels)
            Rlgl.UpdateTexture(pages[^1], penX, rowTop, width, height, PixelFormat.UncompressedR8G8B8A8, data);
        var glyph = new Glyph(pages[^1], (short)penX, (short)rowTop, (short)width, (short)height, (short)x, (short)y);
        penX += width + 1;
        rowHeight = Math.Max(rowHeight, height);
        return glyph;
    }

    /// <summary>Between two frames only: what a recorded list needs is made anew when it is played.</summary>
    public void Trim()
    {
        if (pages.Count <= MaxPages) return;
        foreach (uint page in pages) Rlgl.UnloadTexture(page);
        pages.Clear();
        glyphs.Clear();
        penX = Side;
    }
}
