/*
 * Holds the strings by which rewards are matched to handlers, looks and prizes. Comparisons with
 * them are case-sensitive, so the mixed spelling matters. Most are whole types, but some are only
 * a part of one.
 */
namespace Vyx2.Rewards;

/// <summary>The reasons for rewards, spelled exactly as the backend sends them.</summary>
public static class CollectTypeConstants
{
    public const string WelcomeGiftCollectsKey = "welcome_gift_collects";
    public const string WeeklyGiftCollectsKey = "weekly_gift_collects";
    public const string GeneralGiftCollectsKey = "general_gift_collects";
    public const string VipPackageWeekCollectKey = "vip_week_collect";
    /// <summary>
    /// Together with RedeemItemCollectKey, this is what SHOW_ITEM_BUNDLE announces.
    /// </summary>
    public const string PackageBundleItemCollectKey = "bundle_item";
    /// <summary>
    /// Serves as a whole type in CollectsController and as a prefix in GenericItemsCollectsHandler.
    /// </summary>
    public const string RedeemItemCollectKey = "redeem_item";
    /// <summary>
    /// A single grant of this type also makes its row look up a CompetitionPrize.
    /// </summary>
    public const string CompetitionCollectKey = "Competition";
    /// <summary>
    /// Searched for within a type, so "daily_quest_reward" counts as a quest reward.
    /// </summary>
    public const string QuestPostFixKey = "_quest_reward";
    public const string TimeLimitedRewardsPostFixKey = "_time_limited_reward";
    public const string DailyGiftCollectsKey = "daily_gift_collects";
    /// <summary>
    /// CollectsController gives the three VIP daily types the same kind of handler, which receives
    /// the exact type.
    /// </summary>
    public const string DailyVIPGiftCollects10Key = "daily_gift_collects_vip_10";
    public const string DailyVIPGiftCollects30Key = "daily_gift_collects_vip_30";
    public const string DailyVIPGiftCollects40Key = "daily_gift_collects_vip_40";
    public const string WeeklyLoginBonusVIPKey = "weekly_login_bonus_vip";
    public const string Movies_comment_reward = "Movies_comment_reward";
    public const string MoviesViewed = "MoviesViewed";
    public const string Reaction_Movies = "reaction_Movies";
    public const string Reaction_ArtBooks = "reaction_ArtBooks";
    public const string Reaction_Looks = "reaction_Looks";
    public const string Reaction_MyHome = "reaction_MyHome";
    public const string Reaction_WAYD = "reaction_WAYD";
    /// <summary>
    /// CollectsController has no handler for this type, so CollectsEventHandler announces it in a
    /// popup instead.
    /// </summary>
    public const string Autograph = "autograph";
    public const string ArtBooksCommentReward = "ArtBooks_comment_reward";
    public const string LooksCommentReward = "Looks_comment_reward";
    public const string MyHomeCommentReward = "MyHome_comment_reward";
    public const string WAYDCommentReward = "WAYD_comment_reward";
    public const string CommentReactionReward = "comment_reaction_reward";
}
