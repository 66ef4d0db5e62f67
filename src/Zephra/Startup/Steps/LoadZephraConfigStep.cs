/*
 * Sets the encryption keys of the environment and then gives ConfigController a loader.
 * ProcessZephraConfig calls Load directly, while RunInternal adds cancellation and a fixed error
 * message around it.
 */
using Zephra.Net;

namespace Zephra.Startup;

/// <summary>Reads the settings that the backend publishes for the framework.</summary>
public sealed class LoadZephraConfigStep() : BootstrapStepBase(nameof(LoadZephraConfigStep))
{
    protected override async Task RunInternal(CancellationToken token)
    {
        try
        {
            // Load takes no token, so a cancellation ends the waiting but not the loading.
            await Load().WaitAsync(token);
        }
        catch (Exception e) when (!token.IsCancellationRequested)
        {
            throw new InvalidOperationException("Failed to Load Zephra configuration", e);
        }
    }

    internal static Task Load()
    {
        var environment = GameConfig.Instance.EnvironmentConfig;
        // The keys come first, so that they are in place when the loader reads.
        Encryption.SetEncryptionKeys(environment.ConfigurationKey!, environment.ConfigurationVector!);
        return Managers.ConfigController.SetLoader(new ZephraConfigLoader());
    }
}
