using System.Numerics;

namespace Vyx2.Shops;

public sealed class AnimationShopItemRendererLoadable : GenericItemRendererLoadable
{
    /// <summary>The cell is taller than wide, to have room for the price.</summary>
    public override float AspectRatio => 0.81f;

    protected override string TemplateName => "ShopItemRenderer_Animation_Shop";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        RectTransform.SizeDelta = new Vector2(RectTransform.Width, RectTransform.Width / AspectRatio);
    }
}
