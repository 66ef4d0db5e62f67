using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>Turns the avatar the way the prop faces, and finishes when its emote has ended or given way.</summary>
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
