using Engine.Drawing;
using SkiaSharp;

namespace Engine.Desktop;

internal interface IWindowSurface : IFrameSurface, IDisposable
{
    /// <summary>Copies what was drawn since <see cref="IFrameSurface.Begin"/> into memory.</summary>
    SKImage Snapshot();

    /// <summary>Called when the window has lost what it showed.</summary>
    void ShowAgain();
}
