namespace Vyx2.Creations;

/// <summary>Slides in beside the creation that fills the screen, which makes room for it.</summary>
public interface ISidePanel : IDisposable
{
    event Action? ShowBegan;

    event Action? HideBegan;

    bool IsVisible { get; }

    void Hide();
}
