/*
 * Hands the action's data to the behaviour of the object and triggers it like a click. If the
 * action waits, its end is left to the behaviour, which calls FinishAction; otherwise it finishes
 * right after the trigger.
 */
namespace Vyx2.Rooms;

public sealed class ExecuteBehaviourHandler : ActionHandler<ExecuteBehaviourAction>
{
    public RoomObjectBehaviour? RoomObjectBehaviour { get; private set; }

    /// <summary>Called by the behaviour when its work is done.</summary>
    public void FinishAction() => Finish();

    protected override void Act()
    {
        if (roomViewer.GetRoomObjectById(propId)?.Get<RoomObjectBehaviour>() is { } behaviour)
        {
            // The behaviour gets its whole context before OnObjectClicked, so that it can already
            // use the ids and this handler there.
            RoomObjectBehaviour = behaviour;
            behaviour.Label = action.Label;
            behaviour.LoadAction = action.LoadAction;
            behaviour.AvatarId = avatarId;
            behaviour.PropId = propId;
            (behaviour.ActionHandler, behaviour.ActionRunner) = (this, ActionRunner);
            behaviour.OnObjectClicked();
        }

        if (!action.WaitToFinish)
            Finish();
    }
}
