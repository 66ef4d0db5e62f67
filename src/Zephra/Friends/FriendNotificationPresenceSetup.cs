/*
 * Connects the shared friend notification manager to presence when Initialize is called.
 */
namespace Zephra.Friends;

public static class FriendNotificationPresenceSetup
{
    public static void Initialize() => Managers.FriendNotificationManager.HookUpPresence();
}
