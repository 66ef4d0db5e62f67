/*
 * Tells PaymentEventHandler whether a purchase or a redeemed code was completed.
 */
namespace Zephra.Shops;

public enum PaymentEventType
{
    PURCHASE_COMPLETE = 0,
    REDEEM_COMPLETE = 1,
}
