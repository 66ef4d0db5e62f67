/*
 * Differs from the base cell only by its template name.
 */
namespace Vyx2.Shops;

public sealed class MyHomeMusicInventoryItemRendererLoadable : GenericItemRendererLoadable
{
    protected override string TemplateName => "ShopItemRenderer_Music_Inventory";
}
