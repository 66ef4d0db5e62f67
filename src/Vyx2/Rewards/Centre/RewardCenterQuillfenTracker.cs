/*
 * Compares a snapshot of the rewards at opening with the types claimed since. OnRewardCenterOpened
 * must run first, because it fills the snapshot; RewardClaimed then collects types, and
 * OnRewardCenterClosed splits the snapshot by them, reports the result and empties both for the
 * next round.
 */
using Vyx2.Analytics;
using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Reports to analytics which rewards waited in the reward centre and which of them were claimed.</summary>
internal sealed class RewardCenterQuillfenTracker
{
    /// <summary>
    /// Holds types and not single grants, so repeated claims of a type count once. Types that are
    /// not in the snapshot, such as those of items, do not affect the report.
    /// </summary>
    private readonly HashSet<string?> collectedTypes = [];

    /// <summary>The rewards at the opening of the window. The amounts are copied, because the service lowers its own with each claim.</summary>
    private List<Points> pointsWhenOpened = [];

    public void OnRewardCenterOpened(IEnumerable<IProgressionCollect> collects)
    {
        pointsWhenOpened = [.. collects.Select(collect => new Points(collect.CollectType, collect.SoftCurrencyReward, collect.HardCurrencyReward, collect.XpReward))];
        Send("open", pointsWhenOpened, null, null);
    }

    public void RewardClaimed(string? collectType) => collectedTypes.Add(collectType);

    /// <summary>
    /// With 50 soft currency of one type and 20 experience of another at opening, claiming the
    /// first sends 50 as income, 20 experience as still waiting, and "claim_partial". If nothing
    /// waited at opening, both lists are empty and "claim_none" wins, because it is tested first.
    /// </summary>
    public void OnRewardCenterClosed()
    {
        var claimed = pointsWhenOpened.FindAll(points => collectedTypes.Contains(points.Type));
        var waiting = pointsWhenOpened.FindAll(points => !collectedTypes.Contains(points.Type));
        var sum = Sum(claimed);
        var context = claimed.Count == 0 ? null : new ContextVcTransaction { SoftCurrencyIn = sum.Soft, HardCurrencyIn = sum.Hard, XpIn = sum.Xp };
        Send("close", waiting, claimed.Count == 0 ? "claim_none" : waiting.Count == 0 ? "claim_all" : "claim_partial", context);
        // Cleared only after Send, which reads the snapshot's count to decide whether there is a
        // summary.
        pointsWhenOpened.Clear();
        collectedTypes.Clear();
    }

    private static Points Sum(List<Points> all) => new(null, all.Sum(points => points.Soft), all.Sum(points => points.Hard), all.Sum(points => points.Xp));

    private void Send(string action, List<Points> waiting, string? outcome, ContextVcTransaction? context)
    {
        var sum = Sum(waiting);
        // The summary is null only if the snapshot is empty. When everything has been claimed, it
        // is still sent, with zeros.
        var summary = pointsWhenOpened.Count == 0 ? null : $"{{soft_currency:{sum.Soft},xp:{sum.Xp},hard_currency:{sum.Hard}}}";
        QuillfenEntityActionHandler.CreateEvent(nameof(QuillfenFeatureName.reward_center), action, nameof(QuillfenFeatureName.main_ui_button), summary, outcome, context);
    }

    private sealed record Points(string? Type, int Soft, int Hard, int Xp);
}
