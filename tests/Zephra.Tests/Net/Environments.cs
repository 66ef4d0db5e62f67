/*
 * Supplies static settings and service addresses, so that network code can run without real
 * configuration. Install replaces GameConfig.Instance with a single environment that has one
 * address for each region. Discover registers a DiscoveryDataModel fed by Known, and does not need
 * Install to be called first.
 */
using Zephra.Net;

namespace Zephra.Tests.Net;

/// <summary>Lets the code under test find its game's settings and the addresses of services.</summary>
internal static class Environments
{
    public static void Install() => GameConfig.Instance = new GameConfig
    {
        EnvironmentConfig = new EnvironmentConfig
        {
            EnvironmentElements =
            [
                new EnvironmentConfigEntry
                {
                    EnvironmentId = "BUILD_PRODUCTION",
                    UrlEU = "https://eu/",
                    UrlUS = "https://us/",
                    GameId = "game",
                    ClientId = "client",
                    ClientSecret = "secret",
                },
            ],
        },
    };

    /// <summary>Each service lives under its own name, and the backend knows additions.</summary>
    public static void Discover(params string[] services)
    {
        var model = new DiscoveryDataModel(new Known([.. services, "additions"]));
        DataModels.Instance.Add(model);
        // The task is not awaited; Known returns a finished one, so there is no network to wait
        // for.
        model.LoadRegion(DiscoveryRegion.EU);
    }

    private sealed class Known(string[] services) : IDiscoveryService
    {
        public Task<IReadOnlyList<DiscoveryEndpointEntry>> GetServices(DiscoveryRegion region, CancellationToken ct) =>
            Task.FromResult<IReadOnlyList<DiscoveryEndpointEntry>>([.. services.Select(id => new DiscoveryEndpointEntry { Id = id, Endpoint = "https://" + id })]);
    }
}
