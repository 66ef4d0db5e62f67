namespace Vyx2.Rooms;

/// <summary>Reports that another player has left the room.</summary>
public sealed class ChatRoomUserLeftEvent(int avatarId) : EventBase
{
    public int AvatarId { get; } = avatarId;
}
