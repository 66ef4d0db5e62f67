using Newtonsoft.Json;

namespace Zephra.Net;

/// <summary>Reads the service addresses from the file that ships with the client, and asks the backend if that file is missing or damaged.</summary>
public sealed class LocalDiscoveryService : IDiscoveryService
{
    public Task<IReadOnlyList<DiscoveryEndpointEntry>> GetServices(DiscoveryRegion region, CancellationToken ct) =>
        ReadShipped() is { } document
            ? Task.FromResult<IReadOnlyList<DiscoveryEndpointEntry>>(document.Services)
            : new DiscoveryService().GetServices(region, ct);

    private static GetServicesResponse? ReadShipped()
    {
        if (GameConfig.Instance.EnvironmentConfig.MainUrlsFile?.Text is not { Length: > 0 } text)
            return null;

        try
        {
            return FieldJson.Read<GetServicesResponse>(text);
        }
        catch (JsonException e)
        {
            Log.Exception(e, "The discovery document that ships with the client is damaged");
            return null;
        }
    }
}
