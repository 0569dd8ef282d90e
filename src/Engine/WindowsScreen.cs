using System.Runtime.InteropServices;

namespace Brenquist.Engine;

/// <summary>What only Windows has to be asked, or told.</summary>
static unsafe partial class WindowsScreen
{
    [StructLayout(LayoutKind.Sequential, Size = 40)]
    struct PixelFormat
    {
        public ushort Size, Version;
        public uint Flags;
        public byte Type, ColorBits;
    }

    /// <summary>Without a driver for its graphics card Windows offers an OpenGL of 1997, on which the library crashes.</summary>
    public static bool OffersOpenGl()
    {
        // Windows has to know before the first window that the program counts in real pixels, or it may enlarge a blurred picture.
        // The library says so, too, but later.
        const nint eachScreen = -4;
        if (OperatingSystem.IsWindowsVersionAtLeast(10, 0, 15063)) _ = SetProcessDpiAwarenessContext(eachScreen);

        const uint drawToWindow = 4, supportOpenGl = 32, doubleBuffer = 1;
        nint window = CreateWindowExW(0, "STATIC", "", 0, 0, 0, 1, 1, 0, 0, 0, 0), device = GetDC(window), plain = 0, modern = 0;
        try
        {
            PixelFormat format = new() { Size = 40, Version = 1, Flags = drawToWindow | supportOpenGl | doubleBuffer, ColorBits = 24 };
            if (SetPixelFormat(device, ChoosePixelFormat(device, &format), &format) == 0) return false;
            plain = wglCreateContext(device);
            if (wglMakeCurrent(device, plain) == 0) return false;
            var create = (delegate* unmanaged<nint, nint, int*, nint>)wglGetProcAddress("wglCreateContextAttribsARB");
            fixed (int* wanted = Window.WantedOpenGl)
                if (create != null) modern = create(device, 0, wanted);
            return modern != 0;
        }
        finally
        {
            _ = wglMakeCurrent(0, 0);
            if (modern != 0) _ = wglDeleteContext(modern);
            if (plain != 0) _ = wglDeleteContext(plain);
            _ = ReleaseDC(window, device);
            _ = DestroyWindow(window);
        }
    }

    /// <summary>A program with windows has no error output there that anybody reads.</summary>
    public static void Tell(string title, string text) => _ = MessageBoxW(0, text, title, 0);

    /// <summary>An input method that is on keeps the keys that write for itself: the game doesn't hear of them.</summary>
    public static void LetInputMethodWrite(void* window, bool allowed)
    {
        const uint theUsualOne = 0x10;
        _ = ImmAssociateContextEx((nint)window, 0, allowed ? theUsualOne : 0);
    }

    [LibraryImport("imm32.dll")]
    private static partial int ImmAssociateContextEx(nint window, nint method, uint which);

    [LibraryImport("user32.dll")]
    private static partial int SetProcessDpiAwarenessContext(nint context);

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial nint CreateWindowExW(uint look, string kind, string title, uint style, int x, int y, int width, int height, nint parent, nint menu, nint module, nint data);

    [LibraryImport("user32.dll")]
    private static partial int DestroyWindow(nint window);

    [LibraryImport("user32.dll")]
    private static partial nint GetDC(nint window);

    [LibraryImport("user32.dll")]
    private static partial int ReleaseDC(nint window, nint device);

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint window, string text, string title, uint kind);

    [LibraryImport("gdi32.dll")]
    private static partial int ChoosePixelFormat(nint device, PixelFormat* format);

    [LibraryImport("gdi32.dll")]
    private static partial int SetPixelFormat(nint device, int number, PixelFormat* format);

    [LibraryImport("opengl32.dll")]
    private static partial nint wglCreateContext(nint device);

    [LibraryImport("opengl32.dll")]
    private static partial int wglMakeCurrent(nint device, nint context);

    [LibraryImport("opengl32.dll")]
    private static partial int wglDeleteContext(nint context);

    [LibraryImport("opengl32.dll", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint wglGetProcAddress(string name);
}
