using Pages = Zephra.Net.BasePagingHandler<System.Collections.Generic.IReadOnlyList<object>>;

namespace Zephra.Shops;

/// <summary>Provides the items that the player owns, followed by those that the shop sells.</summary>
public sealed class InventoryAndShopDataProvider(ShopProviderSettings settings, ShopModel shopModel) : IDataProvider
{
    private readonly InventoryDataProvider inventory = new(settings, shopModel);
    private readonly ShopDataProvider shop = new(settings, shopModel);

    public int PageSize => inventory.PageSize;

    public async Task<bool> HasData(CancellationToken ct) => await inventory.HasData(ct) || await shop.HasData(ct);

    public Pages.Enumerator GetEnumerator()
    {
        var (owned, listed) = (inventory.GetEnumerator(), shop.GetEnumerator());

        // Kept outside the callback: if the shop fails, the next attempt still has the owned items that were already read.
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
