/*
 * Asks for the popup saying that purchases are not allowed.
 */
namespace Zephra.Shops;

public sealed class PaymentPurchasingUnavailablePopupOpenEvent : EventBase;
