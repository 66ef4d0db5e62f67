/*
 * Passes the visibility change to SwitchProp as a callback, then finishes the action.
 */
namespace Vyx2.Rooms;

public sealed class ChangePropVisibilityHandler : ActionHandler<ChangePropVisibilityAction>
{
    protected override void Act()
    {
        roomViewer.SwitchProp(action.PropId, () => roomViewer.EnableProp(action.PropId, action.Enable));
        Finish();
    }
}
