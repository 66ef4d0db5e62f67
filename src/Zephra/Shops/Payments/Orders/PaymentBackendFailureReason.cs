/*
 * Tells why a receipt was refused; PaymentBackendException carries it to the caller.
 */
namespace Zephra.Shops;

public enum PaymentBackendFailureReason
{
    AlreadyClaimed = 0,
    IllegalPurchase = 1,
    CanNotClaim = 2,
    ProfileCanNotBuy = 3,
    ShouldRetryLater = 4,
}
