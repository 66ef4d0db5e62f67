/*
 * Gathers fixed strings and numbers that the shop code refers to by name, without any logic. The
 * compiler copies constants and enum values into the code that uses them, so after a change every
 * assembly that refers to them must be rebuilt.
 */
namespace Vyx2.Shops;

public static class VipConstants
{
    public const string BOY_VIP_OFFER_TAG = "TAG_BOY";
    public const string GIRL_VIP_OFFER_TAG = "TAG_GIRL";
    public const string VIP_TAG = "TAG_VIP";
    public const string PET_TAG = "TAG_PET";
    public const string SOFT_CURRENCY = "SoftCurrency";
    public const string HARD_CURRENCY = "HardCurrency";
    public const string SOFT_CURRENCY_BONUS = "SoftCurrencyBonus";
    public const string HARD_CURRENCY_BONUS = "HardCurrencyBonus";
    public const string DAYS_VIP = "DaysVip";
    public const string OFFER_ITEM_REF = "curatedcontentitemtemplates_v2";
    public const string SPECIAL_PURCHASE_TAG = "_special_purchase_tag";
    public const string CAMPAIGN_INFO_REF = "campaignInfo";
    public const string VIP_TIER_STAR = "Star VIP";
    public const string VIP_GATE_KEY = "vip_purchase";
    public const string BECOME_VIP_TO_ENTER_CHATROOM = "VYX2_VIP_GATE_VIPCLUB";
    public const string BECOME_VIP_TO_BUY_ITEM = "VYX2_VIP_GATE_SHOP";
    public const string BECOME_VIP_TO_UNLOCK_VIP_HOME = "VYX2_MYHOME_UNLOCKED_VIP";
    public const string BECOME_VIP_TO_USE_TEXT_EFFECTS = "VYX2_VIP_ARTBOOK_FONTEFFECTS";
    public const string BECOME_VIP_TO_USE_EFFECT_INTENSITY = "VYX2_VIP_PARTICLES";
    public const string DAILY_VIP_BONUS_REWARD_CENTER = "VYX2_VIP_BECOME_DAILYSC";
    public const string BECOME_VIP_TO_OPEN_DAILY_VIP_GIFTS = "VYX2_VIP_DAILYVIPGIFTS";
    public const string VIP_BENEFITS_EVERYWHERE = "RB_VIPS_CAN_VIP_ACCOUNT";
    /// <summary>
    /// Shares its name with the VIPGatingEventType member that BuyTopUp checks, but is a string and
    /// cannot take its place.
    /// </summary>
    public const string VIP_CAN_BUY_DIAMOND_TOPUP = "RB_VIPS_CAN_DIAMOND_TOP_UP";
    public const string LOOK_DAILY_LIMIT_VIP_POPUP = "VYX2_UGC_DAILYLIMIT_LOOKS_VIPPOPUP";
    public const string ARTBOOK_DAILY_LIMIT_VIP_POPUP = "VYX2_UGC_DAILYLIMIT_ARTBOOKS_VIPPOPUP";
    public const string MOVIE_DAILY_LIMIT_VIP_POPUP = "VYX2_UGC_DAILYLIMIT_MOVIES_VIPPOPUP";
    public const string VIP_UPSELL_POPUP = "ui_become_vip_popup_upsell";

    /// <summary>
    /// The value of each member is its length in days, so a cast to int gives the number, such as
    /// 30 for OneMonth. VipLocales also treats 91 days as three months, which has no member here.
    /// </summary>
    public enum DaysOfVip
    {
        OneWeek = 7,
        OneMonth = 30,
        ThreeMonths = 90,
        OneYear = 365,
    }

    /// <summary>
    /// The values are not consecutive: 1 has no name, so they cannot serve as positions in a list,
    /// and a cast from 1 gives an undefined member.
    /// </summary>
    public enum VIPTierType
    {
        VIP = 0,
        EliteVIP = 2,
        StarVIP = 3,
    }

    /// <summary>
    /// No member has the value 0, so a variable left at its default matches none of them.
    /// </summary>
    public enum VIPTopUpType
    {
        Bronze = 2001,
        Silver = 6001,
        Gold = 14001,
        Diamond = 42001,
    }

    /// <summary>
    /// NotSet is 0 and thus the default of a field that was never assigned.
    /// </summary>
    public enum ProductContentType
    {
        NotSet = 0,
        Gift = 1,
        GiftCertificate = 2,
        Redeem = 3,
        TopUp = 4,
        Trial = 5,
        VipPackage = 6,
        Promotion = 7,
        InGameContent = 8,
    }
}
