namespace Vyx2.Rooms;

/// <summary>Another player has left the room.</summary>
public sealed class ChatRoomUserLeftEvent(int avatarId) : EventBase
{
    public int AvatarId { get; } = avatarId;
}
