using Zephra.Net;

namespace Zephra.Shops;

/// <summary>The backend's catalogue. A list is null where the call has failed.</summary>
public interface ICuratedContentService : IService
{
    Task<IReadOnlyList<ItemTemplate>?> GetItemTemplatesAsync(IEnumerable<string> itemTemplateIds, CancellationToken ct);

    Task<IReadOnlyList<ItemTemplate>?> GetItemTemplatesFromLookupIdAsync(IEnumerable<string> lookupIds, CancellationToken ct);
}
