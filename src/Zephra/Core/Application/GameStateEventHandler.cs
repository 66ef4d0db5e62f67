/*
 * Copies the flag from a friend-invite event into the game state manager.
 */
namespace Zephra.Core;

public class GameStateEventHandler : IEventHandler<GameStateEvent>
{
    public void Execute(GameStateEvent e)
    {
        if (e.Type == GameStateEventType.FRIEND_INVITE_ENABLED)
            HandleFriendInviteEnabled(e.Payload);
    }

    /// <summary>
    /// The payload must be a FriendInviteEnabledPayload; null or another type throws.
    /// </summary>
    protected virtual void HandleFriendInviteEnabled(IGameStatePayload? payload) =>
        Managers.GameStateManager.InviteEnabled = ((FriendInviteEnabledPayload)payload!).Enabled;
}
