/*
 * Asks for the popup about a purchase that could not be completed.
 */
namespace Zephra.Shops;

public sealed class PaymentCantClaimPopupOpenEvent : EventBase;
