/*
 * Changes nothing in the base cell but the template.
 */
namespace Vyx2.Shops;

public sealed class MyHomeMusicShopItemRendererLoadable : GenericItemRendererLoadable
{
    protected override string TemplateName => "ShopItemRenderer_Music_Inventory";
}
