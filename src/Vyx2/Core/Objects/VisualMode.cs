namespace Vyx2.Core;

/// <summary>One of several looks of a screen. It lists the objects that are visible in this mode.</summary>
[Authored]
public sealed class VisualMode
{
    /// <summary>Raised when this mode is to be shown instead of the current one.</summary>
    public event Action<VisualMode>? Switched;

    public string Name { get; set; } = "";

    public SceneObject[] VisibleObjects { get; set; } = [];

    public void SetActive(bool isActive) => VisibleObjects.SetActive(isActive);

    public void Switch() => Switched?.Invoke(this);
}
