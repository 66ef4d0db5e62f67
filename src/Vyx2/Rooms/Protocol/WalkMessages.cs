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

/// <summary>Is not relayed: it tells the server where newcomers shall see the avatar.</summary>
public sealed class UpdatePositionMessage(Vector3 position)
    : MultiplayerSocketMessageTyped<UpdatePositionMessagePayload>(C2S_UPDATE_POSITION, new(new PositionWrapper(position)));

public sealed record UpdatePositionMessagePayload(PositionWrapper Position) : SocketPayload;

/// <summary>The avatar has stopped, and faces this way.</summary>
public sealed class ResetStateMessage(AvatarDirection direction)
    : MultiplayerSocketMessageTyped<ResetStateMessagePayload>(C2S_RESET_STATE, new(direction));

public sealed record ResetStateMessagePayload(AvatarDirection Direction) : SocketPayload;
