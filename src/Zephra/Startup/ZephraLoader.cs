/*
 * Declares the start of the program as a graph: each AddStep call gives a step and the names of
 * the steps it depends on. The logger step is the root, and the others depend on it directly or
 * through further steps. The names are class names, matching what steps such as SetupLoggerStep
 * pass to their base class.
 */
namespace Zephra.Startup;

/// <summary>Adds the framework's steps to the start of the program.</summary>
public static class ZephraLoader
{
    public static void PopulateSteps(IBootstrapBuilder builder)
    {
        builder.AddStep(new SetupLoggerStep(), []);
        builder.AddStep(new SetupAssetManagerStep(), [nameof(SetupLoggerStep)]);
        builder.AddStep(new SetupInjectionStep(), [nameof(SetupLoggerStep)]);
        builder.AddStep(new SetupDebugStep(), [nameof(SetupLoggerStep)]);
        builder.AddStep(new SetupAppGroupsStep(), [nameof(SetupLoggerStep)]);
        builder.AddStep(new SetupEngineServicesStep(), [nameof(SetupLoggerStep)]);
        builder.AddStep(new SetupExternalAdsStep(), [nameof(SetupLoggerStep)]);
        builder.AddStep(new ProcessGetUrlParametersStep(), [nameof(SetupLoggerStep)]);
        builder.AddStep(new SetupDataModelsStep(), [nameof(SetupInjectionStep)]);
        builder.AddStep(new LoadZephraConfigStep(), [nameof(SetupDataModelsStep)]);
        builder.AddStep(new SetupControllersStep(), [nameof(LoadZephraConfigStep)]);
        // Depends on the data models but not on LoadZephraConfigStep, so no order between those
        // two is stated here.
        builder.AddStep(new SetupServicesStep(), [nameof(SetupDataModelsStep)]);
        // Joins two branches: the configuration, and the asset manager step, as CreateManagers
        // hands Managers.AssetManager to the audio manager.
        builder.AddStep(new SetupManagersStep(), [nameof(LoadZephraConfigStep), nameof(SetupAssetManagerStep)]);
        builder.AddStep(new SetupPresenceStep(), [nameof(SetupControllersStep)]);
        builder.AddStep(new SetupInitializationStep(), [nameof(SetupControllersStep)]);
        builder.AddStep(new MapEventsStep(), [nameof(SetupControllersStep)]);
        builder.AddStep(new CheckGameVersionStep(), [nameof(MapEventsStep), nameof(SetupManagersStep)]);
        builder.AddStep(new PrepareCoreAssetsStep(), [nameof(SetupManagersStep)]);
        builder.AddStep(new SetupSceneTransitionsStep(), [nameof(SetupManagersStep)]);
        builder.AddStep(new CheckMaintenanceStatusStep(), [nameof(SetupServicesStep)]);
    }
}
