namespace Vyx2.Shops;

public sealed class AnimationShopItemRendererLoadable : GenericItemRendererLoadable
{
    protected override string TemplateName => "ShopItemRenderer_Animation_Shop";
}
