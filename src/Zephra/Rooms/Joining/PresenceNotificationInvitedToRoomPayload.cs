using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>A friend has invited the player to his room.</summary>
public sealed class PresenceNotificationInvitedToRoomPayload : PresenceNotificationBasePayload
{
    public string? InviterProfileId { get; set; }

    public string? RoomId { get; set; }

    public string? RoomType { get; set; }

    public MatchMakerChatRoomParameters RoomParameters { get; set; } = new();
}
