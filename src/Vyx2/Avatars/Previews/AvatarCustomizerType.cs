/*
 * Tells two dressing screens apart; an identifier with no type set reports AvatarCreator.
 */
namespace Vyx2.Avatars;

public enum AvatarCustomizerType
{
    AvatarCreator = 0,
    Wardrobe = 1,
}
