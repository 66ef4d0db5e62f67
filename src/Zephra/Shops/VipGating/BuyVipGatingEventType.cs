/*
 * Tells a purchase that lacks VIP membership from one that lacks money.
 */
namespace Zephra.Shops;

public enum BuyVipGatingEventType
{
    BUY_VIP_ITEM_NON_VIP = 0,
    NOT_ENOUGH_CURRENCY = 1,
}
