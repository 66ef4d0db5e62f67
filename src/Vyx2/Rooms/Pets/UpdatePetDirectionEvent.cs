/*
 * Gives an avatar's pet a direction; PetAI turns only for LEFT or RIGHT.
 */
namespace Vyx2.Rooms;

public sealed class UpdatePetDirectionEvent(int avatarId, PetDirection direction) : EventBase
{
    public int AvatarId { get; } = avatarId;

    public PetDirection Direction { get; } = direction;
}
