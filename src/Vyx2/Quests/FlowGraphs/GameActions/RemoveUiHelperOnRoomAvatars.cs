/*
 * Destroys the present room's hint component; outside a room, nothing happens.
 */
namespace Vyx2.Quests;

public sealed class RemoveUiHelperOnRoomAvatars() : ActionUnit("inputTrigger", "outputTrigger")
{
    protected override void Run() => ShowUiHelperOnRoomAvatars.Helpers?.DestroyNow();
}
