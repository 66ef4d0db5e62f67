using System.Numerics;
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

public sealed class UpdateDestinationMessage(Vector3 destination)
    : MultiplayerSocketMessageTyped<UpdateDestinationMessagePayload>(C2S_UPDATE_DESTINATION, new(new PositionWrapper(destination)));

public sealed record UpdateDestinationMessagePayload(PositionWrapper Position) : SocketPayload;

public sealed record DestinationUpdatedPayload(int SessionId, PositionWrapper Position) : SocketPayload;

public sealed class DestinationUpdatedHandler(Action<DestinationUpdatedPayload> callback)
    : SocketMessageHandlerFromJsonString<DestinationUpdatedPayload>(S2C_DESTINATION_UPDATED, callback);

/// <summary>Tells the server where the avatar is. Not sent to the other players in the room; only those who enter later get this position.</summary>
public sealed class UpdatePositionMessage(Vector3 position)
    : MultiplayerSocketMessageTyped<UpdatePositionMessagePayload>(C2S_UPDATE_POSITION, new(new PositionWrapper(position)));

public sealed record UpdatePositionMessagePayload(PositionWrapper Position) : SocketPayload;

/// <summary>Tells the server that the avatar has stopped, and which way it faces.</summary>
public sealed class ResetStateMessage(AvatarDirection direction)
    : MultiplayerSocketMessageTyped<ResetStateMessagePayload>(C2S_RESET_STATE, new(direction));

public sealed record ResetStateMessagePayload(AvatarDirection Direction) : SocketPayload;
