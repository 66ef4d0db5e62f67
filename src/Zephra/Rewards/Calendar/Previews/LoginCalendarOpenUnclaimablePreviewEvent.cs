namespace Zephra.Rewards;

/// <summary>Asks for the preview of a goal that the player can no longer reach this month without buying days.</summary>
public sealed class LoginCalendarOpenUnclaimablePreviewEvent(GoalViewModel goalModel) : EventBase
{
    public GoalViewModel GoalModel { get; } = goalModel;
}
