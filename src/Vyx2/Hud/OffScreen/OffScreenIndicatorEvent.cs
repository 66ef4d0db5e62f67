namespace Vyx2.Hud;

/// <summary>Asks the room to bring an object into view, such as the target of a clicked mark.</summary>
public sealed class OffScreenIndicatorEvent(OffScreenIndicatorEventType type, Transform? target) : EventBase
{
    public OffScreenIndicatorEventType Type { get; } = type;

    public Transform? Target { get; } = target;
}
