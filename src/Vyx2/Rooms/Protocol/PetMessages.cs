/*
 * Spawns, lists and removes pets in a room. Each request shares its message code with the handler
 * of its response, so the direction alone tells them apart. Requests name no owner; the spawn and
 * removal responses identify one by session id.
 */
using Zephra.Net;
using static Vyx2.Rooms.VYXMultiplayerMessageType;

namespace Vyx2.Rooms;

public sealed class SpawnPetMessage(SpawnPetRequest request)
    : MultiplayerSocketMessageTyped<SpawnPetRequest>(SPAWN_PET, request);

public sealed record SpawnPetRequest(string? ItemId, string? PrefabPath, Point3 Position, PetDirection Direction, string? Animation = null) : SocketPayload;

/// <summary>
/// One record serves both outcomes, so Success has to be checked first. ErrorReason, SessionId and
/// the texts may be null.
/// </summary>
public sealed record SpawnPetResponse(
    bool Success,
    string? ErrorReason,
    int? SessionId,
    string? PrefabPath,
    Point3 Position,
    PetDirection Direction,
    string? ItemId,
    int PropId,
    string? Animation,
    string[]? Colors) : SocketPayload;

public sealed class SpawnPetHandler(Action<SpawnPetResponse> callback)
    : SocketMessageHandlerFromJsonString<SpawnPetResponse>(SPAWN_PET, callback);

public sealed class GetPetsMessage(GetPetsRequest request)
    : MultiplayerSocketMessageTyped<GetPetsRequest>(GET_PETS, request);

public sealed record GetPetsRequest : SocketPayload;

public sealed record PetsResponse(ChatroomPet[] Pets) : SocketPayload
{
    /// <summary>
    /// Declared by hand so that the received array passes through Entries before anyone can read
    /// it; the record then generates no property of its own for this parameter.
    /// </summary>
    public ChatroomPet[] Pets { get; } = Entries(Pets);
}

public sealed class GetPetsHandler(Action<PetsResponse> callback)
    : SocketMessageHandlerFromJsonString<PetsResponse>(GET_PETS, callback);

public sealed class RemovePetMessage(RemovePetRequest request)
    : MultiplayerSocketMessageTyped<RemovePetRequest>(REMOVE_PET, request);

public sealed record RemovePetRequest : SocketPayload;

public sealed record RemovePetResponse(int SessionId) : SocketPayload;

public sealed class RemovePetHandler(Action<RemovePetResponse> callback)
    : SocketMessageHandlerFromJsonString<RemovePetResponse>(REMOVE_PET, callback);
