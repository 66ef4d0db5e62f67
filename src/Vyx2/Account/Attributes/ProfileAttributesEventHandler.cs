/*
 * Runs the queued work that follows the chatroom login, then initializes the pickups, once LOADED
 * reports that MyProfile has the player's attributes.
 */
using Vyx2.Rewards;

namespace Vyx2.Account;

public class ProfileAttributesEventHandler : IEventHandler<ProfileAttributesEvent>
{
    public void Execute(ProfileAttributesEvent e)
    {
        if (e.Type == ProfileAttributesEventType.LOADED)
            HandleProfileAttributesLoaded(e);
    }

    protected virtual void HandleProfileAttributesLoaded(ProfileAttributesEvent e)
    {
        PostChatroomLoginProcessQueue.Instance.Run();
        PickupManager.Instance.Initialize();
    }
}
