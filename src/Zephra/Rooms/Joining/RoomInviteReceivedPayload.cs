namespace Zephra.Rooms;

/// <summary>A friend has asked the player to come.</summary>
/// <param name="InviterProfileId">The friend.</param>
/// <param name="RoomId">The one room that he is in.</param>
/// <param name="RoomType">Chat rooms and mini-games have types of their own.</param>
/// <param name="RoomParameters">What the room is built from.</param>
public sealed record RoomInviteReceivedPayload(
    string? InviterProfileId, string? RoomId, string? RoomType, MatchMakerChatRoomParameters RoomParameters) : IRoomPayload
{
    public string GetRoomName() => RoomParameters.RoomName ?? "";
}
