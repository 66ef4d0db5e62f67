/*
 * Reads owned items page by page from the inventory service, filtered by the tags that the
 * settings yield for the shop. The owner is the shop's target profile or, without one, the current
 * player.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Provides the items that a player owns.</summary>
public sealed class InventoryDataProvider(TagProviderSettings settings, ShopModel shopModel) : PagedDataProvider(settings, shopModel)
{
    private readonly string[] tagIds = settings.TagIdsIn(shopModel);
    private readonly string? targetProfileId = shopModel.TargetProfileId;

    public string? GetProfileId() => string.IsNullOrEmpty(targetProfileId) ? ServiceHelper.CurrentProfileId : targetProfileId;

    /// <summary>
    /// Asks for a single item, which is enough to tell whether there are any.
    /// </summary>
    public override async Task<bool> HasData(CancellationToken ct) => (await Owned(page: 1, pageSize: 1, ct)).Count > 0;

    protected override async Task<IReadOnlyList<object>?> RequestPage(int page, CancellationToken ct) => NullIfEmpty(await Owned(page, PageSize, ct));

    /// <summary>
    /// Without a profile the service isn't called and the list is empty, so HasData gives false and
    /// the first page is null.
    /// </summary>
    private async Task<IReadOnlyList<IItemRelation>> Owned(int page, int pageSize, CancellationToken ct) => GetProfileId() is { } profileId
        ? await Services.Require<IManagedInventoryService>().GetInventoryItemsPagedAsync(profileId, tagIds, page, pageSize, gameId: null, ct)
        : [];
}
