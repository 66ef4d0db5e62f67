using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Draws in memory and copies the result to the window, for machines without a graphics card.</summary>
internal sealed unsafe class ProcessorSurface : IWindowSurface
{
    private readonly MemorySurface memory = new();
    private readonly SDL_Window* window;

    public ProcessorSurface(SDL_Window* window)
    {
        this.window = window;

        // Else the pixels would reach an X11 window through OpenGL, which only costs time here.
        if (SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        if (SDL_GetWindowSurface(window) is null)
            throw new WindowException(SDL_GetError() ?? "");
    }

    public SKCanvas? Begin() => memory.Begin();

    public void End()
    {
        using var pixels = memory.PeekPixels();
        var shown = SDL_GetWindowSurface(window);
        if (shown is null)
            return;

        var format = pixels.ColorType == SKColorType.Bgra8888 ? SDL_PIXELFORMAT_BGRA32 : SDL_PIXELFORMAT_RGBA32;
        var picture = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, format, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetSurfaceBlendMode(picture, SDL_BlendMode.SDL_BLENDMODE_NONE);
        SDL_BlitSurface(picture, null, shown, null);
        SDL_DestroySurface(picture);
        SDL_UpdateWindowSurface(window);
    }

    public SKImage Snapshot() => memory.Snapshot()!;

    public void Dispose()
    {
        SDL_DestroyWindowSurface(window);
        memory.Dispose();
    }
}
