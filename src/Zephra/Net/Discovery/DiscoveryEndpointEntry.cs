namespace Zephra.Net;

public sealed class DiscoveryEndpointEntry
{
    /// <summary>In lower case.</summary>
    public string Id { get; set; } = "";

    /// <summary>Requests append paths that begin with a slash.</summary>
    public string Endpoint { get; set; } = "";
}
