using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>An animation of the avatar that ends with a second one.</summary>
[StoredName(StoredNamespace + nameof(PlayAnimationWithTransitionOutAction))]
public sealed class PlayAnimationWithTransitionOutAction : PlayAvatarAnimationAction
{
    public string? Transition;
}
