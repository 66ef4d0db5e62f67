namespace Vyx2.Creations;

/// <summary>A panel that slides in beside a creation in the preview, which moves aside for it.</summary>
public interface ISidePanel : IDisposable
{
    event Action? ShowBegan;

    event Action? HideBegan;

    bool IsVisible { get; }

    void Hide();
}
