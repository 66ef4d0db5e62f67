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
    private const string ScaleKey = "Window.Scale";
    private const string MaximizedKey = "Window.IsMaximized";

    private SDL_Window* handle;

    /// <summary>Where the window should open; null leaves the choice to the window manager.</summary>
    private SDL_Rect? place;

    /// <summary>The size of the window while it is not maximised, and the scaling of the screen for which it is meant.</summary>
    private (int Width, int Height, float Scale) size;

    private Window(SDL_Window* handle, IWindowSurface surface)
    {
        this.handle = handle;
        Surface = surface;
        var area = Area;
        size = (area.w, area.h, ScaleAt(area));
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

    /// <summary>Whether the window is maximised, or will be once it is open. The native window forgets this while it is minimised.</summary>
    public bool IsMaximized { private get; set; }

    public bool HasFocus => (SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;

    public IWindowSurface Surface { get; }

    public SDL_Window* Handle => handle;

    private SDL_Rect Area
    {
        get
        {
            SDL_Rect area;
            SDL_GetWindowPosition(handle, &area.x, &area.y);
            SDL_GetWindowSize(handle, &area.w, &area.h);
            return area;
        }
    }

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
        IsMaximized = settings.GetInt(MaximizedKey) != 0;
        if (!settings.Has(LeftKey))
            return;

        // A window that was maximised until its first end has no size to restore yet.
        size = (settings.GetInt(WidthKey, size.Width), settings.GetInt(HeightKey, size.Height), settings.GetFloat(ScaleKey, size.Scale));
        place = new SDL_Rect { x = settings.GetInt(LeftKey), y = settings.GetInt(TopKey), w = size.Width, h = size.Height };
        place = PutOnScreen(place.Value);
    }

    public void Remember(Settings settings)
    {
        var state = SDL_GetWindowFlags(handle);
        if ((state & SDL_WindowFlags.SDL_WINDOW_HIDDEN) != 0)
            return;

        var area = Area;
        var fillsScreen = IsMaximized || (state & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        settings.Set(LeftKey, area.x);
        settings.Set(TopKey, area.y);
        settings.Set(MaximizedKey, fillsScreen ? 1 : 0);
        if (fillsScreen)
            return;

        settings.Set(WidthKey, area.w);
        settings.Set(HeightKey, area.h);
        settings.Set(ScaleKey, size.Scale);
    }

    public void Show()
    {
        SDL_ShowWindow(handle);

        // Only an open window knows the size of its frame, and some window managers forget its place while it opens.
        PutOnScreen(place ?? Area);
        if (IsMaximized)
            SDL_MaximizeWindow(handle);
    }

    /// <summary>Keeps the window as large as it looked before when it comes to a screen of another scaling.</summary>
    public void FollowScreen()
    {
        if (IsMaximized || (SDL_GetWindowFlags(handle) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            return;

        // A window that has another size there was fitted to that screen already, for example to its half.
        var area = Area;
        if ((area.w, area.h) == (size.Width, size.Height) && ScaleAt(area) != size.Scale)
            PutOnScreen(area);
        else
            size = (area.w, area.h, ScaleAt(area));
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

    /// <summary>The scaling of the screen at this place or, if there is none, of the nearest one.</summary>
    private static float ScaleAt(SDL_Rect area) => SDL_GetDisplayContentScale(SDL_GetDisplayForRect(&area)) is > 0f and var scale ? scale : 1f;

    /// <summary>
    /// Puts the window onto the screen at this place, or else the nearest one, as large as it looked before. It
    /// fits there together with its frame, so that the title bar can be reached.
    /// </summary>
    /// <returns>The place that the window has got.</returns>
    private SDL_Rect PutOnScreen(SDL_Rect area)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForRect(&area), &room))
            return area;

        // Where the system does not tell the size of the frame, it counts as 0.
        int top, left, bottom, right;
        SDL_GetWindowBordersSize(handle, &top, &left, &bottom, &right);
        var scale = ScaleAt(area);
        area.w = Math.Min((int)MathF.Round(area.w * scale / size.Scale), room.w - left - right);
        area.h = Math.Min((int)MathF.Round(area.h * scale / size.Scale), room.h - top - bottom);
        area.x = Math.Clamp(area.x, room.x + left, room.x + room.w - right - area.w);
        area.y = Math.Clamp(area.y, room.y + top, room.y + room.h - bottom - area.h);
        size = (area.w, area.h, scale);
        SDL_SetWindowPosition(handle, area.x, area.y);
        SDL_SetWindowSize(handle, area.w, area.h);
        return area;
    }
}
