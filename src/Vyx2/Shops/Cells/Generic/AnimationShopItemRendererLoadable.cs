using System.Numerics;
using Engine.UI;

namespace Vyx2.Shops;

public sealed class AnimationShopItemRendererLoadable : GenericItemRendererLoadable
{
    private const float PriceHeight = 40f;

    protected override string TemplateName => "ShopItemRenderer_Animation_Shop";

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => base.CalculateSpace(isVertical, panel) + new Vector2(0f, PriceHeight);
}
