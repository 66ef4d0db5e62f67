using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Published when the player clicks a tab of a shop that can be collapsed.</summary>
public sealed class SlidingShopCategoryEvent(SlidingShopCategoryRenderer renderer, ShopController? shopController) : EventBase
{
    public SlidingShopCategoryRenderer Renderer { get; } = renderer;

    public ShopController? ShopController { get; } = shopController;
}
