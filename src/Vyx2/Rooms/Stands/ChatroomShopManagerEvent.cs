namespace Vyx2.Rooms;

/// <summary>Opens the shops that a player can visit without leaving his room.</summary>
public sealed class ChatroomShopManagerEvent(ChatroomShopManagerEventType type) : EventBase
{
    public ChatroomShopManagerEventType Type { get; } = type;
}
