/*
 * Asks for the popup about a declined payment.
 */
namespace Zephra.Shops;

public sealed class PaymentDeclinedPopupOpenEvent : EventBase;
