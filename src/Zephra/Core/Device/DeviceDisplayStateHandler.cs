namespace Zephra.Core;

/// <summary>Reports each new size of the rectangle that it is on.</summary>
public sealed class DeviceDisplayStateHandler : Component
{
    public Action? Callback { get; set; }

    protected override void OnRectChanged() => Callback?.Invoke();
}
