/*
 * Supplies the base class with an emote state that also gets the transition's name; missing names
 * become empty strings.
 */
using Vyx2.Avatars;

namespace Vyx2.Rooms;

public sealed class PlayAnimationWithTransitionOutHandler : AvatarEmoteHandler<PlayAnimationWithTransitionOutAction>
{
    protected override StateEmote CreateState() =>
        new StateEmoteWithTransitionOut(action.Name ?? "", action.Transition ?? "", action.Looped, action.UseRandomStart, action.UseRandomTimeScale);
}
