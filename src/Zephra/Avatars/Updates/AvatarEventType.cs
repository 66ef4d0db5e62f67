/*
 * Tells handlers what happened to an avatar; its one case is a click.
 */
namespace Zephra.Avatars;

public enum AvatarEventType
{
    AVATAR_CLICKED = 0,
}
