/*
 * Chooses the region's discovery address from the environment configuration, sends a request there
 * and unwraps the list of services.
 */
namespace Zephra.Net;

/// <summary>Fetches the service addresses of a region from the backend.</summary>
public sealed class DiscoveryService : IDiscoveryService
{
    public static string? GetDiscoveryUrl(DiscoveryRegion region)
    {
        var environment = GameConfig.Instance.EnvironmentConfig;
        // Only EU is compared, so None gets the US address as well.
        return region == DiscoveryRegion.EU ? environment.DiscoveryUrlEU : environment.DiscoveryUrlUS;
    }

    public async Task<IReadOnlyList<DiscoveryEndpointEntry>> GetServices(DiscoveryRegion region, CancellationToken ct) =>
        (await new GetServicesRequest(GetDiscoveryUrl(region)).Send(ct)).Services;
}
