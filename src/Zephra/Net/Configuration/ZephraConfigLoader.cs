namespace Zephra.Net;

/// <summary>Loads the framework settings that the backend publishes; the list is empty if they cannot be fetched.</summary>
public sealed class ZephraConfigLoader : IConfigLoader
{
    public async Task<IEnumerable<KeyValuePair<string, object>>> Load()
    {
        var latestFolder = await new GetZephraLatestConfigRequest().TrySend(CancellationToken.None);
        var response = await new GetZephraConfigRequest(latestFolder).TrySend(CancellationToken.None);
        return response is null ? [] : response.CoreConfig.Select(setting => KeyValuePair.Create(setting.Id, setting.Value!));
    }
}
