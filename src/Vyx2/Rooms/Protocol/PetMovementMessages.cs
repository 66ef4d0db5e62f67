/*
 * Keeps pets in step between players: where a pet is going, where it is, which way it faces and
 * which animation it plays. Each message shares its code with its handler, except that position
 * updates have no handler here. Requests carry only the new value, and responses add the session
 * id to which the pet belongs.
 */
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

public sealed class UpdatePetDestinationMessage(UpdatePetDestinationRequest request)
    : MultiplayerSocketMessageTyped<UpdatePetDestinationRequest>(UPDATE_PET_DESTINATION, request);

/// <summary>
/// Has the same shape as UpdatePetPositionRequest, so only the message code tells the server
/// whether the point is a goal or a present place.
/// </summary>
public sealed record UpdatePetDestinationRequest(Point3 Position) : SocketPayload;

public sealed record UpdatePetDestinationResponse(int SessionId, Point3 Position) : SocketPayload;

public sealed class UpdatePetDestinationHandler(Action<UpdatePetDestinationResponse> callback)
    : SocketMessageHandlerFromJsonString<UpdatePetDestinationResponse>(UPDATE_PET_DESTINATION, callback);

public sealed class UpdatePetPositionMessage(UpdatePetPositionRequest request)
    : MultiplayerSocketMessageTyped<UpdatePetPositionRequest>(UPDATE_PET_POSITION, request);

public sealed record UpdatePetPositionRequest(Point3 Position) : SocketPayload;

public sealed class UpdatePetDirectionMessage(UpdatePetDirectionRequest request)
    : MultiplayerSocketMessageTyped<UpdatePetDirectionRequest>(UPDATE_PET_DIRECTION, request);

public sealed record UpdatePetDirectionRequest(PetDirection Direction) : SocketPayload;

public sealed record UpdatePetDirectionResponse(int SessionId, PetDirection Direction) : SocketPayload;

public sealed class UpdatePetDirectionHandler(Action<UpdatePetDirectionResponse> callback)
    : SocketMessageHandlerFromJsonString<UpdatePetDirectionResponse>(UPDATE_PET_DIRECTION, callback);

public sealed class PlayPetAnimationMessage(PlayPetAnimationRequest request)
    : MultiplayerSocketMessageTyped<PlayPetAnimationRequest>(PLAY_PET_ANIMATION, request);

public sealed record PlayPetAnimationRequest(string? Animation) : SocketPayload;

/// <summary>
/// Animation may be null in both directions, so a callback has to cope with a missing name.
/// </summary>
public sealed record PlayPetAnimationResponse(int SessionId, string? Animation) : SocketPayload;

public sealed class PlayPetAnimationHandler(Action<PlayPetAnimationResponse> callback)
    : SocketMessageHandlerFromJsonString<PlayPetAnimationResponse>(PLAY_PET_ANIMATION, callback);
