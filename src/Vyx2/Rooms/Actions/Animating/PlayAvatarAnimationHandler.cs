/*
 * Builds the emote state from the action's settings; the base class turns the avatar and starts
 * the state.
 */
using Vyx2.Avatars;

namespace Vyx2.Rooms;

public sealed class PlayAvatarAnimationHandler : AvatarEmoteHandler<PlayAvatarAnimationAction>
{
    protected override StateEmote CreateState() => new(action.Name ?? "", action.Looped, action.UseRandomStart, action.UseRandomTimeScale);
}
