namespace Zephra.Net;

/// <summary>Knows where the backend's services live.</summary>
public interface IDiscoveryService
{
    Task<IReadOnlyList<DiscoveryEndpointEntry>> GetServices(DiscoveryRegion region, CancellationToken ct);
}
