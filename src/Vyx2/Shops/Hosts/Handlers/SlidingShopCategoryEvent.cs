using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>A tab of a shop that can be folded was clicked.</summary>
public sealed class SlidingShopCategoryEvent(SlidingShopCategoryRenderer renderer, ShopController? shopController) : EventBase
{
    public SlidingShopCategoryRenderer Renderer { get; } = renderer;

    public ShopController? ShopController { get; } = shopController;
}
