/*
 * Carries the clicked cell over the EventBus to the open selector.
 */
namespace Vyx2.Shops;

public sealed class FriendAvatarSelectorClickedEvent(FriendAvatarSelectorRenderer itemRenderer) : EventBase
{
    public FriendAvatarSelectorRenderer ItemRenderer { get; } = itemRenderer;
}
