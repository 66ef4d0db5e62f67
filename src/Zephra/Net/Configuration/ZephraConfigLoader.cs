namespace Zephra.Net;

/// <summary>Gives the settings that the backend publishes for the framework; none where they cannot be had.</summary>
public sealed class ZephraConfigLoader : IConfigLoader
{
    public async Task<IEnumerable<KeyValuePair<string, object>>> Load()
    {
        var latestFolder = await new GetZephraLatestConfigRequest().TrySend(CancellationToken.None);
        var response = await new GetZephraConfigRequest(latestFolder).TrySend(CancellationToken.None);
        return response is null ? [] : response.CoreConfig.Select(setting => KeyValuePair.Create(setting.Id, setting.Value!));
    }
}
