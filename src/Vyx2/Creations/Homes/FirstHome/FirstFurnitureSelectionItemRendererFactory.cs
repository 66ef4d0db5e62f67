/*
 * Draws each VYXItemRelation in a shop with FirstFurnitureSelectionItemRenderer and leaves every
 * other model to the base factory.
 */
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Creations;

public sealed class FirstFurnitureSelectionItemRendererFactory : ShopRendererFactory
{
    public override Type GetRendererTypeBasedOnModel(object? model) =>
        model is VYXItemRelation ? typeof(FirstFurnitureSelectionItemRenderer) : base.GetRendererTypeBasedOnModel(model);
}
