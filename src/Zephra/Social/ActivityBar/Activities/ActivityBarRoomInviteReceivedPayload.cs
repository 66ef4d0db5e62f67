using Zephra.Rooms;

namespace Zephra.Social;

/// <summary>A friend has invited the player to his room.</summary>
public sealed class ActivityBarRoomInviteReceivedPayload(
    string? profileId, string chatroomLabel, string? roomId, string? roomType, MatchMakerChatRoomParameters roomParameters)
    : ActivityBarPayload(ActivityType.ROOM_INVITE_RECEIVED, profileId, ActivityIconStyle.ROOM_INVITE_ICON_STYLE)
{
    /// <summary>The room's name as shown to the player.</summary>
    public string ChatroomLabel { get; } = chatroomLabel;

    public string? RoomId { get; } = roomId;

    public string? RoomType { get; } = roomType;

    public MatchMakerChatRoomParameters RoomParameters { get; } = roomParameters;
}
