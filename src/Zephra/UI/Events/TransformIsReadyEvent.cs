namespace Zephra.UI;

public enum TransformIsReadyEventType
{
    ACTIVITY_BAR_VIP_BUTTON_CONTAINER_READY = 0,
}

/// <summary>A place on the screen waits for what the game puts there.</summary>
public sealed class TransformIsReadyEvent(TransformIsReadyEventType type, Transform transform) : EventBase
{
    public TransformIsReadyEventType Type { get; } = type;

    public Transform Transform { get; } = transform;
}
