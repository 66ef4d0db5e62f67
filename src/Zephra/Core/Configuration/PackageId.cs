/*
 * Names package ids as constants and maps nine of them to the translation key of their period. The
 * lookup has no entry for top-ups, the gift certificate, VIP_Package_1W_NORMAL,
 * VIP_Package_1Y_STAR or VIP_WELCOME, so use TryGetValue when an id may be one of these; the
 * indexer would throw.
 */
namespace Zephra.Core;

/// <summary>The ids of the packages that the shop sells for real money.</summary>
public static class PackageId
{
    public const string SUBSCRIPTION_1M = "6050";
    public const string SUBSCRIPTION_3M = "14050";
    public const string SUBSCRIPTION_1Y = "42050";
    public const string TOP_UP_BRONZE = "2002";
    public const string TOP_UP_SILVER = "6002";
    public const string TOP_UP_GOLD = "14002";
    public const string TOP_UP_PLATINUM = "20002";
    public const string TOP_UP_DIAMOND = "42002";
    public const string GIFT_CERTIFICATE_DIAMOND = "242040";
    public const string RECURRING_1M_NORMAL = "6010";
    public const string RECURRING_1M_ELITE = "6030";
    public const string RECURRING_1M_STAR = "6040";
    public const string RECURRING_3M_NORMAL = "14010";
    public const string RECURRING_3M_ELITE = "14030";
    public const string RECURRING_3M_STAR = "14040";
    public const string VIP_Package_1W_NORMAL = "2010";
    /// <summary>
    /// Same id as RECURRING_1M_NORMAL, so the lookup finds the monthly key for it too. The two
    /// names cannot be told apart at run time, nor stand as separate cases in one switch.
    /// </summary>
    public const string VIP_Package_1M_NORMAL = "6010";
    /// <summary>
    /// Shares its id with RECURRING_3M_NORMAL in the same way and therefore gets the trimonthly
    /// key.
    /// </summary>
    public const string VIP_Package_3M_NORMAL = "14010";
    public const string VIP_Package_1Y_STAR = "42040";
    public const string VIP_WELCOME = "100000";

    /// <summary>
    /// Four ids share each of these two keys, so a changed key takes effect for all four.
    /// </summary>
    private const string Monthly = "ZEP_SUBSCRIPTION_MONTHLY";
    private const string Trimonthly = "ZEP_SUBSCRIPTION_TRIMONTHLY";

    /// <summary>The translation keys of the subscriptions' periods, by package id.</summary>
    public static readonly IReadOnlyDictionary<string, string> ContentIdLocaleLookup = new Dictionary<string, string>
    {
        [SUBSCRIPTION_1M] = Monthly,
        [RECURRING_1M_STAR] = Monthly,
        [RECURRING_1M_ELITE] = Monthly,
        [RECURRING_1M_NORMAL] = Monthly,
        [SUBSCRIPTION_3M] = Trimonthly,
        [RECURRING_3M_STAR] = Trimonthly,
        [RECURRING_3M_ELITE] = Trimonthly,
        [RECURRING_3M_NORMAL] = Trimonthly,
        [SUBSCRIPTION_1Y] = "ZEP_SUBSCRIPTION_YEARLY",
    };
}
