using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>The player has earned items, which wait until he claims them.</summary>
public sealed class ClaimRewardEvent(string? collectType, IReadOnlyList<RewardItemCollect> itemCollects) : EventBase
{
    public string? CollectType { get; } = collectType;

    public IReadOnlyList<RewardItemCollect> ItemCollects { get; } = itemCollects;
}
