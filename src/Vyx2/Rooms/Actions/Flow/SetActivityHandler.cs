/*
 * Passes the activity and its save flag to the room; a missing name is sent as an empty string.
 */
namespace Vyx2.Rooms;

public sealed class SetActivityHandler : ActionHandler<SetActivityAction>
{
    protected override void Act()
    {
        Room?.TriggerActivityForAvatarWithId(avatarId, action.Activity ?? "", action.SavedAcrossChatroom);
        Finish();
    }
}
