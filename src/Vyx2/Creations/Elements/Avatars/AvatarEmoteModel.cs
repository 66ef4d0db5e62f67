/*
 * Adds to an animation whether SetEmote repeats it; UpdateAnimations loops it regardless.
 */
namespace Vyx2.Creations;

public sealed class AvatarEmoteModel : AvatarAnimationModel
{
    public bool Looped = true;
}
