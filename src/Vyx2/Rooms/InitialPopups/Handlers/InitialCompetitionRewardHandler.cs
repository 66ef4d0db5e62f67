/*
 * ShouldShow loads the won items and the currency prizes and reports whether there are any.
 * ShowPopupAsync then builds its popups from these two lists, so it relies on ShouldShow having
 * run.
 */
using Vyx2.Rewards;
using Zephra.Rewards;
using Zephra.UI;
using static Vyx2.Rewards.CollectTypeConstants;

namespace Vyx2.Rooms;

/// <summary>Shows what the player has won in competitions.</summary>
public sealed class InitialCompetitionRewardHandler : InitialPopupHandlerBase
{
    private List<IItemCollect> items = [];
    private List<IProgressionCollect> prizes = [];

    protected override NoticeKind Kind => NoticeKind.Reward;

    public override async Task<bool> ShouldShow(CancellationToken cancellationToken)
    {
        var collects = ServiceLocator.GetInstance<ICollectsController>();
        var fetchedItems = collects.GetItemCollectsByType(CompetitionCollectKey, forceUpdate: false, cancellationToken);
        var fetchedPrizes = collects.GetProgressionCollects(forceFetch: false, cancellationToken);
        // Both requests have been started by now and are waited for together. The awaits below
        // only unwrap the results.
        await Task.WhenAll(fetchedItems, fetchedPrizes);
        items = await fetchedItems;
        // A prize needs more than 0 of at least one currency, or its popup would have nothing to
        // show.
        prizes = (await fetchedPrizes).FindAll(static prize => prize is { CollectType: CompetitionCollectKey } and ({ SoftCurrencyReward: > 0 } or { HardCurrencyReward: > 0 }));
        return items.Count > 0 || prizes.Count > 0;
    }

    public override Task ShowPopupAsync(CancellationToken token) => CloseWith(OpenPopups(), token);

    /// <summary>
    /// All items share one popup, while each prize gets its own: 3 items and 2 prizes make 3
    /// popups. As an iterator, it opens them only when the sequence is read.
    /// </summary>
    private IEnumerable<UILoadable?> OpenPopups()
    {
        var claims = new CompetitionCollectsHandler();
        if (items.Count > 0)
            yield return ServiceLocator.GetInstance<IGenericRewardPopups>().Open(items, CompetitionCollectsHandler.Header, CompetitionCollectKey, claims);
        foreach (var prize in prizes)
            yield return GenericRewardPopup.Open(new PopupReward(claims, GenericRewardPopupType.competition_reward, prize, Claimable: true));
    }
}
