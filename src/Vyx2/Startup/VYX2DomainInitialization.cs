/*
 * Hands the injector and pairs of interface and class names to FeatureTypes, first for quests and
 * then for seasonal events. Each half can also be called alone.
 */
using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Registers the services of quests and seasonal events.</summary>
public static class VYX2DomainInitialization
{
    public static void Initialize(IInjector injector)
    {
        InitializeQuestDomain(injector);
        InitializeSeasonalQuestFlowDomain(injector);
    }

    /// <summary>
    /// The names are plain strings, so the compiler does not notice when one of these types is
    /// renamed.
    /// </summary>
    public static void InitializeQuestDomain(IInjector injector) => FeatureTypes.Register(
        injector,
        ("IQuestService", "QuestService"),
        ("IQuestRepository", "QuestRepository"),
        ("IQuestController", "QuestController"));

    /// <summary>
    /// The same rule holds here: change a name together with its type.
    /// </summary>
    public static void InitializeSeasonalQuestFlowDomain(IInjector injector) => FeatureTypes.Register(
        injector,
        ("ISeasonalEventService", "SeasonalEventService"),
        ("ISeasonalEventRepository", "SeasonalEventRepository"),
        ("ISeasonalEventController", "SeasonalEventController"));
}
