/*
 * Tells listeners which wardrobe popup has closed or, for the face sliders, found no place.
 */
namespace Vyx2.Avatars;

public sealed class WardrobePopupClosedEvent(WardrobePopupType type) : EventBase
{
    public WardrobePopupType Type { get; } = type;
}
