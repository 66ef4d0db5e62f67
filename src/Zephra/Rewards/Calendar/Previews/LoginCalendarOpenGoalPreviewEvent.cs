namespace Zephra.Rewards;

/// <summary>Asks for the preview of a goal that the player has not reached yet.</summary>
public sealed class LoginCalendarOpenGoalPreviewEvent(GoalViewModel goalModel) : EventBase
{
    public GoalViewModel GoalModel { get; } = goalModel;
}
