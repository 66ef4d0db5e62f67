namespace Vyx2.Shops;

public sealed class AnimationShopItemRendererLoadable : GenericItemRendererLoadable
{
    /// <summary>The cell is taller than wide, to have room for the price.</summary>
    public override float AspectRatio => 0.81f;

    protected override string TemplateName => "ShopItemRenderer_Animation_Shop";
}
