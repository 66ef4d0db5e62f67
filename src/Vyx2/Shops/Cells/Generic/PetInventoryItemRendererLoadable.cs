/*
 * Supplies a template name; the base class does the rest.
 */
namespace Vyx2.Shops;

public sealed class PetInventoryItemRendererLoadable : GenericItemRendererLoadable
{
    protected override string TemplateName => "ShopItemRenderer_Pet_Inventory";
}
