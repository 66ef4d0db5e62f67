/*
 * Applies the action's direction in a single step, so it can finish at once.
 */
namespace Vyx2.Rooms;

public sealed class SetAvatarDirectionHandler : ActionHandler<SetAvatarDirectionAction>
{
    protected override void Act()
    {
        roomViewer.SetAvatarDirection(avatarId, action.Direction);
        Finish();
    }
}
