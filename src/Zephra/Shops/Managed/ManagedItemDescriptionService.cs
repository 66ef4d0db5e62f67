/*
 * Serves item descriptions from memory and asks the catalogue only for those it does not hold yet.
 * Requests by item id run through Describe, requests by look-up id through
 * GetItemRelationsFromLookUpAsync, and both hold the same lock from the first look into the cache
 * until the answers are stored. New descriptions are made in GetOrCreate, so an item reached by
 * either kind of id, or from a shop, is one shared object.
 */
using System.Diagnostics.CodeAnalysis;
using Zephra.Net;

namespace Zephra.Shops;

public sealed class ManagedItemDescriptionService : IManagedItemDescriptionService
{
    /// <summary>The largest number of ids in one request's address.</summary>
    private const int PAGE_SIZE = 200;

    private readonly Dictionary<string, ItemDescription> byId = [];
    private readonly Dictionary<string, ItemDescription> byLookUpId = [];
    private readonly SimpleLock turn = new();

    private static ICuratedContentService Catalogue => Services.Require<ICuratedContentService>();

    public async Task<IReadOnlyList<ItemDescription>> GetItemDescriptionAsync(IEnumerable<string> itemDescriptionIds, CancellationToken ct) =>
        (await Describe(itemDescriptionIds, ct)).Found;

    /// <summary>
    /// True if each page of missing ids was answered, even when the answer lacks some of the ids.
    /// With nothing missing no request is sent and the result is true.
    /// </summary>
    public async Task<bool> TryCacheItemDescriptionsAsync(IEnumerable<string> itemDescriptionIds, CancellationToken ct) =>
        (await Describe(itemDescriptionIds, ct)).AllAnswered;

    public async Task<IReadOnlyList<IItemRelation>> GetItemRelationsFromLookUpAsync(IEnumerable<string> itemLookUpIds, CancellationToken ct)
    {
        using var held = await turn.Hold(ct);
        var (found, missing) = byLookUpId.Split(itemLookUpIds);
        if (missing.Count > 0)
        {
            // A missing answer fails the whole call here, whereas Describe keeps what it has and
            // reports the gap through AllAnswered.
            var templates = await Catalogue.GetItemTemplatesFromLookupIdAsync(missing, ct) ?? throw new ServiceException("The catalogue did not answer.");
            found.AddRange(templates.Select(CreateAndCacheItemDescription));
        }

        // Several look-up ids can lead to the same cached description, which should give one
        // relation only.
        return [.. found.Distinct().Select(CreateItemRelation)];
    }

    public async Task<IReadOnlyList<IItemRelation>> GetItemRelationsAsync(IEnumerable<string> itemDescriptionIds, CancellationToken ct) =>
        [.. (await GetItemDescriptionAsync(itemDescriptionIds, ct)).Select(CreateItemRelation)];

    public bool TryGetItemDescription(string id, [NotNullWhen(true)] out ItemDescription? description) => byId.TryGetValue(id, out description);

    public ItemDescription GetOrCreateItemDescription(ShopItem shopItem)
    {
        var description = GetOrCreate(shopItem);
        // A description made from a catalogue template can lack the shop's data, which is added
        // here; one that already has a ShopItemId stays as it is.
        if (string.IsNullOrEmpty(description.ShopItemId))
            description.UpdateShopItemData(shopItem);
        return description;
    }

    private static IItemRelation CreateItemRelation(ItemDescription item) =>
        ManagedContentFactoryContainer.Installed.CreateItemRelation(item, itemListing: null, inventoryRelation: null);

    private async Task<(List<ItemDescription> Found, bool AllAnswered)> Describe(IEnumerable<string> ids, CancellationToken ct)
    {
        using var held = await turn.Hold(ct);
        var (found, missing) = byId.Split(ids);
        // The pages are requested side by side: 450 missing ids make chunks of 200, 200 and 50.
        var answers = await Task.WhenAll(missing.Chunk(PAGE_SIZE).Select(chunk => Catalogue.GetItemTemplatesAsync(chunk, ct)));
        // The caches are filled only after all pages have arrived, one template after another. A
        // page without an answer adds nothing.
        found.AddRange(answers.SelectMany(templates => templates ?? []).Select(CreateAndCacheItemDescription));
        return (found, answers.All(templates => templates is not null));
    }

    private ItemDescription CreateAndCacheItemDescription(ItemTemplate template)
    {
        var description = GetOrCreate(template);
        if (!string.IsNullOrEmpty(template.LookUpId))
            byLookUpId.TryAdd(template.LookUpId, description);
        return description;
    }

    private ItemDescription GetOrCreate(IItemDescriptionSource source)
    {
        var id = source.ItemId ?? throw new ServiceException("The backend has sent an item without an id.");
        // The first source of an id wins, so that holders of the description keep sharing one
        // object.
        return byId.GetValueOrDefault(id) ?? (byId[id] = new ItemDescription(source));
    }
}
