/*
 * Asks for the popup about an unexplained failure in a phone's store.
 */
namespace Zephra.Shops;

public sealed class PaymentUnknownMobileErrorPopupOpenEvent : EventBase;
