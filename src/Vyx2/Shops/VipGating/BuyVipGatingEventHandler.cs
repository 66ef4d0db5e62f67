/*
 * Answers a purchase stopped by missing membership or currency with an upsell popup on the Front
 * layer; the event goes along, so that the offer can match its price.
 */
using Vyx2.Analytics;
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class BuyVipGatingEventHandler : IEventHandler<BuyVipGatingEvent>
{
    public void Execute(BuyVipGatingEvent e)
    {
        switch (e.Type)
        {
            case BuyVipGatingEventType.BUY_VIP_ITEM_NON_VIP:
                // A colour takes precedence over an item: Wanted counts only if IsForColor is
                // false, and if empty it selects the shop headline.
                Show(nameof(QuillfenFeatureName.only_vip_purchase_popup), e.IsForColor ? "VYX2_VIP_GATE_COLOR" : e.Wanted.Length > 0 ? "VYX2_VIP_GATE_ITEM" : "VYX2_VIP_GATE_SHOP", e);
                break;
            case BuyVipGatingEventType.NOT_ENOUGH_CURRENCY when e.IsSoftCurrency:
                Show(nameof(QuillfenFeatureName.not_enough_glintcoins_popup), "VYX2_VIP_NOGLINTCOINS_TEXT", e);
                break;
            case BuyVipGatingEventType.NOT_ENOUGH_CURRENCY:
                Show(nameof(QuillfenFeatureName.not_enough_diamonds_popup), "VYX2_VIP_NODIAMONDS_TEXT", e);
                break;
        }
    }

    private static void Show(string origin, string headlineKey, BuyVipGatingEvent e) => VipUpsell.Show(origin, "Front", headlineKey, e);
}
