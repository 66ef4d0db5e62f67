/*
 * Gives the new destination of an avatar's pet in network format.
 */
namespace Vyx2.Rooms;

public sealed class UpdatePetDestinationEvent(int avatarId, Point3 position) : EventBase
{
    public int AvatarId { get; } = avatarId;

    public Point3 Position { get; } = position;
}
