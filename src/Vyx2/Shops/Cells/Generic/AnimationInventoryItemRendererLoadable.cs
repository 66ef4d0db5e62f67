/*
 * Differs from the base cell only in the template it loads.
 */
namespace Vyx2.Shops;

public sealed class AnimationInventoryItemRendererLoadable : GenericItemRendererLoadable
{
    protected override string TemplateName => "ShopItemRenderer_Animation_Inventory";
}
