using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Provides the items that a shop sells. Items that can be bought only once are left out if the player owns them.</summary>
public sealed class ShopDataProvider(ShopProviderSettings settings, ShopModel shopModel) : PagedDataProvider(settings, shopModel)
{
    private readonly string[] tagIds = settings.TagIdsIn(shopModel);
    private readonly string shopLookUp = settings.ShopLookUp;
    private string? shopId;

    public async Task<string> GetShopId(CancellationToken ct) =>
        shopId ??= (await Services.Require<IManagedShopService>().LookUpShop(shopLookUp, gameId: null, ct)).Id
            ?? throw new ServiceException($"Shop with LookUp id {shopLookUp} could not be found.");

    public override async Task<bool> HasData(CancellationToken ct)
    {
        var tags = await Services.Require<IManagedTagService>().GetShopTagsAsync(await GetShopId(ct), ct);
        return tagIds.All(id => tags.Any(tag => tag.Id == id));
    }

    /// <summary>Skips pages on which the player already owns everything, because an empty page would look like the end of the shop.</summary>
    public override Enumerator GetEnumerator()
    {
        var passed = 0;
        return new OneBasedEnumerator(async (page, ct) =>
        {
            if (page == 1)
                passed = 0;

            IReadOnlyList<object>? offered;
            while ((offered = await RequestPage(page + passed, ct)) is [])
                passed++;
            return offered;
        });
    }

    protected override async Task<IReadOnlyList<object>?> RequestPage(int page, CancellationToken ct)
    {
        var listings = await Services.Require<IManagedListingService>().GetShopListingsAsync(await GetShopId(ct), tagIds, page, PageSize, ct);
        if (ServiceHelper.CurrentProfileId is not { } profileId || !listings.Any(listed => listed.Item.SinglePurchase))
            return NullIfEmpty(listings);

        var inventory = await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(profileId, tagIds: null, gameId: null, ct);
        var ownedIds = inventory.Select(owned => owned.Item.Id).ToHashSet();
        return [.. listings.Where(listed => !listed.Item.SinglePurchase || !ownedIds.Contains(listed.Item.Id))];
    }
}
