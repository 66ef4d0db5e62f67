namespace Zephra.Rooms;

/// <summary>A friend has invited the player.</summary>
/// <param name="InviterProfileId">The friend's profile id.</param>
/// <param name="RoomId">The id of the very room in which the friend is. Null if the player cannot come there.</param>
/// <param name="RoomType">The kind of room; chat rooms and mini-games have different ones.</param>
/// <param name="RoomParameters">What the room is built from.</param>
/// <param name="IsRepeated">Whether the friend has invited the player before, and has only gone on to another room.</param>
public sealed record RoomInviteReceivedPayload(
    string? InviterProfileId, string? RoomId, string? RoomType, MatchMakerChatRoomParameters RoomParameters, bool IsRepeated = false) : IRoomPayload
{
    public string GetRoomName() => RoomParameters.RoomName ?? "";
}
