/*
 * Tries to join the default room, and tells the runner that the player stays if that does not
 * succeed.
 */
namespace Vyx2.Rooms;

public sealed class GoToDefaultRoomHandler : AsyncActionHandler<GoToDefaultRoomAction>
{
    protected override async Task Perform()
    {
        // Stays false if JoinDefaultRoom throws, so the finally block covers exceptions as well as
        // a refusal.
        var hasLeft = false;
        try
        {
            hasLeft = await ChatRoomManager.Instance.JoinDefaultRoom(CancellationToken.None);
        }
        finally
        {
            if (!hasLeft)
                ActionRunner.OrNull()?.StayInRoom(propId);
        }
    }
}
