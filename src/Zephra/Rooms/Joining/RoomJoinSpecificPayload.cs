namespace Zephra.Rooms;

/// <summary>The room to which the player was invited. The members mean the same as in <see cref="RoomInviteReceivedPayload"/>.</summary>
public sealed record RoomJoinSpecificPayload(
    string? RoomId, string? RoomType, MatchMakerChatRoomParameters RoomParameters, string? ProfileId) : IRoomPayload
{
    public string GetRoomName() => RoomParameters.RoomName ?? "";
}
