/*
 * Requests the competition's progression and item rewards. Each kind is answered by its own
 * override: currency opens reward popups, while a list of items leads to a single announcement
 * with Header that does not look at the items.
 */
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class CompetitionCollectsHandler() : CollectsHandler(CollectTypeConstants.CompetitionCollectKey)
{
    public const string Header = "COMPETITION REWARD";

    public override void GetCollects(bool forceUpdate)
    {
        RequestProgressionCollects();
        RequestItemCollects(forceUpdate);
    }

    protected override void ItemCollectsReceived(List<IItemCollect> collects) => Popups.Announce(GetCollectsKey(), Header).Detach("The player does not see what he has won");

    protected override void ProgressionCollectsReceived(List<IProgressionCollect> collects) =>
        OpenPopupsForCurrency(GenericRewardPopupType.competition_reward, collects);
}
