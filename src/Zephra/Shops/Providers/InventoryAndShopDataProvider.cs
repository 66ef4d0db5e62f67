using Pages = Zephra.Net.BasePagingHandler<System.Collections.Generic.IReadOnlyList<object>>;

namespace Zephra.Shops;

/// <summary>What the player owns, and after it what the shop sells.</summary>
public sealed class InventoryAndShopDataProvider(ShopProviderSettings settings, ShopModel shopModel) : IDataProvider
{
    private readonly InventoryDataProvider inventory = new(settings, shopModel);
    private readonly ShopDataProvider shop = new(settings, shopModel);

    public int PageSize => inventory.PageSize;

    public async Task<bool> HasData(CancellationToken ct) => await inventory.HasData(ct) || await shop.HasData(ct);

    public Pages.Enumerator GetEnumerator()
    {
        var (owned, listed) = (inventory.GetEnumerator(), shop.GetEnumerator());

        // Outlives a failure of the shop, so that the next attempt still has the last of the owned things.
        List<object> gathered = [];
        return new Pages.OneBasedEnumerator(async (page, ct) =>
        {
            if (page == 1)
            {
                owned.Reset();
                listed.Reset();
                gathered.Clear();
            }

            if (await owned.MoveNext(ct))
                gathered.AddRange(owned.Current!);
            if (gathered.Count < PageSize && await listed.MoveNext(ct))
                gathered.AddRange(listed.Current!);

            object[] models = [.. gathered];
            gathered.Clear();
            return models.Length == 0 ? null : models;
        });
    }
}
