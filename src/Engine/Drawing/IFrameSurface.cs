using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The destination of a frame's picture: the back buffer of the window, or memory.</summary>
public interface IFrameSurface
{
    /// <summary>Records what has changed since the last frame; null if every frame is painted as a whole.</summary>
    Repaint? Repaint => null;

    /// <summary>Returns the canvas for the next picture, in the size of the screen; null while nothing can be shown.</summary>
    SKCanvas? Begin();

    void End();

    /// <summary>Creates a surface for a texture that is drawn into, on the same device as the frames.</summary>
    SKSurface CreateSurface(SKImageInfo info) => SKSurface.Create(info);

    /// <summary>
    /// Frees pictures on the graphics card that were not drawn for the given time. Called now and then after
    /// a frame. If the processor stands in for the card, such pictures take up the program's own memory.
    /// </summary>
    void FreeIdle(TimeSpan rest)
    {
    }
}
