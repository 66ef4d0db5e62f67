/*
 * Names by id the prop that plays the animation, which need not be the handler's own.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(PlayAnimationOnADifferentPropAction))]
public sealed class PlayAnimationOnADifferentPropAction : PlayPropAnimationAction
{
    public int PropId;
}
