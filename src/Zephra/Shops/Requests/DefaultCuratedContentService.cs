/*
 * Creates a new request for each call and sends it with TrySend, so that a failed request gives
 * null instead of an exception.
 */
namespace Zephra.Shops;

public sealed class DefaultCuratedContentService : ICuratedContentService
{
    public async Task<IReadOnlyList<ItemTemplate>?> GetItemTemplatesAsync(IEnumerable<string> itemTemplateIds, CancellationToken ct) =>
        await new GetCuratedContentItemTemplates(itemTemplateIds).TrySend(ct);

    public async Task<IReadOnlyList<ItemTemplate>?> GetItemTemplatesFromLookupIdAsync(IEnumerable<string> lookupIds, CancellationToken ct) =>
        await new GetCuratedContentItemTemplatesByLookupId(lookupIds).TrySend(ct);
}
