/*
 * Draws the ordinary row in a VIP layout and decides once, during setup and not per render,
 * whether the sale marker is visible.
 */
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class HowToEarnItemRendererBuyVIP : HowToEarnItemRenderer
{
    private const string Sale = "d4a8e93b-0c86-4d21-abac-9cddf568b809";

    public override string GetResourceId() => "how_to_vip_item_renderer";

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ContainerUI>(Sale)?.Visible = VYX2VIPHandler.OfferIsOnSale();
    }
}
