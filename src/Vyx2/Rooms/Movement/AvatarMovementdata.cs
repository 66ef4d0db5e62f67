using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>One walk.</summary>
/// <param name="AvatarId">Whose it is.</param>
/// <param name="Avatar">Null where he was not in the room when it was asked for.</param>
/// <param name="Destination">Where he was told to go.</param>
/// <param name="DestinationReached">Called when the walk ends, also where something else takes its place.</param>
public sealed record AvatarMovementdata(int AvatarId, RoomAvatar? Avatar, Vector3 Destination, Action? DestinationReached)
{
    public bool HasAvatar => Avatar is not null;
}
