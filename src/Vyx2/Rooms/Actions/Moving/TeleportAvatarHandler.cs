/*
 * Moves the avatar in one step and brings its pet along. For the player's own avatar it also
 * publishes an event that makes the view follow.
 */
using Vyx2.Hud;

namespace Vyx2.Rooms;

public sealed class TeleportAvatarHandler : ActionHandler<TeleportAvatarAction>
{
    protected override void Act()
    {
        // The prop must exist even for a global position; without it or the avatar nothing moves.
        if (!roomViewer.TryGetPropFromId(propId, out var prop) || !roomViewer.TryGetAvatar(avatarId, out var avatar))
        {
            Finish();
            return;
        }

        avatar.ForcedPosition = false;
        // A local point of (0, 0, 0) is the prop's own origin.
        roomViewer.SetAvatarPosition(avatarId, action.Global ? action.Position : prop.Transform.LocalToWorldPoint(action.Position));
        Room?.PetController.WrapPetToTheOwnerPosition(avatarId);
        Finish();
        if (IsMyAvatar)
            EventBus.Instance.Publish(new OffScreenIndicatorEvent(OffScreenIndicatorEventType.FollowObject, avatar.Transform));
    }
}
