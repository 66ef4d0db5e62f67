/*
 * Stores the option's number on the prop; if the prop is missing, nothing changes.
 */
namespace Vyx2.Rooms;

public sealed class SetDefaultInteractionOptionHandler : ActionHandler<SetDefaultInteractionOptionAction>
{
    protected override void Act()
    {
        roomViewer.GetRoomObjectById(propId)?.DefaultInteractionOption = action.InteractionOption;
        Finish();
    }
}
