using System.Runtime.InteropServices;

namespace Brenquist.Engine;

// A plain X display only counts time since the last key. Desktops have their own clocks, and a service that stops them.
sealed partial class WakefulScreen
{
    const string Service = "org.freedesktop.ScreenSaver";

    nint display, desktop;

    void StirDesktop()
    {
        if (display == 0) display = XOpenDisplay(0);
        if (display != 0)
        {
            _ = XResetScreenSaver(display);
            _ = XFlush(display);
        }
        // Without an address the library would start a bus of its own.
        if (desktop == 0 && Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") is not (null or "")) Inhibit();
    }

    /// <summary>It holds as long as the connection.</summary>
    unsafe void Inhibit()
    {
        const int session = 0, text = 's';
        desktop = dbus_bus_get_private(session, 0);
        if (desktop == 0) return;
        dbus_connection_set_exit_on_disconnect(desktop, 0);
        nint call = dbus_message_new_method_call(Service, "/org/freedesktop/ScreenSaver", Service, "Inhibit");
        byte* place = stackalloc byte[128];    // its iterator, which takes 72
        dbus_message_iter_init_append(call, place);
        foreach (string word in (string[])[title, Reason])
        {
            nint letters = Marshal.StringToCoTaskMemUTF8(word);
            _ = dbus_message_iter_append_basic(place, text, &letters);
            Marshal.FreeCoTaskMem(letters);
        }
        _ = dbus_connection_send(desktop, call, 0);
        dbus_connection_flush(desktop);
        dbus_message_unref(call);
    }

    void LetDesktopRest()
    {
        if (desktop == 0) return;
        dbus_connection_close(desktop);
        dbus_connection_unref(desktop);
        desktop = 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XResetScreenSaver(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    const string Bus = "libdbus-1.so.3";

    [LibraryImport(Bus)]
    private static partial nint dbus_bus_get_private(int bus, nint error);

    [LibraryImport(Bus)]
    private static partial void dbus_connection_set_exit_on_disconnect(nint connection, int exits);

    [LibraryImport(Bus, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint dbus_message_new_method_call(string service, string path, string face, string method);

    [LibraryImport(Bus)]
    private static unsafe partial void dbus_message_iter_init_append(nint message, byte* iterator);

    [LibraryImport(Bus)]
    private static unsafe partial int dbus_message_iter_append_basic(byte* iterator, int type, nint* value);

    [LibraryImport(Bus)]
    private static partial int dbus_connection_send(nint connection, nint message, nint serial);

    [LibraryImport(Bus)]
    private static partial void dbus_connection_flush(nint connection);

    [LibraryImport(Bus)]
    private static partial void dbus_message_unref(nint message);

    [LibraryImport(Bus)]
    private static partial void dbus_connection_close(nint connection);

    [LibraryImport(Bus)]
    private static partial void dbus_connection_unref(nint connection);
}
