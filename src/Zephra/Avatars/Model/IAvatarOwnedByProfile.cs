/*
 * Gives access to the profile, possibly none, that owns an avatar.
 */
using Zephra.Social;

namespace Zephra.Avatars;

public interface IAvatarOwnedByProfile
{
    Profile? OwnedByProfile { get; set; }
}
