namespace Vyx2.UI;

/// <summary>Raises an event when its object is shown or hidden.</summary>
public sealed class ObserveEnable : Component
{
    public event Action<bool>? OnEnableChanged;

    protected override void OnEnabled() => OnEnableChanged?.Invoke(true);

    protected override void OnDisabled() => OnEnableChanged?.Invoke(false);

    protected override void OnRemoved() => OnEnableChanged = null;
}
