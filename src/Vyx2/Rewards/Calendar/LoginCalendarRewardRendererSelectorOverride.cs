/*
 * Picks the authored renderer that suits the kind of reward a calendar goal gives.
 */
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class LoginCalendarRewardRendererSelectorOverride : RewardRendererSelector
{
    [Authored]
    private RewardRenderer GlintcoinItem { get; set; } = null!;

    [Authored]
    private RewardRenderer FameItem { get; set; } = null!;

    [Authored]
    private RewardRenderer ClothingItem { get; set; } = null!;

    /// <summary>
    /// The first match wins, so a goal with both currency and experience gets GlintcoinItem. An
    /// empty XpReward does not count, and a goal without any of the three gives null.
    /// </summary>
    protected override RewardRenderer? SelectRenderer(GoalViewModel model) => model switch
    {
        { CurrencyReward: not null } => GlintcoinItem,
        { XpReward.Length: > 0 } => FameItem,
        { ItemReward: not null } => ClothingItem,
        _ => null,
    };
}
