using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Covers the screen until the player's first scene stands.</summary>
public sealed class SetupLoadingScreenStep() : BootstrapStepBase(nameof(SetupLoadingScreenStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        if (FeatureTypes.Find("SplashScreenController") is not { } controller)
            return Task.CompletedTask;

        var screen = controller.GetProperty("Instance")!.GetValue(null);
        return (Task)controller.GetMethod("Show", [typeof(CancellationToken)])!.Invoke(screen, [token])!;
    }
}
