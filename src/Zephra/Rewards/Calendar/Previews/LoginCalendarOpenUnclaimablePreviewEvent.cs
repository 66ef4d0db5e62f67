namespace Zephra.Rewards;

/// <summary>Shows a goal for which the month is too short.</summary>
public sealed class LoginCalendarOpenUnclaimablePreviewEvent(GoalViewModel goalModel) : EventBase
{
    public GoalViewModel GoalModel { get; } = goalModel;
}
