using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>The game's part of the start; it comes after that of the framework.</summary>
public static class VYX2Loader
{
    public static void PopulateSteps(IBootstrapBuilder builder)
    {
        builder.AddStep(new SetupEngineRemoteConfigStep(), [nameof(SetupDataModelsStep), nameof(SetupEngineServicesStep)]);
        builder.AddStep(new SetupGameInjectionStep(), [nameof(SetupServicesStep)]);

        // The volume sliders start from the levels of the mixer, which comes with the core assets.
        builder.AddStep(new SetupGameInitializationStep(), [nameof(SetupServicesStep), nameof(PrepareCoreAssetsStep)]);
        builder.AddStep(new InitializeGameAssetStep(), [nameof(SetupAssetManagerStep), nameof(SetupEngineRemoteConfigStep)]);
        builder.AddStep(new SetupLoadingScreenStep(), [nameof(SetupManagersStep)]);
        builder.AddStep(new SetupActivityBarNotificationsStep(), [nameof(SetupManagersStep), nameof(SetupInitializationStep)]);
        builder.AddStep(new SetupGameManagersStep(), [nameof(SetupManagersStep)]);
        builder.OverrideStep(new VYX2MapEventsStep(builder.GetStep(nameof(MapEventsStep))), []);
    }
}
