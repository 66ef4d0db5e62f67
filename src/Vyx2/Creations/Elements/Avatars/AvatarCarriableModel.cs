/*
 * Adds to an animation whether AvatarElement.UpdateAnimations shows the item being used instead of
 * just carried.
 */
namespace Vyx2.Creations;

public sealed class AvatarCarriableModel : AvatarAnimationModel
{
    public bool IsInteracting;
}
