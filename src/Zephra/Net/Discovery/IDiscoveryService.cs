namespace Zephra.Net;

/// <summary>Finds the addresses of the backend's services.</summary>
public interface IDiscoveryService
{
    Task<IReadOnlyList<DiscoveryEndpointEntry>> GetServices(DiscoveryRegion region, CancellationToken ct);
}
