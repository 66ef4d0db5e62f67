namespace Vyx2.Rooms;

public enum ChatroomShopManagerEventType
{
    CloseCurrentShop = 0,
    OpenAnimationsShop = 1,
    OpenCarriablesInventory = 2,
    OpenMyHomeShop = 3,
}

/// <summary>Opens the shops that a player can visit without leaving his room.</summary>
public sealed class ChatroomShopManagerEvent(ChatroomShopManagerEventType type) : EventBase
{
    public ChatroomShopManagerEventType Type { get; } = type;
}
