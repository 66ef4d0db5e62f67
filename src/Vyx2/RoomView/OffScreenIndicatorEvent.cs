namespace Vyx2.RoomView;

public enum OffScreenIndicatorEventType
{
    /// <summary>The camera goes to an avatar and follows it.</summary>
    Clicked = 0,

    FollowObject = 1,
}

/// <summary>Brings something of the room into view.</summary>
public sealed class OffScreenIndicatorEvent(OffScreenIndicatorEventType type, Transform target) : EventBase
{
    public OffScreenIndicatorEventType Type { get; } = type;

    public Transform Target { get; } = target;
}
