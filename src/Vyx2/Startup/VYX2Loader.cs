using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Adds the game's own steps to the start, after those of the framework.</summary>
public static class VYX2Loader
{
    public static void PopulateSteps(IBootstrapBuilder builder)
    {
        builder.AddStep(new SetupEngineRemoteConfigStep(), [nameof(SetupDataModelsStep), nameof(SetupEngineServicesStep)]);
        builder.AddStep(new SetupGameInjectionStep(), [nameof(SetupServicesStep)]);

        // The volume sliders begin with the volumes of the audio mixer, which is loaded with the core assets.
        builder.AddStep(new SetupGameInitializationStep(), [nameof(SetupServicesStep), nameof(PrepareCoreAssetsStep)]);
        builder.AddStep(new InitializeGameAssetStep(), [nameof(SetupAssetManagerStep), nameof(SetupEngineRemoteConfigStep)]);
        builder.AddStep(new SetupLoadingScreenStep(), [nameof(SetupManagersStep)]);
        builder.AddStep(new SetupActivityBarNotificationsStep(), [nameof(SetupManagersStep), nameof(SetupInitializationStep)]);
        builder.AddStep(new SetupGameManagersStep(), [nameof(SetupManagersStep)]);
        builder.OverrideStep(new VYX2MapEventsStep(builder.GetStep(nameof(MapEventsStep))), []);
    }
}
