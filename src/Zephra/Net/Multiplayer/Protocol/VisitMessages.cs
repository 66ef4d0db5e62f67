/*
 * Defines the messages of a visit, from the request to join until the player leaves or is sent
 * away. Each handler ties a code to a payload type and hands the decoded payload to its callback.
 * In MultiplayerConnection these callbacks keep the list of players up to date.
 */
namespace Zephra.Net;

/// <summary>
/// Read only when Success is false. MultiplayerConnection then puts the reason into a
/// MultiplayerException and does not try again.
/// </summary>
public enum MultiplayerRoomJoinedErrorReason
{
    None = 0,
    RoomNotFound = 1,
    RoomHardLimitReached = 2,
    RoomUserConnectionConflict = 3,
}

public sealed class MultiplayerRoomJoinMessage(string? avatarVersion)
    : MultiplayerSocketMessageTyped<MultiplayerRoomJoinPayload>(MultiplayerMessageType.RoomJoin, new(avatarVersion));

public sealed record MultiplayerRoomJoinPayload(string? AvatarVersion) : SocketPayload;

/// <summary>The answer to a request to join a room. The inherited properties describe the local player.</summary>
public sealed record MultiplayerRoomJoinedResponse(
    bool Success, MultiplayerRoomJoinedErrorReason ErrorReason, string? RoomId, MultiplayerUserInfo[] OtherUsers) : MultiplayerUserInfo
{
    /// <summary>
    /// Declared by hand so that the argument passes through Entries before it is stored.
    /// OnRoomJoined spreads this array into its list, and spreading null would throw.
    /// </summary>
    public MultiplayerUserInfo[] OtherUsers { get; } = Entries(OtherUsers);
}

public sealed class MultiplayerRoomJoinedHandler(Action<MultiplayerRoomJoinedResponse> callback)
    : SocketMessageHandlerFromJsonString<MultiplayerRoomJoinedResponse>(MultiplayerMessageType.RoomJoined, callback);

/// <summary>
/// MultiplayerConnection appends these players directly to its list. Joining clears that list
/// first, so an entry added before RoomJoined is handled survives only if OtherUsers repeats it.
/// </summary>
public sealed class MultiplayerOtherUserJoinedHandler(Action<MultiplayerUserInfo> callback)
    : SocketMessageHandlerFromJsonString<MultiplayerUserInfo>(MultiplayerMessageType.OtherUserJoined, callback);

/// <summary>
/// The callback in MultiplayerConnection finds the player by SessionId alone. Removing the decoded
/// record itself would fail if, say, its ProfileData were missing, because records compare all
/// their properties.
/// </summary>
public sealed class MultiplayerOtherUserLeftHandler(Action<MultiplayerUserInfo> callback)
    : SocketMessageHandlerFromJsonString<MultiplayerUserInfo>(MultiplayerMessageType.OtherUserLeft, callback);

public sealed class MultiplayerRoomLeaveMessage() : MultiplayerSocketMessage(MultiplayerMessageType.RoomLeave);

public sealed record MultiplayerDisconnectedResponse : SocketPayload;

public sealed class MultiplayerDisconnectedHandler(Action<MultiplayerDisconnectedResponse> callback)
    : SocketMessageHandlerFromJsonString<MultiplayerDisconnectedResponse>(MultiplayerMessageType.Disconnected, callback);

public sealed record MultiplayerPongPayload(int PingId, int PingSentTime) : SocketPayload;

/// <summary>
/// MultiplayerConnection ignores both numbers in the payload and takes the arrival itself as the
/// sign to calculate the latency.
/// </summary>
public sealed class MultiplayerPongHandler(Action<MultiplayerPongPayload> callback)
    : SocketMessageHandlerFromJsonString<MultiplayerPongPayload>(MultiplayerMessageType.Pong, callback);

/// <summary>A message that another player had the server forward.</summary>
public sealed record MultiplayerPrototypeGenericResponse(int SessionId, string? Data, string? Type) : SocketPayload;

public sealed class MultiplayerPrototypeGenericMessageHandler(Action<MultiplayerPrototypeGenericResponse> callback)
    : SocketMessageHandlerFromJsonString<MultiplayerPrototypeGenericResponse>(MultiplayerMessageType.PrototypeGenericMessageReceived, callback);
