namespace Zephra.Core;

/// <summary>Calls back whenever the rectangle of its object changes its size.</summary>
public sealed class DeviceDisplayStateHandler : Component
{
    public Action? Callback { get; set; }

    protected override void OnRectChanged() => Callback?.Invoke();
}
