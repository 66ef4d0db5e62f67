using Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>The program's icon, in the format of the windowing library.</summary>
internal sealed unsafe class Icon : IDisposable
{
    private readonly SKBitmap pixels;

    private Icon(Texture picture)
    {
        pixels = SKBitmap.FromImage(picture.Image).Copy(SKColorType.Rgba8888);
        Surface = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, SDL_PIXELFORMAT_RGBA32, pixels.GetPixels(), pixels.RowBytes);
    }

    public SDL_Surface* Surface { get; }

    /// <summary>Loads the icon. May run on any thread.</summary>
    /// <returns>Null if the picture cannot be read.</returns>
    public static Icon? TryLoad(string path)
    {
        try
        {
            var picture = Texture.Load(path);
            var icon = new Icon(picture);
            picture.DestroyNow();
            return icon;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The program has no icon: {e.Message}");
            return null;
        }
    }

    public void Dispose()
    {
        SDL_DestroySurface(Surface);
        pixels.Dispose();
    }
}
