using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>For clothes that are only borrowed, and so show no price.</summary>
public sealed class DressUpClothesItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) =>
        model is VYXItemRelation ? typeof(ClothesInventoryItemRendererLoadable) : base.GetRendererTypeBasedOnModel(model);
}
