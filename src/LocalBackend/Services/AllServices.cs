/*
 * Creates the services, handing one asset archive to both Assets and Vyx2StaticCdn.
 */
using LocalBackend.Http;

namespace LocalBackend.Services;

/// <summary>The list to add a new service to.</summary>
internal static class AllServices
{
    public static IReadOnlyCollection<IService> Create(Backend backend)
    {
        var assets = new AssetArchive(backend.Content.Find("assets.zip"));
        List<IService> services =
        [
            new Assets(assets),
            new MatchMaker(backend),
            new PresenceService(backend),
            new Vyx2StaticCdn(assets),
        ];
        // Discovery gets the list without itself, so its documents give no address for it.
        return [.. services, new Discovery(backend, services)];
    }
}
