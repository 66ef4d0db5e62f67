using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Where a frame's picture goes: the window's back buffer, or memory.</summary>
public interface IFrameSurface
{
    /// <summary>Learns what has changed since the last frame; none where each frame is painted as a whole.</summary>
    Repaint? Repaint => null;

    /// <summary>The canvas of the next picture, as large as the screen; none while nothing can be shown.</summary>
    SKCanvas? Begin();

    void End();

    /// <summary>Makes a surface for a texture that is drawn into, where the frames are drawn.</summary>
    SKSurface CreateSurface(SKImageInfo info) => SKSurface.Create(info);

    /// <summary>
    /// Called now and then after a frame. Frees the graphics card of pictures that were not drawn for a while; where the
    /// processor stands in for the card, they take the memory of the program.
    /// </summary>
    void FreeIdle(TimeSpan rest)
    {
    }
}
