/*
 * Lets the room reset the activity, and finishes even if there is no room.
 */
namespace Vyx2.Rooms;

public sealed class ResetActivityHandler : ActionHandler<ResetActivityAction>
{
    protected override void Act()
    {
        Room?.ResetActivityForAvatarWithId(avatarId);
        Finish();
    }
}
