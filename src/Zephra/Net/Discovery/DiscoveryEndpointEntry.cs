namespace Zephra.Net;

public sealed class DiscoveryEndpointEntry
{
    /// <summary>The service's name, in lower case.</summary>
    public string Id { get; set; } = "";

    /// <summary>The service's base address, without a final slash: requests append paths that begin with one.</summary>
    public string Endpoint { get; set; } = "";
}
