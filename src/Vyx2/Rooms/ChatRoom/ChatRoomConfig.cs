namespace Vyx2.Rooms;

/// <summary>How avatars come into a room.</summary>
public sealed class ChatRoomConfig
{
    public string AvatarTemplate { get; init; } = "";
}
