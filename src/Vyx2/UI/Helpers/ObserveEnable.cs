namespace Vyx2.UI;

/// <summary>Tells others when its object is shown and hidden.</summary>
public sealed class ObserveEnable : Component
{
    public event Action<bool>? OnEnableChanged;

    protected override void OnEnabled() => OnEnableChanged?.Invoke(true);

    protected override void OnDisabled() => OnEnableChanged?.Invoke(false);

    protected override void OnRemoved() => OnEnableChanged = null;
}
