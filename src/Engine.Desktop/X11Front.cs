using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>
/// Brings a window to the front on X11. Some window managers refuse that if a program asks
/// for it by itself, so the request is sent as one of the player.
/// </summary>
internal static unsafe partial class X11Front
{
    private const string Library = "libX11.so.6";
    private const int ClientMessage = 33;
    private const int NumbersOf32Bits = 32;
    private const nint PlayersWish = 2;
    private const nint ToWindowManager = (1 << 19) | (1 << 20);

    /// <summary>Brings the window to the front; does nothing if it is not an X11 window.</summary>
    public static void Bring(SDL_Window* window)
    {
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, IntPtr.Zero);
        if (display == IntPtr.Zero)
            return;

        var message = new Message
        {
            Type = ClientMessage,
            Window = (nuint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0),
            Name = XInternAtom(display, "_NET_ACTIVE_WINDOW", onlyIfExists: 0),
            Format = NumbersOf32Bits,
            Source = PlayersWish,
        };
        _ = XSendEvent(display, XDefaultRootWindow(display), propagates: 0, ToWindowManager, &message);
        _ = XFlush(display);
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport(Library)]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport(Library)]
    private static partial int XSendEvent(nint display, nuint window, int propagates, nint mask, Message* message);

    [LibraryImport(Library)]
    private static partial int XFlush(nint display);

    /// <summary>
    /// An event for the window manager. Its size must be that of the library's largest event,
    /// because the library always copies that many bytes.
    /// </summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Message
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nuint Window;
        public nuint Name;
        public int Format;
        public nint Source;
    }
}
