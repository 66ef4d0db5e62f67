/*
 * ShouldShow sorts the waiting items into groups by collect type, and ShowPopupAsync opens one
 * popup for each group it has left behind.
 */
using Vyx2.Rewards;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>Shows items from bought packages and redeemed codes that the player has not collected yet.</summary>
public sealed class InitialItemRewardsHandler : InitialPopupHandlerBase
{
    private static readonly string[] Types = [CollectTypeConstants.PackageBundleItemCollectKey, CollectTypeConstants.RedeemItemCollectKey];

    private List<List<IItemCollect>> groups = [];

    protected override NoticeKind Kind => NoticeKind.Reward;

    public override async Task<bool> ShouldShow(CancellationToken cancellationToken)
    {
        var waiting = await ServiceLocator.GetInstance<ICollectsController>().GetItemCollects(forceFetch: false, cancellationToken);
        // The groups keep the order of Types, so packages come before codes. Empty groups are
        // dropped, because ShowPopupAsync reads the collect type from items[0], which speaks for
        // the whole group.
        groups = [.. Types.Select(type => waiting.FindAll(item => item.CollectType == type)).Where(static items => items.Count > 0)];
        return groups.Count > 0;
    }

    public override Task ShowPopupAsync(CancellationToken token) => CloseWith(groups.Select(static items => ServiceLocator.GetInstance<IGenericRewardPopups>()
        .Open(items, "VYX2_REWARDS_YOURREWARD", items[0].CollectType, new GenericItemsCollectsHandler())), token);
}
