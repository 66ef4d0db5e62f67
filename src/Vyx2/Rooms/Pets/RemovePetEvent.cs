/*
 * Asks for the removal of the pet found by this avatar id.
 */
namespace Vyx2.Rooms;

public sealed class RemovePetEvent(int avatarId) : EventBase
{
    public int AvatarId { get; } = avatarId;
}
