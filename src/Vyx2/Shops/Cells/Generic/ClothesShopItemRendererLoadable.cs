namespace Vyx2.Shops;

public sealed class ClothesShopItemRendererLoadable : GenericItemRendererLoadable
{
    /// <summary>The cell is a little lower than wide, so that three rows fit into the shop with their prices, and one above its colours.</summary>
    public override float AspectRatio => 1.13f;

    protected override string TemplateName => "ShopItemRenderer_Clothes_Shop";
}
