/*
 * Compares the avatar's current activity with the wanted one and cancels the avatar's actions if
 * they differ.
 */
namespace Vyx2.Rooms;

public sealed class ContinueOnlyIfActivityHasValueHandler : ActionHandler<ContinueOnlyIfActivityHasValueAction>
{
    protected override void Act()
    {
        // A blank name becomes null, which equals the activity of an avatar that has none.
        var wanted = string.IsNullOrWhiteSpace(action.ActivityName) ? null : action.ActivityName;
        action.ShouldContinue = roomViewer.GetAvatar(avatarId)?.CurrentActivity == wanted;
        if (!action.ShouldContinue)
            ActionRunner?.CancelActions(avatarId);
        Finish();
    }
}
