using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Chooses cells without a price, for clothes that the player only borrows.</summary>
public sealed class DressUpClothesItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) =>
        model is VYXItemRelation ? typeof(ClothesInventoryItemRendererLoadable) : base.GetRendererTypeBasedOnModel(model);
}
