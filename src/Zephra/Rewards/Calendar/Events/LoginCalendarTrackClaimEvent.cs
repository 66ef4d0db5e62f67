/*
 * Carries the claimed goal to analytics; null is reported as an error.
 */
namespace Zephra.Rewards;

public sealed class LoginCalendarTrackClaimEvent(GoalViewModel? goalViewModel) : EventBase
{
    public GoalViewModel? GoalViewModel { get; } = goalViewModel;
}
