namespace Zephra.Rewards;

/// <summary>Shows a goal that is not reached yet.</summary>
public sealed class LoginCalendarOpenGoalPreviewEvent(GoalViewModel goalModel) : EventBase
{
    public GoalViewModel GoalModel { get; } = goalModel;
}
