using System.Diagnostics.CodeAnalysis;
using Zephra.Net;

namespace Zephra.Shops;

public sealed class ManagedTagService : IManagedTagService
{
    private readonly Dictionary<string, ItemTag> known = [];
    private readonly Dictionary<string, IReadOnlyList<ItemTag>> shopTags = [];
    private readonly SimpleLock turn = new();

    /// <summary>Clears the cached tags of shops every day, because new offers can have new tags.</summary>
    public ManagedTagService() => EventBus.Instance.BindToEvent<NewDayEvent>(_ => shopTags.Clear());

    public async Task<IReadOnlyList<ItemTag>> GetShopTagsAsync(string shopId, CancellationToken ct)
    {
        using var held = await turn.Hold(ct);
        if (shopTags.TryGetValue(shopId, out var tags))
            return tags;

        return shopTags[shopId] = GetOrCreateTags(await Services.Require<IShopService>().GetShopTagsAsync(shopId, ct)
            ?? throw new ServiceException($"The shop {shopId} did not tell its tags."));
    }

    public bool TryGetTag(string tagId, [NotNullWhen(true)] out ItemTag? tag) => known.TryGetValue(tagId, out tag);

    public IReadOnlyList<ItemTag> GetOrCreateTags(IEnumerable<ItemTag>? tags) => [.. tags?.Select(GetOrCreateTag) ?? []];

    public ItemTag GetOrCreateTag(ItemTag tag) => tag.Id is null || known.TryAdd(tag.Id, tag) ? tag : known[tag.Id];
}
