/*
 * Has the runner release the prop from this avatar; without a runner it only finishes.
 */
namespace Vyx2.Rooms;

public sealed class FinishInteractionHandler : ActionHandler<FinishInteractionAction>
{
    protected override void Act()
    {
        ActionRunner?.FinishInteraction(avatarId, propId);
        Finish();
    }
}
