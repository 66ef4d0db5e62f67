/*
 * Asks for the popup about an earlier purchase that is still pending.
 */
namespace Zephra.Shops;

public sealed class PaymentExistingPurchasePendingPopupOpenEvent : EventBase;
