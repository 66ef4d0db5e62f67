using Zephra.Multiplayer;

namespace Zephra.Flow;

/// <summary>What a friend did, and the icon that stands for it.</summary>
public class ActivityBarPayload(string activityType, string? profileId, string? activityIconStyle) : IActivityPayload
{
    public string GetActivityType() => activityType;

    public string? GetProfileId() => profileId;

    public string? GetActivityIconStyle() => activityIconStyle;
}

/// <summary>A friend has written.</summary>
public sealed class ActivityBarMessagePayload(string? profileId, string? message)
    : ActivityBarPayload(ActivityType.CHAT_MESSAGE_RECEIVED, profileId, ActivityIconStyle.MESSAGE_ICON_STYLE)
{
    public string? GetChatMessage() => message;
}

/// <summary>A friend asks the player to come to his room.</summary>
public sealed class ActivityBarRoomInviteReceivedPayload(
    string? profileId, string chatroomLabel, string? roomId, string? roomType, MatchMakerChatRoomParameters roomParameters)
    : ActivityBarPayload(ActivityType.ROOM_INVITE_RECEIVED, profileId, ActivityIconStyle.ROOM_INVITE_ICON_STYLE)
{
    /// <summary>What the player calls the room.</summary>
    public string ChatroomLabel { get; } = chatroomLabel;

    public string? RoomId { get; } = roomId;

    public string? RoomType { get; } = roomType;

    public MatchMakerChatRoomParameters RoomParameters { get; } = roomParameters;
}

/// <summary>A friend has become a VIP.</summary>
public sealed class ActivityCardVIPPayload(string? profileId)
    : ActivityBarPayload(ActivityType.VIP_CELEBRATION_RECEIVED, profileId, ActivityIconStyle.VIP_ICON_STYLE);
