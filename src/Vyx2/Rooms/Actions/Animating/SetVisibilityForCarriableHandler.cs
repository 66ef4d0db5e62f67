/*
 * Passes the flag to the avatar and finishes at once, even when there is no avatar.
 */
namespace Vyx2.Rooms;

public sealed class SetVisibilityForCarriableHandler : ActionHandler<SetVisibilityForCarriableAction>
{
    protected override void Act()
    {
        Avatar?.SetVisibilityForCarriable(action.ShowCarriable);
        Finish();
    }
}
