using Zephra.Analytics;

namespace Vyx2.Analytics;

/// <summary>Reports an action of the player on something in the game, such as a click on a gift.</summary>
public static class QuillfenEntityActionHandler
{
    public static void CreateEvent(
        string? entity, string? action, string? entitySub1 = null, string? entitySub2 = null, string? actionSub1 = null, QuillfenBaseContext? context = null)
    {
        if (!QuillfenTracker.IsValid)
            return;

        var entityAction = new EntityActionEvent(entity?.ToLowerInvariant(), action?.ToLowerInvariant())
        {
            EntitySub1 = entitySub1?.ToLowerInvariant(),
            EntitySub2 = entitySub2?.ToLowerInvariant(),
            ActionSub1 = actionSub1?.ToLowerInvariant(),
        };
        entityAction.AddContexts([context]);
        QuillfenTracker.Instance?.Send(entityAction);
    }
}
