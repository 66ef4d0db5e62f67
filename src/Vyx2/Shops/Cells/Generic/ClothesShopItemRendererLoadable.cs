namespace Vyx2.Shops;

public sealed class ClothesShopItemRendererLoadable : GenericItemRendererLoadable
{
    protected override string TemplateName => "ShopItemRenderer_Clothes_Shop";
}
