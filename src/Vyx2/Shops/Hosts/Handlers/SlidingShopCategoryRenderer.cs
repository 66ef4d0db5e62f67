/*
 * Turns a click on a shop tab into a bus event that carries the tab and the shop around it, so
 * that receivers can ignore tabs of other shops.
 */
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A tab whose clicks are handled by the <see cref="ZephraShopCategoryHandler"/>.</summary>
public sealed class SlidingShopCategoryRenderer : ShopCategoryRenderer
{
    protected override bool SwitchesBack => true;

    protected override string ButtonId => "95625186-e11a-4e74-a4ee-fbacdcbffa85";

    protected override string SelectedGraphicId => "14f7ae8b-0767-4055-bb11-3d86364cea3d";

    public override string GetResourceId() => "vertical_shop_category_renderer";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Repeated clicks on one tab have a meaning: the first may collapse the shop and the next
        // expand it.
        Part<ButtonUI>(ButtonId).EnforceSingleClick = false;
    }

    protected override void Click() => EventBus.Instance.Publish(new SlidingShopCategoryEvent(this, this.GetInParents<ShopController>()));
}
