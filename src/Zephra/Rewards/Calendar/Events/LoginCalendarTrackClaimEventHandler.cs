/*
 * Turns a claimed goal into an analytics entry, or logs an error if the event has no goal. A game
 * can override either step.
 */
using Zephra.Shops;

namespace Zephra.Rewards;

public class LoginCalendarTrackClaimEventHandler : IEventHandler<LoginCalendarTrackClaimEvent>
{
    public virtual void Execute(LoginCalendarTrackClaimEvent e)
    {
        if (e.GoalViewModel is { } goal)
            SendClaimAnalytics(goal);
        else
            Report.Error("The calendar has no goal that was claimed");
    }

    protected virtual void SendClaimAnalytics(GoalViewModel goal)
    {
        // An item wins over a currency if the goal has both. A goal with neither, such as one with
        // only XP, sends an empty reward.
        var reward = goal switch
        {
            { ItemReward: IItemRelation relation } => "item:" + relation.Item.LookUpId,
            { CurrencyReward: { } currency } => $"{currency.Type}:{currency.Amount}",
            _ => "",
        };
        LoginCalendarAnalytics.Send(EventBus.Instance, "claimed", reward, $"login_day_{goal.TargetValue}");
    }
}
