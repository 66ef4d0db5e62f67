namespace Vyx2.Hud;

/// <summary>Asks the room to bring something into view, such as what a mark at the edge stands for.</summary>
public sealed class OffScreenIndicatorEvent(OffScreenIndicatorEventType type, Transform? target) : EventBase
{
    public OffScreenIndicatorEventType Type { get; } = type;

    public Transform? Target { get; } = target;
}
