namespace Vyx2.Core;

/// <summary>One of several faces of a screen: the objects that only this one shows.</summary>
[Authored]
public sealed class VisualMode
{
    /// <summary>The mode asks to be the one that is shown.</summary>
    public event Action<VisualMode>? Switched;

    public string Name { get; set; } = "";

    public SceneObject[] VisibleObjects { get; set; } = [];

    public void SetActive(bool isActive) => VisibleObjects.SetActive(isActive);

    public void Switch() => Switched?.Invoke(this);
}
