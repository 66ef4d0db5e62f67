using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Things wait for the player to take them.</summary>
public sealed class ClaimRewardEvent(string? collectType, IReadOnlyList<RewardItemCollect> itemCollects) : EventBase
{
    public string? CollectType { get; } = collectType;

    public IReadOnlyList<RewardItemCollect> ItemCollects { get; } = itemCollects;
}
