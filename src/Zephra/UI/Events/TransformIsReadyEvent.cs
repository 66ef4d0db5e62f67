namespace Zephra.UI;

/// <summary>A container on the screen is ready for the content that the game adds.</summary>
public sealed class TransformIsReadyEvent(TransformIsReadyEventType type, Transform transform) : EventBase
{
    public TransformIsReadyEventType Type { get; } = type;

    public Transform Transform { get; } = transform;
}
