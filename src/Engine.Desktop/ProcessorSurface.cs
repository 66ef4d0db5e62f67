using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Draws in memory and shows the result as one texture, for machines without OpenGL.</summary>
internal sealed unsafe class ProcessorSurface : IWindowSurface
{
    private readonly MemorySurface memory = new();
    private readonly SDL_Renderer* renderer;
    private SDL_Texture* texture;
    private (int Width, int Height) textureSize;

    public ProcessorSurface(SDL_Window* window)
    {
        renderer = SDL_CreateRenderer(window, (byte*)null);
        if (renderer is null)
            throw new WindowException(SDL_GetError() ?? "");

        SDL_SetRenderVSync(renderer, 1);
    }

    public SKCanvas? Begin() => memory.Begin();

    public void End()
    {
        using var pixels = memory.PeekPixels();
        if (texture is null || textureSize != (pixels.Width, pixels.Height))
        {
            if (texture is not null)
                SDL_DestroyTexture(texture);
            textureSize = (pixels.Width, pixels.Height);
            var format = pixels.ColorType == SKColorType.Bgra8888 ? SDL_PIXELFORMAT_BGRA32 : SDL_PIXELFORMAT_RGBA32;
            texture = SDL_CreateTexture(renderer, format, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, pixels.Width, pixels.Height);
        }

        SDL_UpdateTexture(texture, null, pixels.GetPixels(), pixels.RowBytes);
        SDL_RenderTexture(renderer, texture, null, null);
        SDL_RenderPresent(renderer);
    }

    public SKImage Snapshot() => memory.Snapshot()!;

    public void Dispose()
    {
        if (texture is not null)
            SDL_DestroyTexture(texture);
        SDL_DestroyRenderer(renderer);
        memory.Dispose();
    }
}
