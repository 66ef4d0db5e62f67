namespace Vyx2.MainHud;

public enum OffScreenIndicatorEventType
{
    Clicked = 0,
    FollowObject = 1,
}

/// <summary>The player wants to see what a mark stands for.</summary>
public sealed class OffScreenIndicatorEvent(OffScreenIndicatorEventType type, Transform? target) : EventBase
{
    public OffScreenIndicatorEventType Type { get; } = type;

    public Transform? Target { get; } = target;
}
