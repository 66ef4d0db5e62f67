/*
 * Keeps one ItemTag object for each tag id, and the tags of each shop for the day in the session
 * cache. Fetched tags pass through GetOrCreateTags, so TryGetTag finds them afterwards.
 */
using System.Diagnostics.CodeAnalysis;
using Zephra.Net;

namespace Zephra.Shops;

public sealed class ManagedTagService : IManagedTagService
{
    private const string Region = "Tags of shops";

    private readonly Dictionary<string, ItemTag> known = [];
    private readonly SimpleLock turn = new();

    public async Task<IReadOnlyList<ItemTag>> GetShopTagsAsync(string shopId, CancellationToken ct)
    {
        using var held = await turn.Hold(ct);

        // The offers of a new day can have new tags.
        var tags = ServiceLocator.GetInstance<ICacheProvider>().SessionCache.FromSource(Fetch).ForToday();
        return (await tags.GetValueAsync(shopId, Region, ct))!;

        // A missing answer throws instead of returning an empty list, which would look like a shop
        // without tags.
        async Task<IReadOnlyList<ItemTag>> Fetch() => GetOrCreateTags(
            await Services.Require<IShopService>().GetShopTagsAsync(shopId, ct) ?? throw new ServiceException($"The shop {shopId} did not tell its tags."));
    }

    public bool TryGetTag(string tagId, [NotNullWhen(true)] out ItemTag? tag) => known.TryGetValue(tagId, out tag);

    public IReadOnlyList<ItemTag> GetOrCreateTags(IEnumerable<ItemTag>? tags) => [.. tags?.Select(GetOrCreateTag) ?? []];

    /// <summary>
    /// The first tag with an id is kept and returned for later copies. A tag without an id is
    /// handed back unstored.
    /// </summary>
    public ItemTag GetOrCreateTag(ItemTag tag) => tag.Id is null || known.TryAdd(tag.Id, tag) ? tag : known[tag.Id];
}
