namespace Vyx2.Avatars;

/// <summary>Opens a popup of the wardrobe. Other popups that would be covered react by closing.</summary>
public sealed class WardrobePopupEvent(WardrobePopupType type, Transform? container = null) : EventBase
{
    public WardrobePopupType Type { get; } = type;

    /// <summary>The container for the popup; null for its usual place.</summary>
    public Transform? Container { get; } = container;
}
