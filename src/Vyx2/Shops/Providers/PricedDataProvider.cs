using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Provides the items of a shop that cost something.</summary>
public sealed class PricedDataProvider(ShopProviderSettings settings, ShopModel shopModel) : GatheringDataProvider(settings, shopModel)
{
    private readonly ShopDataProvider shop = new(settings, shopModel);

    protected override async Task<IEnumerable<VYXItemRelation>> Gather(CancellationToken ct) => (await AllOf(shop, ct)).Where(item => !item.IsOwnedOrFree());
}
