using Engine.Drawing;
using SkiaSharp;

namespace Engine.Desktop;

internal interface IWindowSurface : IFrameSurface, IDisposable
{
    /// <summary>Copies everything drawn since <see cref="IFrameSurface.Begin"/> into an image in memory.</summary>
    SKImage Snapshot();

    /// <summary>Called when the window has lost its content and must show it again.</summary>
    void ShowAgain();
}
