using Engine.Storage;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>The native window, with the surface for drawing its content.</summary>
internal sealed unsafe class Window : IDisposable
{
    private const int SmallestSide = 320;
    private const string LeftKey = "Window.Left";
    private const string TopKey = "Window.Top";
    private const string WidthKey = "Window.Width";
    private const string HeightKey = "Window.Height";
    private const string MaximizedKey = "Window.IsMaximized";

    private SDL_Window* handle;
    private (int Left, int Top)? place;

    private Window(SDL_Window* handle, IWindowSurface surface)
    {
        this.handle = handle;
        Surface = surface;
    }

    /// <summary>Pixels per window unit.</summary>
    public float PixelDensity => Math.Max(0.1f, SDL_GetWindowPixelDensity(handle));

    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(handle, &width, &height);
            return (width, height);
        }
    }

    public float Dpi => 96f * SDL_GetWindowDisplayScale(handle);

    /// <summary>The refresh rate of the screen in hertz; 0 if the machine does not tell.</summary>
    public float RefreshRate
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(handle));
            return mode is null ? 0f : mode->refresh_rate;
        }
    }

    public bool HasFocus => (SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;

    public IWindowSurface Surface { get; }

    public SDL_Window* Handle => handle;

    /// <summary>Opens a hidden window. It is drawn by the graphics card or, if there is none, by the processor.</summary>
    /// <param name="width">The width, in units that look equally large on every screen.</param>
    /// <param name="height">The height, in the same units. The window shrinks to fit the screen, and is upright on an upright screen.</param>
    /// <param name="anyOpenGL">Whether to draw with OpenGL even if it has no graphics card.</param>
    public static Window Open(string title, int width, int height, bool anyOpenGL = false)
    {
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        (width, height) = FitToScreen(width, height);
        OpenGLSurface.ChooseFormat();
        var handle = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        IWindowSurface? surface = handle is null ? null : OpenGLSurface.TryCreate(handle, anyOpenGL);
        if (surface is null)
        {
            Log.Info($"The processor draws the window. {SDL_GetError()}");
            if (handle is not null)
                SDL_DestroyWindow(handle);
            handle = SDL_CreateWindow(title, width, height, flags);
            if (handle is null)
                throw new WindowException(SDL_GetError() ?? "");
            surface = new ProcessorSurface(handle);
        }

        SDL_SetWindowMinimumSize(handle, SmallestSide, SmallestSide);
        return new Window(handle, surface);
    }

    public void SetIcon(Icon icon) => SDL_SetWindowIcon(handle, icon.Surface);

    /// <summary>Restores the size and position that the window had when it was last closed.</summary>
    public void Restore(Settings settings)
    {
        // A window that was maximised until its first end has no size to restore yet.
        if (settings.Has(WidthKey))
        {
            SDL_SetWindowSize(handle, settings.GetInt(WidthKey), settings.GetInt(HeightKey));
            place = (settings.GetInt(LeftKey), settings.GetInt(TopKey));
            SDL_SetWindowPosition(handle, place.Value.Left, place.Value.Top);
        }

        if (settings.GetInt(MaximizedKey) != 0)
            SDL_MaximizeWindow(handle);
    }

    public void Remember(Settings settings)
    {
        const SDL_WindowFlags elsewhere = SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        var state = SDL_GetWindowFlags(handle);
        int x, y, width, height;
        if ((state & elsewhere) == 0 && SDL_GetWindowPosition(handle, &x, &y) && SDL_GetWindowSize(handle, &width, &height))
        {
            settings.Set(LeftKey, x);
            settings.Set(TopKey, y);
            settings.Set(WidthKey, width);
            settings.Set(HeightKey, height);
        }

        settings.Set(MaximizedKey, (state & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0 ? 1 : 0);
    }

    public void Show()
    {
        SDL_ShowWindow(handle);
        FitFrameToScreen(handle, place);
    }

    public void BringToFront()
    {
        if ((SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            SDL_RestoreWindow(handle);
        SDL_RaiseWindow(handle);
        X11Front.Bring(handle);
    }

    /// <summary>Draws the present content of the stage with this window's surface and returns the picture.</summary>
    public SKImage TakePicture()
    {
        var canvas = Surface.Begin() ?? throw new InvalidOperationException("The window shows nothing at the moment.");
        App.Stage.Draw(canvas, App.Screen.Width, App.Screen.Height);
        return Surface.Snapshot();
    }

    public void SavePicture(string path)
    {
        using var picture = TakePicture();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        png.SaveTo(file);
    }

    public void Dispose()
    {
        if (handle is null)
            return;

        Surface.Dispose();
        SDL_DestroyWindow(handle);
        handle = null;
    }

    private static (int Width, int Height) FitToScreen(int width, int height)
    {
        var screen = SDL_GetPrimaryDisplay();
        var scale = SDL_GetDisplayContentScale(screen);
        SDL_Rect room;
        if (scale <= 0f || !SDL_GetDisplayUsableBounds(screen, &room))
            return (width, height);

        if (width > height && room.w < room.h)
            (width, height) = (height, width);
        scale = Math.Min(scale, Math.Min((float)room.w / width, (float)room.h / height));
        return ((int)(width * scale), (int)(height * scale));
    }

    /// <summary>
    /// Makes the window fit the screen together with its frame, so that the title bar can be
    /// reached. Only an open window knows the size of its frame.
    /// </summary>
    /// <param name="place">The place that the window should have; some window managers forget it while the window opens. Null leaves the choice to them.</param>
    private static void FitFrameToScreen(SDL_Window* handle, (int Left, int Top)? place)
    {
        SDL_Rect room;
        int top, left, bottom, right, width, height, x, y;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(handle), &room) || !SDL_GetWindowBordersSize(handle, &top, &left, &bottom, &right)
            || !SDL_GetWindowSize(handle, &width, &height) || !SDL_GetWindowPosition(handle, &x, &y))
            return;

        (x, y) = place ?? (x, y);
        var (widest, highest) = (room.w - left - right, room.h - top - bottom);
        if (width > widest || height > highest)
            SDL_SetWindowSize(handle, width = Math.Min(width, widest), height = Math.Min(height, highest));
        SDL_SetWindowPosition(handle, Math.Clamp(x, room.x + left, room.x + left + widest - width), Math.Clamp(y, room.y + top, room.y + top + highest - height));
    }
}
