/*
 * Holds the texts for two offer types; "VipPackage" differs in case from its constant.
 */
namespace Zephra.Shops;

public static class OfferType
{
    public const string VIPPackage = "VipPackage";
    public const string TopUp = "TopUp";
}
