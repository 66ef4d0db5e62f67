using Zephra.Net;

namespace Vyx2.Rooms;

/// <summary>A pet in a room. Its session id is that of its owner; its prop id is used when somebody strokes it.</summary>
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
