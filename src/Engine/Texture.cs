using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brenquist.Engine;

/// <summary>
/// A picture. Its pixels live in memory, the graphics card holds a copy that is made at the next play;
/// a picture therefore shows one content a play.
/// </summary>
public sealed class Texture : IDisposable
{
    public const int MaxSide = 4096;

    readonly Rgba[] pixels;

    /// <summary>What the card holds; 0 until the first play. Only the renderer touches these.</summary>
    internal uint CardTexture, CardFrame;
    internal volatile bool Stale = true;
    internal volatile bool Disposed;
    internal bool Freed;
    internal bool SmoothOnCard, RepeatsOnCard;

    /// <summary>The card's pixels are newer than those in memory.</summary>
    internal volatile bool Unread;

    int holds;

    /// <summary>No pixel lets anything through. Known once the card has them; a target is never looked at.</summary>
    internal bool Opaque;

    /// <summary>Another number for other pixels.</summary>
    internal int Version;

    /// <summary>Of a target: the fingerprint of the list that it shows.</summary>
    internal int Played;

    /// <summary>Transparent black.</summary>
    public Texture(int width, int height) : this(width, height, isTarget: false) { }

    Texture(int width, int height, bool isTarget)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(width, MaxSide);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(height, MaxSide);
        (Width, Height, IsTarget) = (width, height, isTarget);
        pixels = new Rgba[width * height];
    }

    /// <summary>A texture that lists can be played into.</summary>
    public static Texture Target(int width, int height) => new(width, height, isTarget: true);

    /// <summary>The same content and look; lists that show this one keep it.</summary>
    public Texture Copy(bool isTarget)
    {
        ReadBack();
        var copy = new Texture(Width, Height, isTarget) { Smooth = Smooth, Repeats = Repeats, AlphaLocked = AlphaLocked };
        pixels.CopyTo(copy.pixels, 0);
        return copy;
    }

    /// <summary>A piece, as far as there is so much.</summary>
    public Texture Cut(int x, int y, int width, int height)
    {
        var piece = new Texture(Math.Min(width, Width - x), Math.Min(height, Height - y));
        for (int row = 0; row < piece.Height; row++)
            pixels.AsSpan((y + row) * Width + x, piece.Width).CopyTo(piece.pixels.AsSpan(row * piece.Width));
        return piece;
    }

    public int Width { get; }
    public int Height { get; }
    public bool IsTarget { get; }

    /// <summary>Bilinear, else nearest.</summary>
    public bool Smooth { get; set; }

    /// <summary>Beyond its edges it begins again, else its edges go on.</summary>
    public bool Repeats { get; set; }

    /// <summary>Of a target: what is played into it leaves its alpha as it is.</summary>
    public bool AlphaLocked { get; set; }

    /// <summary>A list that is still to be played shows it: neither its pixels nor its copy on the card may go.</summary>
    public bool IsHeld => Volatile.Read(ref holds) > 0;

    internal void Hold() => Interlocked.Increment(ref holds);
    internal void LetGo() => Interlocked.Decrement(ref holds);

    /// <summary>Row 0 on top, alpha not multiplied in. Call <see cref="Changed"/> after writing.</summary>
    public Span<Rgba> Pixels => pixels;

    public void Changed()
    {
        Stale = true;
        Version++;
    }

    /// <summary>The card gets the pixels as they are now.</summary>
    internal void Settle()
    {
        Stale = false;
        Opaque = !IsTarget && Array.TrueForAll(pixels, pixel => pixel.A == 255);
    }

    /// <summary>Fetches a target's pixels, once after a play. Waits for the card, and for the UI thread.</summary>
    public void ReadBack()
    {
        if (Unread) Machine.Current.Ui.Run(() => Machine.Current.Renderer?.ReadBack(this), wait: true);
    }

    /// <summary>A PNG, a JPEG or the first picture of a GIF; null for anything that isn't a whole picture.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || codec.Info.Width > MaxSide || codec.Info.Height > MaxSide) return null;
        var texture = new Texture(codec.Info.Width, codec.Info.Height);
        // No colour space: colours come out as they are stored.
        var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        unsafe
        {
            fixed (Rgba* target = texture.pixels)
                return codec.GetPixels(info, (nint)target) == SKCodecResult.Success ? texture : null;
        }
    }

    public byte[] EncodePng() => Png.Encode(Width, Height, MemoryMarshal.AsBytes<Rgba>(pixels));

    /// <summary>The card's copy goes when no screen shows it any more, and no list that is still to be played.</summary>
    public void Dispose()
    {
        if (Disposed) return;
        Disposed = true;
        GC.SuppressFinalize(this);
        DisposedTextures.Add(this);
    }

    /// <summary>The card's copy can only be freed by the UI thread: the texture comes to life again until then.</summary>
    ~Texture()
    {
        if (CardTexture != 0) DisposedTextures.Add(this);
    }
}
