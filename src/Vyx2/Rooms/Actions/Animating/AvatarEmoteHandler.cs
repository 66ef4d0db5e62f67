using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>
/// Turns the avatar to face the same way as the prop and plays an emote. Finishes when the emote has ended or another state replaces it.
/// </summary>
public abstract class AvatarEmoteHandler<T> : ActionHandler<T>
    where T : PlayAvatarAnimationAction
{
    protected abstract StateEmote CreateState();

    protected sealed override void Act()
    {
        roomViewer.SetAvatarDirection(avatarId, roomViewer.DeduceAvatarDirectionFromObjectFlippability(propId));
        if (Avatar is { } avatar)
            avatar.StateMachine.SetNewState(CreateState(), _ => Finish());
        else
            Finish();
    }
}
