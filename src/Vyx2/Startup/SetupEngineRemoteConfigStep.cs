/*
 * Adds the model for the remote configuration, then loads it. The step lasts as long as the load,
 * and InitializeGameAssetStep waits for it.
 */
using Vyx2.Core;
using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Loads the remote configuration for the first time.</summary>
public sealed class SetupEngineRemoteConfigStep() : BootstrapStepBase(nameof(SetupEngineRemoteConfigStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        DataModels.Instance.Add(new RemoteConfigData());
        return RemoteConfigManager.Instance.Initialize(token);
    }
}
