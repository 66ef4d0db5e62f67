/*
 * Carries out the runtime's requests to the desktop, mostly through SDL: clipboard, cursor, links,
 * pictures, text input and the end of the program. Quit and Restart only set flags. The frame loop
 * polls IsQuitting and stops, and DesktopProgram then asks TakeRestart whether to run the program
 * again. The same instance serves all these runs, so its state outlives each of them.
 */
using System.ComponentModel;
using System.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

internal sealed unsafe class DesktopPlatform(Window window) : IPlatform
{
    private readonly Dictionary<Cursor, nint> shapes = [];
    /// <summary>
    /// Volatile, because signal handlers call Quit on another thread while the frame loop reads the
    /// flag.
    /// </summary>
    private volatile bool isQuitting;
    private volatile bool isRestarting;
    /// <summary>
    /// While this is false, textArea is out of date and must not be compared.
    /// </summary>
    private bool takesText;
    private Rect textArea;

    public string Name =>
        OperatingSystem.IsWindows() ? "windows-desktop" : OperatingSystem.IsMacOS() ? "mac-desktop" : "linux-desktop";

    public string ClipboardText
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public Cursor Cursor
    {
        get;
        set
        {
            if (value != field)
                SDL_SetCursor(ShapeOf(field = value));
        }
    }

    public bool IsQuitting => isQuitting;

    public Task<bool> OpenUrl(string address)
    {
        if (!Links.CanOpen(address))
        {
            Log.Warning("A link that is none of the web, to a mailbox or to a store was not opened");
            return Task.FromResult(false);
        }

        // The system gets the escaped form, in which a space is %20, for example.
        var link = new Uri(address).AbsoluteUri;
        if (OperatingSystem.IsLinux())
            return LinuxLinks.Open(link);

        bool opens = SDL_OpenURL(link);
        if (!opens)
            Log.Warning($"The link could not be opened: {SDL_GetError()}");
        return Task.FromResult(opens);
    }

    /// <summary>
    /// True means that the picture was saved, even if no viewer could show it. A file of the same
    /// name is overwritten.
    /// </summary>
    public bool SharePicture(byte[] png, string fileName)
    {
        try
        {
            var folder = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.Create);
            // Directories in the name are dropped, so "a/b.png" becomes "b.png" in the pictures
            // folder.
            var path = Path.Combine(folder, Path.GetFileName(fileName));
            File.WriteAllBytes(path, png);
            Show(path);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Exception(e, "The picture could not be kept");
            return false;
        }
    }

    private static void Show(string file)
    {
        try
        {
            using var viewer = Process.Start(new ProcessStartInfo(file) { UseShellExecute = true });
        }
        catch (Exception e) when (e is Win32Exception or IOException)
        {
            Log.Exception(e, "The picture was kept but could not be shown");
        }
    }

    public void StartTextInput(Rect area)
    {
        if (takesText && area == textArea)
            return;

        var density = window.PixelDensity;
        // The area comes in pixels with y upwards, but SDL wants window units with y downwards.
        // With a density of 2, a screen 1440 pixels high and a YMax of 1400, y is (1440 - 1400) /
        // 2 = 20.
        var place = new SDL_Rect
        {
            x = (int)(area.XMin / density),
            y = (int)((App.Screen.Height - area.YMax) / density),
            w = (int)(area.Width / density),
            h = (int)(area.Height / density),
        };
        SDL_SetTextInputArea(window.Handle, &place, 0);
        textArea = area;
        // If input is already on, a new area only moves the place.
        if (!takesText)
            SDL_StartTextInput(window.Handle);
        takesText = true;
    }

    public void StopTextInput()
    {
        if (takesText)
            SDL_StopTextInput(window.Handle);
        takesText = false;
    }

    public void Quit() => (isQuitting, isRestarting) = (true, false);

    /// <summary>
    /// The restart flag is set first, so a loop on another thread that sees isQuitting also finds
    /// the wish to restart.
    /// </summary>
    public void Restart() => (isRestarting, isQuitting) = (true, true);

    /// <summary>Whether the program is to start again after its end. Asking resets the answer to false.</summary>
    public bool TakeRestart()
    {
        var isWanted = isRestarting;
        // Both flags must be cleared, or the next run would end before its first frame. After a
        // plain Quit, isQuitting stays set.
        if (isWanted)
            isRestarting = isQuitting = false;
        return isWanted;
    }

    /// <summary>
    /// Creates each shape at its first use and keeps it as nint, since a pointer type cannot be a
    /// type argument.
    /// </summary>
    private SDL_Cursor* ShapeOf(Cursor cursor)
    {
        if (!shapes.TryGetValue(cursor, out var shape))
        {
            shapes[cursor] = shape = (nint)SDL_CreateSystemCursor(cursor switch
            {
                Cursor.Hand => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
                Cursor.Text => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
                _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
            });
        }

        return (SDL_Cursor*)shape;
    }
}
