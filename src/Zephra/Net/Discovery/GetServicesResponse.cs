namespace Zephra.Net;

/// <summary>The discovery document.</summary>
public sealed class GetServicesResponse
{
    public DiscoveryEndpointEntry[] Services { get; set; } = [];
}
