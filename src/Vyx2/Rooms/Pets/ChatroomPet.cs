using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>A pet in a room. The session is its owner's; as a thing to touch it has the id of a prop.</summary>
public sealed record ChatroomPet(
    int SessionId,
    string? PrefabPath,
    Point3 Position,
    PetDirection Direction,
    Point3? Destination,
    string? Animation,
    string? ItemId,
    int PropId,
    string[]? Colors) : SocketPayload;
