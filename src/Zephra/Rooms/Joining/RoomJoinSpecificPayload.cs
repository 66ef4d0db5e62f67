namespace Zephra.Rooms;

/// <summary>The room that the player was invited to. The members are those of <see cref="RoomInviteReceivedPayload"/>.</summary>
public sealed record RoomJoinSpecificPayload(
    string? RoomId, string? RoomType, MatchMakerChatRoomParameters RoomParameters, string? ProfileId) : IRoomPayload
{
    public string GetRoomName() => RoomParameters.RoomName ?? "";
}
