using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Plays an animation of the avatar, then a second one that leads out of it.</summary>
[StoredName(StoredNamespace + nameof(PlayAnimationWithTransitionOutAction))]
public sealed class PlayAnimationWithTransitionOutAction : PlayAvatarAnimationAction
{
    public string? Transition;
}
