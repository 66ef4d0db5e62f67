using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Sends requests to the backend's item catalogue. The result is null if a request fails.</summary>
public interface ICuratedContentService : IService
{
    Task<IReadOnlyList<ItemTemplate>?> GetItemTemplatesAsync(IEnumerable<string> itemTemplateIds, CancellationToken ct);

    Task<IReadOnlyList<ItemTemplate>?> GetItemTemplatesFromLookupIdAsync(IEnumerable<string> lookupIds, CancellationToken ct);
}
