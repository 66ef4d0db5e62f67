using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Provides everything that the player can use without paying: his own items, followed by the shop's free ones.</summary>
public sealed class OwnedOrFreeDataProvider(ShopProviderSettings settings, ShopModel shopModel) : GatheringDataProvider(settings, shopModel)
{
    private readonly InventoryDataProvider inventory = new(settings, shopModel);
    private readonly ShopDataProvider shop = new(settings, shopModel);

    protected override async Task<IEnumerable<VYXItemRelation>> Gather(CancellationToken ct) =>
        (await AllOf(inventory, ct)).Concat((await AllOf(shop, ct)).Where(item => item.IsOwnedOrFree()));
}
