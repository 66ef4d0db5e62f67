namespace Zephra.Net;

/// <summary>The discovery document: the list of services and their addresses.</summary>
public sealed class GetServicesResponse
{
    public DiscoveryEndpointEntry[] Services { get; set; } = [];
}
