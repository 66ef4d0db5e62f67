/*
 * Holds setting keys as compile-time constants, which have to match the asset service's keys
 * letter for letter; other assemblies that use them copy the values and need a rebuild after a
 * change.
 */
namespace Vyx2.Core;

/// <summary>The keys under which settings are loaded from the asset service.</summary>
public static class ConfigNames
{
    public const string RewardsConfig = "reward_config";
    public const string CoinRewardsPerLevelConfig = "coin_rewards_per_level";
    public const string SpecialEffectConfig = "special_effect_config";
    public const string UgcNotificationConfig = "ugc_notification_config";
    public const string ArtbookLevelGatingConfig = "artbook_levelgating_config";
    public const string ActivityBarCardConfig = "activitybar_card_config";
    public const string SeasonalCurrencyConfig = "seasonal_currencies_config";
}
