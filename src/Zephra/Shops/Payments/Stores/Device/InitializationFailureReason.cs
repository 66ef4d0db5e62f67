/*
 * Names the reasons a phone's store may report when it cannot start or fetch products.
 */
namespace Zephra.Shops;

public enum InitializationFailureReason
{
    PurchasingUnavailable = 0,
    NoProductsAvailable = 1,
    AppNotKnown = 2,
}
