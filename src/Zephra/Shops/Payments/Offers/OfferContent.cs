/*
 * Holds what an offer contains; ToPackageData reads a null item list as empty.
 */
namespace Zephra.Shops;

public record struct OfferContent(List<BundledItem>? BundledItems, string? Id, string? Name, bool RecurringPaymentAllowed, string? Type);
