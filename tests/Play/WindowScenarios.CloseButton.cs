using System.Runtime.InteropServices;

namespace Brenquist.Play;

static partial class WindowScenarios
{
    /// <summary>What a window manager sends when the player presses the button. There is none on a bare test screen.</summary>
    static unsafe void PressCloseButton(string window)
    {
        const int clientMessage = 33;
        nint display = XOpenDisplay(null);
        var message = new ClientMessage
        {
            Type = clientMessage, Window = nint.Parse(window), Format = 32,
            MessageType = XInternAtom(display, "WM_PROTOCOLS", 0), Protocol = XInternAtom(display, "WM_DELETE_WINDOW", 0),
        };
        _ = XSendEvent(display, message.Window, 0, 0, &message);
        _ = XCloseDisplay(display);
    }

    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct ClientMessage
    {
        public int Type;
        public nint Serial;
        public int SendEvent;
        public nint Display, Window, MessageType;
        public int Format;
        public nint Protocol;
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static unsafe partial int XSendEvent(nint display, nint window, int propagate, nint mask, ClientMessage* message);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
