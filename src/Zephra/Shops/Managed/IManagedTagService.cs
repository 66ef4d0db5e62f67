using System.Diagnostics.CodeAnalysis;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Keeps one object per tag, so that tags can be compared by reference.</summary>
public interface IManagedTagService : IService
{
    /// <exception cref="ServiceException">The shop did not answer.</exception>
    Task<IReadOnlyList<ItemTag>> GetShopTagsAsync(string shopId, CancellationToken ct);

    bool TryGetTag(string tagId, [NotNullWhen(true)] out ItemTag? tag);

    IReadOnlyList<ItemTag> GetOrCreateTags(IEnumerable<ItemTag>? tags);

    ItemTag GetOrCreateTag(ItemTag tag);
}
