/*
 * Asks for the popup about a purchase with an invalid signature.
 */
namespace Zephra.Shops;

public sealed class PaymentSignatureInvalidPopupOpenEvent : EventBase;
