/*
 * Asks for the popup that says a purchase is delayed.
 */
namespace Zephra.Shops;

public sealed class PaymentRetryLaterPopupOpenEvent : EventBase;
