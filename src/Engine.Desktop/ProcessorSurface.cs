using System.Runtime.InteropServices;
using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Draws in memory and copies changed areas to the window, for machines without a graphics card.</summary>
internal sealed unsafe class ProcessorSurface : IWindowSurface
{
    private static ReadOnlySpan<byte> Known => "vyx2.known"u8;

    private readonly MemorySurface memory = new();
    private readonly SDL_Window* window;
    private readonly List<SDL_Rect> areas = [];

    public ProcessorSurface(SDL_Window* window)
    {
        this.window = window;
        if (PixelsOf(window) is null)
            throw new WindowException(SDL_GetError() ?? "");
    }

    public Repaint Repaint => memory.Repaint;

    /// <summary>The pixels that the window shows after an update; null if the system provides none.</summary>
    public static SDL_Surface* PixelsOf(SDL_Window* window)
    {
        // Otherwise an X11 window would get its pixels through OpenGL, which only costs time here.
        if (SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        return SDL_GetWindowSurface(window);
    }

    public SKCanvas? Begin() => memory.Begin();

    public void End()
    {
        using var pixels = memory.PeekPixels();
        var shown = SDL_GetWindowSurface(window);
        if (shown is null)
            return;

        areas.Clear();
        if (IsNew(shown))
            areas.Add(new SDL_Rect { w = pixels.Width, h = pixels.Height });
        else
            areas.AddRange(memory.Painted.Select(static area => new SDL_Rect { x = area.Left, y = area.Top, w = area.Width, h = area.Height }));
        if (areas.Count > 0)
            Show(pixels, shown);
    }

    public void ShowAgain() => SDL_UpdateWindowSurface(window);

    public SKImage Snapshot() => memory.Snapshot()!;

    public void Dispose()
    {
        SDL_DestroyWindowSurface(window);
        memory.Dispose();
    }

    /// <summary>Whether the window has a new, empty surface, as after a change of size.</summary>
    private static bool IsNew(SDL_Surface* surface)
    {
        var properties = SDL_GetSurfaceProperties(surface);
        if (SDL_GetBooleanProperty(properties, Known, false))
            return false;

        SDL_SetBooleanProperty(properties, Known, true);
        return true;
    }

    private void Show(SKPixmap pixels, SDL_Surface* shown)
    {
        var format = pixels.ColorType == SKColorType.Bgra8888 ? SDL_PIXELFORMAT_BGRA32 : SDL_PIXELFORMAT_RGBA32;
        var picture = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, format, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetSurfaceBlendMode(picture, SDL_BlendMode.SDL_BLENDMODE_NONE);
        fixed (SDL_Rect* all = CollectionsMarshal.AsSpan(areas))
        {
            for (var i = 0; i < areas.Count; i++)
            {
                var place = all[i];
                SDL_BlitSurface(picture, all + i, shown, &place);
            }

            SDL_UpdateWindowSurfaceRects(window, all, areas.Count);
        }

        SDL_DestroySurface(picture);
    }
}
