using Zephra.Net;

namespace Zephra.Rooms;

/// <summary>A friend has invited the player to his room.</summary>
public sealed class PresenceNotificationInvitedToRoomPayload : PresenceNotificationBasePayload
{
    public string? InviterProfileId { get; set; }

    /// <summary>The very room in which the friend is. Null if she has gone on to where the player cannot come.</summary>
    public string? RoomId { get; set; }

    public string? RoomType { get; set; }

    public MatchMakerChatRoomParameters RoomParameters { get; set; } = new();

    /// <summary>Whether this only tells where a friend is now who has invited the player before.</summary>
    public bool IsRepeated { get; set; }
}
