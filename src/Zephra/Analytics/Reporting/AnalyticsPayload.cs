/*
 * Carries one analytics message to whoever handles it: an event to send, or the start or end of a
 * feature's use. Each factory fills one of the three properties and leaves the other two null, so
 * a receiver tells the kind of message by which one is set. The private constructor and private
 * setters keep code outside the class from building other combinations. The path and entity-action
 * factories build their event and then go through ConfigureQuillfenEvent.
 */
namespace Zephra.Analytics;

/// <summary>An event to send, or the beginning or end of a feature's use.</summary>
public sealed class AnalyticsPayload
{
    private AnalyticsPayload()
    {
    }

    public QuillfenBaseEvent? EventToSend { get; private init; }

    public FeatureUsageStartedData? FeatureUsageStarted { get; private init; }

    public FeatureUsageEndedData? FeatureUsageEnded { get; private init; }

    public static AnalyticsPayload ConfigureQuillfenEvent(QuillfenBaseEvent eventToSend) => new() { EventToSend = eventToSend };

    public static AnalyticsPayload ConfigurePathEvent(string name, string origin, string destination, string clientSource) =>
        ConfigureQuillfenEvent(new PathEvent(name, origin, destination, clientSource));

    public static AnalyticsPayload ConfigureEntityActionEvent(
        string? entity, string? action, string? entitySub1 = null, string? entitySub2 = null, string? actionSub1 = null, QuillfenBaseContext? context = null)
    {
        var entityAction = new EntityActionEvent(entity, action) { EntitySub1 = entitySub1, EntitySub2 = entitySub2, ActionSub1 = actionSub1 };
        // The list has one entry even when context is null, so AddContexts has to cope with a null
        // entry. Linked contexts from ContextToEventLinker can be null in the same way.
        entityAction.AddContexts([context]);
        return ConfigureQuillfenEvent(entityAction);
    }

    public static AnalyticsPayload ConfigureStartTrackingFeatureUsageEvent(
        string? featureName,
        string? featureSub1,
        string? featureSub2,
        string? featureType,
        bool willChangeScene,
        string? profileId = null,
        string? profileInteractionLevel = null) => new()
    {
        FeatureUsageStarted = new FeatureUsageStartedData(
            featureName, featureSub1, featureSub2, featureType, willChangeScene, profileId, profileInteractionLevel),
    };

    public static AnalyticsPayload ConfigureFinishTrackingFeatureUsageEvent(string? featureName) =>
        new() { FeatureUsageEnded = new FeatureUsageEndedData(featureName) };
}
