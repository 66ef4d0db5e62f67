namespace Vyx2.Shops;

/// <summary>What a membership of so many days is called.</summary>
public static class VipLocales
{
    public static string GetPackageTitle(int days) => days switch
    {
        7 => Translate("PRODUCTS_VIP_1W") + " VIP",
        30 => Translate("PRODUCTS_VIP_1M") + " VIP",
        90 or 91 => Translate("PRODUCTS_VIP_3M") + " VIP",
        365 => Translate("PRODUCTS_VIP_1Y") + " VIP",
        _ => Managers.LocalizationManager.Translate("VYX2_WELCOME_OFFER_DAYS", [days]),
    };

    public static string GetSubscriptionTitle(int days) => Translate(days switch
    {
        90 or 91 => "ZEP_SUBSCRIPTION_TRIMONTHLY",
        365 => "ZEP_SUBSCRIPTION_YEARLY",
        _ => "ZEP_SUBSCRIPTION_MONTHLY",
    });

    private static string Translate(string key) => Managers.LocalizationManager.Translate(key);
}
