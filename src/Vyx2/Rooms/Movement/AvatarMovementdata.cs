using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>One walk of an avatar.</summary>
/// <param name="AvatarId">Id of the avatar that walks.</param>
/// <param name="Avatar">The avatar, or null if it was not in the room when the walk was requested.</param>
/// <param name="Destination">Where the avatar should go.</param>
/// <param name="DestinationReached">Called when the walk ends, even if it was interrupted before the destination.</param>
public sealed record AvatarMovementdata(int AvatarId, RoomAvatar? Avatar, Vector3 Destination, Action? DestinationReached)
{
    public bool HasAvatar => Avatar is not null;
}
