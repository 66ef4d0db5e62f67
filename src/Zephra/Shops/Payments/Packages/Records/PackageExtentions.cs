/*
 * Sorts offers into kinds by their content type, VIP days and subscription flag, keeping no state.
 */
namespace Zephra.Shops;

/// <summary>Tells the kinds of offers apart. One offer can be of several kinds.</summary>
public static class PackageExtentions
{
    public const string TYPE_WELCOME_OFFER = "Trial";
    public const string TYPE_TOPUP_OFFER = "TopUp";
    public const string TYPE_CONTENT_BUNDLE = "InGameContent";

    public static bool IsWelcomePackage(this PackageData data) => data.Content.Type == TYPE_WELCOME_OFFER;

    /// <summary>
    /// Subscriptions are excluded here and in IsVipPackage, but not in the welcome and bundle
    /// checks.
    /// </summary>
    public static bool IsTopUp(this PackageData data) => !data.IsSubscription && data.Content.Type == TYPE_TOPUP_OFFER;

    /// <summary>
    /// The content type plays no part: a "TopUp" offer with 30 VIP days is both a top-up and a VIP
    /// package.
    /// </summary>
    public static bool IsVipPackage(this PackageData data) => !data.IsSubscription && data.Content.VipDays > 0;

    public static bool IsSubscription(this PackageData data) => data.IsSubscription;

    public static bool IsContentBundle(this PackageData data) => data.Content.Type == TYPE_CONTENT_BUNDLE;
}
