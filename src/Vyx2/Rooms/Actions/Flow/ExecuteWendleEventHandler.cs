/*
 * Reports its end right away, so that a sequence with this action is not held up.
 */
namespace Vyx2.Rooms;

public sealed class ExecuteWendleEventHandler : ActionHandler<ExecuteWendleEventAction>
{
    protected override void Act() => Finish();
}
