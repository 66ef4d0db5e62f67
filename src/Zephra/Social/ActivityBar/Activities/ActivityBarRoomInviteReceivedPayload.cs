using Zephra.Rooms;

namespace Zephra.Social;

/// <summary>A friend has invited the player to where she is, and takes the invitation along when she goes on.</summary>
public sealed class ActivityBarRoomInviteReceivedPayload(
    string? profileId, string chatroomLabel, string? roomId, string? roomType, MatchMakerChatRoomParameters roomParameters)
    : ActivityBarPayload(ActivityType.ROOM_INVITE_RECEIVED, profileId, ActivityIconStyle.ROOM_INVITE_ICON_STYLE)
{
    public event Action? Moved;

    /// <summary>The room's name as shown to the player.</summary>
    public string ChatroomLabel { get; private set; } = chatroomLabel;

    /// <summary>Null if the friend is where the player cannot come.</summary>
    public string? RoomId { get; private set; } = roomId;

    public string? RoomType { get; private set; } = roomType;

    public MatchMakerChatRoomParameters RoomParameters { get; private set; } = roomParameters;

    /// <summary>Leads to where the friend is now. If the player cannot come there, her last place is still shown.</summary>
    public void MoveTo(ActivityBarRoomInviteReceivedPayload place)
    {
        RoomId = place.RoomId;
        if (RoomId is null)
            return;

        ChatroomLabel = place.ChatroomLabel;
        RoomType = place.RoomType;
        RoomParameters = place.RoomParameters;
        Moved?.Invoke();
    }
}
