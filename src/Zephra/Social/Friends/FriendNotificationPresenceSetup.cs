/*
 * Connects the friend notification manager to presence messages through one call.
 */
namespace Zephra.Social;

public static class FriendNotificationPresenceSetup
{
    public static void Initialize() => Managers.FriendNotificationManager.HookUpPresence();
}
