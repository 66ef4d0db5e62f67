namespace Zephra.UI;

/// <summary>A place on the screen waits for what the game puts there.</summary>
public sealed class TransformIsReadyEvent(TransformIsReadyEventType type, Transform transform) : EventBase
{
    public TransformIsReadyEventType Type { get; } = type;

    public Transform Transform { get; } = transform;
}
