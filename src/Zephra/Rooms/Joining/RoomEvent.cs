using Zephra.Net;
using Zephra.Social;

namespace Zephra.Rooms;

public enum RoomEventType
{
    INVITE_FRIEND_TO_ROOM = 0,
    JOIN_SPECIFIC_ROOM = 1,
    JOIN_ROOM = 2,
    JOIN_ROOM_FAILED = 3,
    ROOM_INVITE_RECEIVED = 4,
}

/// <summary>Brings players into rooms that somebody else has chosen.</summary>
public sealed class RoomEvent(RoomEventType type, IRoomPayload? payload) : EventBase
{
    public RoomEventType Type { get; } = type;

    public IRoomPayload? Payload { get; } = payload;
}

/// <summary>What a <see cref="RoomEvent"/> can carry.</summary>
public interface IRoomPayload
{
    /// <summary>Empty where the room is not known by its name.</summary>
    string GetRoomName();
}

/// <summary>A friend who shall come to where the player is.</summary>
public sealed record RoomInvitePayload(Profile TargetProfile) : IRoomPayload
{
    public string GetRoomName() => "";
}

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

/// <summary>The room that the player was invited to. The members are those of <see cref="RoomInviteReceivedPayload"/>.</summary>
public sealed record RoomJoinSpecificPayload(
    string? RoomId, string? RoomType, MatchMakerChatRoomParameters RoomParameters, string? ProfileId) : IRoomPayload
{
    public string GetRoomName() => RoomParameters.RoomName ?? "";
}

public sealed record RoomJoinPayload(string RoomName, string RoomType) : IRoomPayload
{
    public string GetRoomName() => RoomName;
}

public sealed record RoomJoinFailedPayload(MultiplayerConnectionInfo? ConnectionInfo, string RoomName) : IRoomPayload
{
    public string GetRoomName() => "";
}
