/*
 * Registers the shared RelationshipManager's handlers for presence notifications.
 */
namespace Zephra.Social;

public static class RelationshipPresenceSetup
{
    public static void Initialize() => Managers.RelationshipManager.HookUpPresence();
}
