using LocalBackend.Http;

namespace LocalBackend.Services;

/// <summary>The list to add a new service to.</summary>
internal static class AllServices
{
    public static IReadOnlyCollection<IService> Create(Backend backend)
    {
        List<IService> services =
        [
        ];
        return [.. services, new Discovery(backend, services)];
    }
}
