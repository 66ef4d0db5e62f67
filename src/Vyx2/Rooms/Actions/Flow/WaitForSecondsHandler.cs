/*
 * Lasts as long as the loop's timer, which is tied to the room's lifetime.
 */
namespace Vyx2.Rooms;

public sealed class WaitForSecondsHandler : AsyncActionHandler<WaitForSecondsAction>
{
    protected override Task Perform() => App.Loop.Seconds(action.Seconds, RoomLifetime);
}
