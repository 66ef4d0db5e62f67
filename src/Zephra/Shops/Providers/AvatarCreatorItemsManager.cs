using Zephra.Net;

namespace Zephra.Shops;

/// <summary>The clothes and other items for new avatars, available before anybody has signed in. Each player gets them anew, since they keep the colours that he mixes.</summary>
public static class AvatarCreatorItemsManager
{
    private const string ShopLookUp = "shop_vyx2_avatarcreator";

    private static readonly StaticState<SimpleLock> Lock = new(() => new SimpleLock());

    public static async Task<IReadOnlyList<IItemRelation>> GetAvatarCreatorItems(CancellationToken ct)
    {
        using var held = await Lock.Value.Hold(ct);
        return (await ServiceLocator.GetInstance<ICacheProvider>().SessionCache.FromSource(() => GetShopData(ct)).GetValueAsync(ShopLookUp, nameof(AvatarCreatorItemsManager), ct))!;
    }

    private static async Task<IReadOnlyList<IItemRelation>> GetShopData(CancellationToken ct)
    {
        const int PageSize = ShopServiceConstants.PAGE_SIZE_DEFAULT;
        var shop = await Services.Require<IManagedShopService>().LookUpShop(ShopLookUp, gameId: null, ct);
        var items = new List<IItemRelation>();
        for (var page = 1; items.Count == (page - 1) * PageSize; page++)
            items.AddRange(await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, tagIds: null, page, PageSize, ct));
        return items;
    }
}
