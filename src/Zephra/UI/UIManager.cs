using Engine.UI;

namespace Zephra.UI;

/// <summary>Opens screens on the layers of the root canvas.</summary>
public sealed class UIManager : IDisposable
{
    public Canvas? RootCanvas { get; private set; }

    public void Initialize()
    {
        if (!RootCanvas.IsAlive())
            RootCanvas = SceneObjectCreator.CreateCanvas();
    }

    public void Dispose()
    {
    }
}
