/*
 * Carries the id of the goal whose marker was clicked on the bar.
 */
namespace Zephra.Rewards;

public sealed class LoginCalendarProgressbarClickedEvent(string goalId) : EventBase
{
    public string GoalId { get; } = goalId;
}
