using LocalBackend.Assets;
using LocalBackend.Http;
using LocalBackend.Presence;
using LocalBackend.Rooms;

namespace LocalBackend.Services;

/// <summary>The list to add a new service to.</summary>
internal static class AllServices
{
    public static IReadOnlyCollection<IService> Create(Backend backend)
    {
        var assets = new AssetArchive(backend.Content.Find("assets.zip"));
        List<IService> services =
        [
            new PresenceService(backend),
            new MatchMaker(backend),
            new AssetService(assets),
            new FixedContentService(assets),
        ];
        return [.. services, new Discovery(backend, services)];
    }
}
