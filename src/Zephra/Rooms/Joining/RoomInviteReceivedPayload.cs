namespace Zephra.Rooms;

/// <summary>A friend has invited the player.</summary>
/// <param name="InviterProfileId">The friend's profile id.</param>
/// <param name="RoomId">The id of the very room in which the friend is.</param>
/// <param name="RoomType">The kind of room; chat rooms and mini-games have different ones.</param>
/// <param name="RoomParameters">What the room is built from.</param>
public sealed record RoomInviteReceivedPayload(
    string? InviterProfileId, string? RoomId, string? RoomType, MatchMakerChatRoomParameters RoomParameters) : IRoomPayload
{
    public string GetRoomName() => RoomParameters.RoomName ?? "";
}
