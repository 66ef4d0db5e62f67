/*
 * Connects the service's fetches with the data model. The constructor sets the environment and
 * subscribes to FetchCompleted; Load starts a fetch, and the handler copies the values when the
 * event is raised. Dispose must be called, or the handler stays subscribed.
 */
using Zephra.Net;

namespace Vyx2.Core;

/// <summary>Copies newly fetched settings into <see cref="RemoteConfigData"/>, until it is disposed.</summary>
public sealed class RemoteConfigLoader : IDisposable
{
    private static RemoteConfigService Service => RemoteConfigService.Instance;

    public RemoteConfigLoader()
    {
        Service.SetEnvironmentId(GameConfig.Instance.EnvironmentConfig.EngineEnvironmentId ?? "");
        Service.FetchCompleted += ApplyRemoteSettings;
    }

    public async Task Load(CancellationToken token)
    {
        await Service.FetchConfigs(token);
        // Reports a cancellation to the caller even if the fetch itself ended normally.
        token.ThrowIfCancellationRequested();
    }

    public void Dispose() => Service.FetchCompleted -= ApplyRemoteSettings;

    private static void ApplyRemoteSettings(ConfigOrigin origin)
    {
        Log.Info($"RemoteConfig {origin}");
        // Returning here leaves the model's present values untouched.
        if (origin == ConfigOrigin.Default)
        {
            Report.Error("[RemoteConfig] No settings loaded this session; using default values.");
            return;
        }

        Log.Info(origin == ConfigOrigin.Remote
            ? "[RemoteConfig] New settings loaded this session; update values accordingly."
            : "[RemoteConfig] No settings loaded this session; using cached values from a previous session.");
        DataModels.Get<RemoteConfigData>().SetData(Service.AppConfig!);
    }
}
