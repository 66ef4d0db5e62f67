using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Shows the program's icon in the middle of the screen until the window has something to show.</summary>
internal sealed unsafe class Splash : IDisposable
{
    private SDL_Window* handle;

    public Splash(string title, Icon icon)
    {
        var picture = icon.Surface;
        handle = SDL_CreateWindow(title, picture->w, picture->h, SDL_WindowFlags.SDL_WINDOW_BORDERLESS | SDL_WindowFlags.SDL_WINDOW_TRANSPARENT);
        if (handle is null)
            return;

        SDL_SetWindowIcon(handle, picture);
        SDL_SetWindowShape(handle, picture);
        SDL_BlitSurface(picture, null, ProcessorSurface.PixelsOf(handle), null);
        SDL_UpdateWindowSurface(handle);
    }

    public void Dispose()
    {
        if (handle is not null)
            SDL_DestroyWindow(handle);
        handle = null;
    }
}
