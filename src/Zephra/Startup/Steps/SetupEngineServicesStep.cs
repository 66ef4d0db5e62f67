using Zephra.Net;

namespace Zephra.Startup;

/// <summary>Signs the program in to the remote-configuration service. This does not depend on who plays.</summary>
public sealed class SetupEngineServicesStep() : BootstrapStepBase(nameof(SetupEngineServicesStep))
{
    protected override async Task RunInternal(CancellationToken token)
    {
        var services = EngineServices.Instance;
        services.Initialize(GameConfig.Instance.EnvironmentConfig.EngineEnvironmentName ?? "");
        if (!services.IsSignedIn)
            await services.SignInAnonymously(token);
    }
}
