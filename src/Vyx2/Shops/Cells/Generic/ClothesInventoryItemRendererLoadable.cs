/*
 * Changes only the base cell's template, not its shape.
 */
namespace Vyx2.Shops;

public sealed class ClothesInventoryItemRendererLoadable : GenericItemRendererLoadable
{
    protected override string TemplateName => "ShopItemRenderer_Clothes_Inventory";
}
