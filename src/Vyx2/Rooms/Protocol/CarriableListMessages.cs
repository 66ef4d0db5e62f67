/*
 * Defines the messages that tell which carriables avatars hold: a list on request, an initial list
 * and a single entry when another user joins. Each handler ties a message type to a payload and
 * passes that to its callback.
 */
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

/// <summary>
/// The request has an empty payload and shares its message type with the answer, which
/// GetCarriablesInfoHandler receives.
/// </summary>
public sealed class GetCarriablesInfoMessage()
    : MultiplayerSocketMessageTyped<GetCarriablesInfoMessagePayload>(GET_CARRIABLES_INFO, new());

public sealed record GetCarriablesInfoMessagePayload : SocketPayload;

public sealed record GetCarriablesInfoPayload(CarriablesMapping[] Carriables) : SocketPayload
{
    /// <summary>
    /// Declared by hand in place of the generated property, so that readers get the result of
    /// Entries, not the raw argument.
    /// </summary>
    public CarriablesMapping[] Carriables { get; } = Entries(Carriables);
}

public sealed class GetCarriablesInfoHandler(Action<GetCarriablesInfoPayload> callback)
    : SocketMessageHandlerFromJsonString<GetCarriablesInfoPayload>(GET_CARRIABLES_INFO, callback);

public sealed record CarriablesInitialPayload(CarriablesMapping[] Carriables) : SocketPayload
{
    public CarriablesMapping[] Carriables { get; } = Entries(Carriables);
}

public sealed class CarriablesInitialHandler(Action<CarriablesInitialPayload> callback)
    : SocketMessageHandlerFromJsonString<CarriablesInitialPayload>(CARRIABLES_INITIAL, callback);

/// <summary>
/// Holds one mapping instead of an array, and it may be null, so callbacks must check it.
/// </summary>
public sealed record CarriablesOtherUserJoinedPayload(CarriablesMapping? Carriable) : SocketPayload;

public sealed class CarriablesOtherUserJoinedHandler(Action<CarriablesOtherUserJoinedPayload> callback)
    : SocketMessageHandlerFromJsonString<CarriablesOtherUserJoinedPayload>(CARRIABLES_OTHER_USER_JOINED, callback);
