using System.Runtime.InteropServices;

namespace Brenquist.Engine;

// What an X display is asked before there is a window.
sealed unsafe partial class Window
{
    /// <summary>The drivers of some older graphics cards have only OpenGL 2, on which the library crashes.</summary>
    static bool OffersOpenGl(nint display)
    {
        var create = (delegate* unmanaged<nint, nint, nint, int, int*, nint>)glXGetProcAddressARB("glXCreateContextAttribsARB");
        int count;
        nint* formats = glXChooseFBConfig(display, XDefaultScreen(display), null, &count);
        if (create == null || formats == null) return false;
        nint context = 0, usual = XSetErrorHandler((nint)(delegate* unmanaged<nint, nint, int>)&Ignore);
        fixed (int* wanted = WantedOpenGl)
            for (int i = 0; i < count && context == 0; i++) context = create(display, formats[i], 0, 1, wanted);
        _ = XSync(display, 0);
        _ = XSetErrorHandler(usual);
        _ = XFree(formats);
        if (context != 0) glXDestroyContext(display, context);
        return context != 0;
    }

    /// <summary>The display's refusal would end the program.</summary>
    [UnmanagedCallersOnly]
    static int Ignore(nint display, nint error) => 0;

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XDefaultScreen(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(nint handler);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discard);

    [LibraryImport("libX11.so.6")]
    private static partial int XFree(void* data);

    [LibraryImport("libGL.so.1")]
    private static partial int glXQueryExtension(nint display, int* error, int* @event);

    [LibraryImport("libGL.so.1", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint glXGetProcAddressARB(string name);

    [LibraryImport("libGL.so.1")]
    private static partial nint* glXChooseFBConfig(nint display, int screen, int* attributes, int* count);

    [LibraryImport("libGL.so.1")]
    private static partial void glXDestroyContext(nint display, nint context);
}
