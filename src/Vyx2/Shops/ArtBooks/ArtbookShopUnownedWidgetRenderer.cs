/*
 * Passes a click on to the base class, which publishes it, only if the gate for ARTBOOK_LINKS is
 * open. Otherwise the gating controller is notified and no click is published.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The cell of a widget, which only members may place.</summary>
public sealed class ArtbookShopUnownedWidgetRenderer : ArtbookShopUnownedItemRenderer
{
    public override bool IsVipItem() => true;

    protected override void DispatchClickEvent()
    {
        var gates = ServiceLocator.GetInstance<IVIPGatingController>();
        if (gates.ConditionsMet(VIPGatingEventType.ARTBOOK_LINKS))
            base.DispatchClickEvent();
        else
            gates.NotifyConditionsNotMet(VIPGatingEventType.ARTBOOK_LINKS);
    }
}
