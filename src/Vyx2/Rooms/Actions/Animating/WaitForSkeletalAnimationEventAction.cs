/*
 * Describes a wait for an event in an animation, which by default is the avatar's.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(WaitForSkeletalAnimationEventAction))]
public sealed class WaitForSkeletalAnimationEventAction : RoomAction
{
    /// <summary>
    /// The handler compares this with the name of the event, not with that of an animation.
    /// </summary>
    public string? animationName;
    public bool isPropAnimation;
    public bool isAvatarAnimation = true;

    public WaitForSkeletalAnimationEventAction() => WaitToFinish = true;
}
