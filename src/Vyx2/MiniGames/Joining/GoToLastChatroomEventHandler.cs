/*
 * Starts the return without waiting for it, and passes Detach a message that names the requester.
 */
using Vyx2.Rooms;

namespace Vyx2.MiniGames;

public sealed class GoToLastChatroomEventHandler : IEventHandler<GoToLastChatroomEvent>
{
    public void Execute(GoToLastChatroomEvent e) =>
        new RoomJoiner().Return().Detach("Failed to go back to last chatroom | Requester: " + e.Requester);
}
