using System.Runtime.InteropServices;

namespace Brenquist.Play;

/// <summary>What the screen really shows, as somebody outside the program sees it.</summary>
static partial class Screen
{
    /// <summary>The content of a window, row by row, opaque.</summary>
    public static Rgba[] Look(string window, int width, int height)
    {
        const int wholePixels = 2;
        nint display = XOpenDisplay(null);
        nint image = XGetImage(display, nint.Parse(window), 0, 0, (uint)width, (uint)height, nuint.MaxValue, wholePixels);
        if (image == 0) throw new ScenarioException("the window can't be seen");
        var pixels = new Rgba[width * height];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = Rgba.FromArgb((int)XGetPixel(image, i % width, i / width)) with { A = 255 };
        _ = XDestroyImage(image);
        _ = XCloseDisplay(display);
        return pixels;
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial nint XGetImage(nint display, nint window, int x, int y, uint width, uint height, nuint planes, int format);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XGetPixel(nint image, int x, int y);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyImage(nint image);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
