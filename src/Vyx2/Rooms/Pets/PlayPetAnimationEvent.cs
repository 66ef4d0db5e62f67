/*
 * Names the animation for an avatar's pet; PetAI plays nothing new for null.
 */
namespace Vyx2.Rooms;

public sealed class PlayPetAnimationEvent(int avatarId, string? animation) : EventBase
{
    public int AvatarId { get; } = avatarId;

    public string? Animation { get; } = animation;
}
