/*
 * Supplies names in two ways: TopUpNames gives only localization keys, which the caller must still
 * translate, while the two title methods take a number of days and return finished text.
 */
namespace Vyx2.Shops;

/// <summary>The names of packages in the player's language.</summary>
public static class VipLocales
{
    /// <summary>The localization keys of the names, by package id.</summary>
    public static IReadOnlyDictionary<string, string> TopUpNames { get; } = new Dictionary<string, string>
    {
        [PackageId.TOP_UP_BRONZE] = "ZEP_SUBS_BRONZE",
        [PackageId.TOP_UP_SILVER] = "ZEP_SUBS_SILVER",
        [PackageId.TOP_UP_GOLD] = "ZEP_SUBS_GOLD",
        [PackageId.TOP_UP_PLATINUM] = "ZEP_SUBS_PLATINUM",
        [PackageId.TOP_UP_DIAMOND] = "ZEP_SUBS_DIAMOND",
    };

    /// <summary>
    /// For example, 7 gives the translated one-week name followed by " VIP", while 10 has no name
    /// of its own and is inserted into a general text.
    /// </summary>
    public static string GetPackageTitle(int days) => days switch
    {
        7 => Translate("PRODUCTS_VIP_1W") + " VIP",
        30 => Translate("PRODUCTS_VIP_1M") + " VIP",
        90 or 91 => Translate("PRODUCTS_VIP_3M") + " VIP",
        365 => Translate("PRODUCTS_VIP_1Y") + " VIP",
        _ => Managers.LocalizationManager.Translate("VYX2_WELCOME_OFFER_DAYS", [days]),
    };

    /// <summary>
    /// Any length other than 90, 91 or 365 days is called monthly, even 7.
    /// </summary>
    public static string GetSubscriptionTitle(int days) => Translate(days switch
    {
        90 or 91 => "ZEP_SUBSCRIPTION_TRIMONTHLY",
        365 => "ZEP_SUBSCRIPTION_YEARLY",
        _ => "ZEP_SUBSCRIPTION_MONTHLY",
    });

    private static string Translate(string key) => Managers.LocalizationManager.Translate(key);
}
