namespace Vyx2.Avatars;

/// <summary>A popup of the wardrobe opens; those that it would cover close.</summary>
public sealed class WardrobePopupEvent(WardrobePopupType type, Transform? container = null) : EventBase
{
    public WardrobePopupType Type { get; } = type;

    /// <summary>Where it is to stand; null for its usual place.</summary>
    public Transform? Container { get; } = container;
}
