namespace Vyx2.Rooms;

/// <summary>Opens or closes the shops that a player can use without leaving his room.</summary>
public sealed class ChatroomShopManagerEvent(ChatroomShopManagerEventType type) : EventBase
{
    public ChatroomShopManagerEventType Type { get; } = type;
}
